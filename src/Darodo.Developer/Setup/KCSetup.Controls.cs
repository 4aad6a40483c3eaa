/*
 * Carries the settings of the controllers, road surfaces, arcade helpers and force feedback
 * between the car's components and the setup text. Public Save and Load methods come in pairs that
 * end in one shared Carry method, where a saving flag picks the direction. They work on
 * setupFileText in memory, so a saved value reaches the disk only once SaveToFile runs, and a
 * loaded one is only as fresh as the last LoadFromFile. The component fields must have been filled
 * by SetComponent beforehand.
 */
namespace Darodo.Developer;

// The sections of controllers, surfaces and driving aids.
public sealed partial class KCSetup
{
    public void SaveControllerTypeData() =>
        SaveValue("controller", cardynamics.controller.ToString(), "controllerType");

    public void LoadControllerTypeData()
    {
        // An absent key gives "", which matches none of the names below. Lower-casing lets "Mouse"
        // in the file count as "mouse".
        string name = LoadValue("controller", "controllerType").ToLowerInvariant();
        // Any other name falls back to the current controller's, so SetController gets a known
        // name or the one already in force.
        cardynamics.SetController(
            name is "axis" or "mouse" or "mobile" or "external" ? name : cardynamics.controller.ToString()
        );
    }

    public void SaveControllersData() => EachController(SaveControllerData);

    public void LoadControllersData() => EachController(LoadControllerData);

    /// <summary>
    /// The section is named after the enum member, so axis gives "axisController". Renaming a
    /// member would therefore cut existing files off from their values.
    /// </summary>
    public void SaveControllerData(KCCarController controller, KCCarDynamics.Controller kind) =>
        CarryController(new(this, $"{kind}Controller", saving: true), controller);

    public void LoadControllerData(KCCarController controller, KCCarDynamics.Controller kind) =>
        CarryController(new(this, $"{kind}Controller", saving: false), controller);

    public void SavePhysicMaterialsData() => CarrySurfaces(saving: true);

    public void LoadPhysicMaterialsData() => CarrySurfaces(saving: false);

    public void SaveArcaderData() => CarryArcader(saving: true);

    public void LoadArcaderData() => CarryArcader(saving: false);

    public void SaveForceFeedBackData() => CarryForceFeedback(saving: true);

    public void LoadForceFeedBackData() => CarryForceFeedback(saving: false);

    /// <summary>
    /// The type test decides which input names are carried. A controller that is neither axis nor
    /// mouse gets just the shared smoothing and aid values.
    /// </summary>
    static void CarryController(SetupSection section, KCCarController controller)
    {
        CarrySmoothing(section, controller);
        CarryAids(section, controller);
        if (controller is KCAxisCarController axis)
            CarryAxes(section, axis);
        else if (controller is KCMouseCarController mouse)
        {
            section.Carry("clutchAxis", ref mouse.clutchAxis);
            section.Carry("shiftUpButton", ref mouse.shiftUpButton);
            section.Carry("shiftDownButton", ref mouse.shiftDownButton);
            section.Carry("startEngineButton", ref mouse.startEngineButton);
        }
    }

    static void CarrySmoothing(SetupSection section, KCCarController controller)
    {
        // The field's type picks the Carry overload, so changing a type here also changes how the
        // value is written and parsed.
        section.Carry("smoothInput", ref controller.smoothInput);
        section.Carry("throttleTime", ref controller.throttleTime);
        section.Carry("throttleReleaseTime", ref controller.throttleReleaseTime);
        section.Carry("maxThrottleInReverse", ref controller.maxThrottleInReverse);
        section.Carry("brakesTime", ref controller.brakesTime);
        section.Carry("brakesReleaseTime", ref controller.brakesReleaseTime);
        section.Carry("steerTime", ref controller.steerTime);
        section.Carry("steerReleaseTime", ref controller.steerReleaseTime);
        section.Carry("veloSteerTime", ref controller.veloSteerTime);
        section.Carry("veloSteerReleaseTime", ref controller.veloSteerReleaseTime);
        section.Carry("steerCorrectionFactor", ref controller.steerCorrectionFactor);
    }

    static void CarryAids(SetupSection section, KCCarController controller)
    {
        section.Carry("steerAssistance", ref controller.steerAssistance);
        // Keys are matched with regard to case, so the capital S belongs to the file format.
        section.Carry("SteerAssistanceMinVelocity", ref controller.SteerAssistanceMinVelocity);
        // Keys are matched as whole words, so "TCS" does not catch the line of "TCSMinVelocity".
        section.Carry("TCS", ref controller.TCS);
        section.Carry("TCSAllowedSlip", ref controller.TCSAllowedSlip);
        section.Carry("TCSMinVelocity", ref controller.TCSMinVelocity);
        section.Carry("ABS", ref controller.ABS);
        section.Carry("ABSAllowedSlip", ref controller.ABSAllowedSlip);
        section.Carry("ABSMinVelocity", ref controller.ABSMinVelocity);
        section.Carry("ESP", ref controller.ESP);
        section.Carry("ESPStrength", ref controller.ESPStrength);
        section.Carry("ESPMinVelocity", ref controller.ESPMinVelocity);
    }

