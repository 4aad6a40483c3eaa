/*
 * Carries the axle and wheel values of a car between its fields and the named sections of its
 * setup. Each public Save or Load method calls a shared Carry method with the direction as a flag,
 * so both directions use one list of keys. NamedAxles supplies the axles with the names that end
 * up in the section titles, and EachWheel extends those names to the left and right wheels. Tire
 * types are the exception: they are written as text and read back through LoadTireType.
 */
namespace Darodo.Developer;

// The sections of each axle and wheel.
public sealed partial class KCSetup
{
    /// <summary>
    /// Further axles are numbered from 1 by their place in the list: the first is "otherAxle1". The
    /// names become part of the section titles, so renaming them or reordering the list parts
    /// existing setups from their axles.
    /// </summary>
    IEnumerable<(string Name, Axle Axle)> NamedAxles =>
        [
            ("frontAxle", axles.frontAxle),
            ("rearAxle", axles.rearAxle),
            .. axles.otherAxles.Select((axle, i) => ($"otherAxle{i + 1}", axle)),
        ];

    public void SaveSuspensionsData() => CarrySuspensions(saving: true);

    public void LoadSuspensionsData() => CarrySuspensions(saving: false);

    public void SaveBrakesData() => CarryBrakes(saving: true);

    public void LoadBrakesData() => CarryBrakes(saving: false);

    public void SaveTiresData() => CarryTires(saving: true);

    public void LoadTiresData() => CarryTires(saving: false);

    public void SaveWheelsData() => EachWheel(SaveWheelData);

    public void LoadWheelsData() => EachWheel(LoadWheelData);

    /// <summary>
    /// The position completes the section title and must be the same for saving and loading.
    /// EachWheel passes values such as "frontAxle-left", which gives "wheels-frontAxle-left".
    /// </summary>
    public void SaveWheelData(KCWheel wheel, string position) => CarryWheel(wheel, position, saving: true);

    public void LoadWheelData(KCWheel wheel, string position) => CarryWheel(wheel, position, saving: false);

    public void LoadTireType(string value, Axle axle)
    {
        // The match is case-sensitive, and CarryTires passes the text in lower case, so on that
        // path only names defined in lower case are found. An unknown name logs a warning and an
        // empty one passes silently; both leave the axle's tires as they were.
        if (Enum.IsDefined(typeof(Tires), value))
            axle.tires = Enum.Parse<Tires>(value);
        else if (value != "")
            TqDebug.LogWarning($"KestleCar: tire type \"{value}\" in setup file \"{filePath}\" doesn't exist");
    }

    void CarrySuspensions(bool saving)
    {
        foreach (var (name, axle) in NamedAxles)
        {
            // The section is given the direction once. Each field then goes by reference, so the
            // same call can read it or fill it, and a key added here is covered for both saving
            // and loading.
            var section = new SetupSection(this, "suspensions-" + name, saving);
            section.Carry("suspensionTravel", ref axle.suspensionTravel);
            section.Carry("suspensionRate", ref axle.suspensionRate);
            section.Carry("bumpRate", ref axle.bumpRate);
            section.Carry("reboundRate", ref axle.reboundRate);
            section.Carry("fastBumpFactor", ref axle.fastBumpFactor);
            section.Carry("fastReboundFactor", ref axle.fastReboundFactor);
            section.Carry("camber", ref axle.camber);
            section.Carry("caster", ref axle.caster);
            section.Carry("antiRollBarRate", ref axle.antiRollBarRate);
            section.Carry("maxSteeringAngle", ref axle.maxSteeringAngle);
        }
    }

    void CarryBrakes(bool saving)
    {
        foreach (var (name, axle) in NamedAxles)
        {
            var section = new SetupSection(this, "brakes-" + name, saving);
            // True for the rear axle alone: "brakes-rearAxle" holds "BrakeFrictionTorque", while
            // the front and further axles use "brakeFrictionTorque". Making the keys uniform would
            // lose the rear values of those files.
            bool capitals = axle == axles.rearAxle; // as existing files have it
            section.Carry(
                capitals ? "BrakeFrictionTorque" : "brakeFrictionTorque",
                ref axle.brakeFrictionTorque
            );
            section.Carry(
                capitals ? "HandbrakeFrictionTorque" : "handbrakeFrictionTorque",
                ref axle.handbrakeFrictionTorque
            );
        }
        // The balances belong to the whole car, so they are carried once, after the loop, in a
        // section without an axle name.
        var balances = new SetupSection(this, "brakes", saving);
        balances.Carry("frontRearBrakeBalance", ref cardynamics.frontRearBrakeBalance);
        balances.Carry("frontRearHandBrakeBalance", ref cardynamics.frontRearHandBrakeBalance);
    }

    void CarryTires(bool saving)
    {
        foreach (var (name, axle) in NamedAxles)
        {
            var section = new SetupSection(this, "tires-" + name, saving);
            // The type is an enum kept by name, so it is written and read by hand, and the reading
            // checks the name before it is used.
            if (saving)
                section.Write("tireType", axle.tires.ToString());
            else
                LoadTireType(section.Read("tireType").ToLowerInvariant(), axle);
            section.Carry("forwardGripFactor", ref axle.forwardGripFactor);
            section.Carry("sidewaysGripFactor", ref axle.sidewaysGripFactor);
            section.Carry("tiresPressure", ref axle.tiresPressure);
            section.Carry("optimalTiresPressure", ref axle.optimalTiresPressure);
        }
    }

    /// <summary>
    /// A wheel that is missing on either side is skipped, so an axle may have one wheel or none.
    /// </summary>
    void EachWheel(Action<KCWheel, string> carry)
    {
        foreach (var (name, axle) in NamedAxles)
        {
            if (axle.leftWheel != null)
                carry(axle.leftWheel, name + "-left");
            if (axle.rightWheel != null)
                carry(axle.rightWheel, name + "-right");
        }
    }

    void CarryWheel(KCWheel wheel, string position, bool saving)
    {
        var section = new SetupSection(this, "wheels-" + position, saving);
        section.Carry("mass", ref wheel.mass);
        section.Carry("radius", ref wheel.radius);
        section.Carry("rimRadius", ref wheel.rimRadius);
        section.Carry("width", ref wheel.width);
    }
}