    static void CarryAxes(SetupSection section, KCAxisCarController controller)
    {
        section.Carry("throttleAxis", ref controller.throttleAxis);
        section.Carry("brakeAxis", ref controller.brakeAxis);
        section.Carry("steerAxis", ref controller.steerAxis);
        section.Carry("handbrakeAxis", ref controller.handbrakeAxis);
        // These four keys also appear in the mouse controller's section. Saving stays apart
        // because Write looks for the old value no further than the next line that starts with
        // "[".
        section.Carry("clutchAxis", ref controller.clutchAxis);
        section.Carry("shiftUpButton", ref controller.shiftUpButton);
        section.Carry("shiftDownButton", ref controller.shiftDownButton);
        section.Carry("startEngineButton", ref controller.startEngineButton);
        section.Carry("normalizeThrottleInput", ref controller.normalizeThrottleInput);
        section.Carry("exponentialThrottleInput", ref controller.exponentialThrottleInput);
        section.Carry("normalizeBrakesInput", ref controller.normalizeBrakesInput);
        section.Carry("exponentialBrakesInput", ref controller.exponentialBrakesInput);
        section.Carry("normalizeClutchInput", ref controller.normalizeClutchInput);
        section.Carry("exponentialClutchInput", ref controller.exponentialClutchInput);
    }

    /// <summary>
    /// Calls carry for the axis, mouse and mobile controllers in that order and passes over those
    /// the car lacks. In a new file their sections are appended in the same order.
    /// </summary>
    void EachController(Action<KCCarController, KCCarDynamics.Controller> carry)
    {
        SetComponent(); // choosing the controller type may have added one
        if (axisCarController != null)
            carry(axisCarController, KCCarDynamics.Controller.axis);
        if (mouseCarController != null)
            carry(mouseCarController, KCCarDynamics.Controller.mouse);
        if (mobileCarController != null)
            carry(mobileCarController, KCCarDynamics.Controller.mobile);
    }

    /// <summary>
    /// Gives each surface its own section, named after its type. Two surfaces of one type would
    /// share a section: on saving the later one's values stay, on loading both get the same ones.
    /// </summary>
    void CarrySurfaces(bool saving)
    {
        foreach (var surface in cardynamics.physicMaterials)
        {
            var section = new SetupSection(this, $"physicMaterials-{surface.surfaceType}", saving);
            // Passing these fields by ref needs the surface to be a class, as C# forbids it for a
            // struct held in a foreach variable.
            section.Carry("grip", ref surface.grip);
            section.Carry("rollingFriction", ref surface.rollingFriction);
            section.Carry("staticFriction", ref surface.staticFriction);
            section.Carry("isSkidSmoke", ref surface.isSkidSmoke);
            section.Carry("isSkidMark", ref surface.isSkidMark);
            section.Carry("isDirty", ref surface.isDirty);
        }
    }

    void CarryArcader(bool saving)
    {
        // Without the component nothing is read or written, and an "arcader" section already in
        // the text stays as it is.
        if (arcader == null)
            return;
        var section = new SetupSection(this, "arcader", saving);
        // Enabled goes through a local because a property can't be passed by ref. On saving, or
        // when the key is absent, the assignment below merely puts back the value just read.
        bool enabled = arcader.Enabled;
        section.Carry("enabled", ref enabled);
        arcader.Enabled = enabled;
        section.Carry("minVelocity", ref arcader.minVelocity);
        section.Carry("overallStrength", ref arcader.overallStrength);
        section.Carry("COGHelperStrength", ref arcader.COGHelperStrength);
        section.Carry("torqueHelperStrength", ref arcader.torqueHelperStrength);
        section.Carry("gripHelperStrength", ref arcader.gripHelperStrength);
    }

    void CarryForceFeedback(bool saving)
    {
        if (forceFeedback == null)
            return;
        var section = new SetupSection(this, "forcefeedback", saving);
        // The switch lives on cardynamics while the other values live on forceFeedback, yet it too
        // is carried only if the car has that component.
        section.Carry("enabled", ref cardynamics.enableForceFeedback);
        section.Carry("factor", ref forceFeedback.factor);
        section.Carry("multiplier", ref forceFeedback.multiplier);
        section.Carry("smoothingFactor", ref forceFeedback.smoothingFactor);
        section.Carry("clampValue", ref forceFeedback.clampValue);
        section.Carry("invertForceFeedback", ref forceFeedback.invertForceFeedback);
    }
}
