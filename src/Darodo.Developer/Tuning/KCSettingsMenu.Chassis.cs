/*
 * Draws the pages for suspension, brakes, tyres and body, whose sliders write straight into the
 * fields of the axles and of carDynamics. Those writes alone are not enough: when Gui.Changed
 * reports a change, the page calls the carDynamics method that puts its values to use. Helpers
 * such as Springs and BrakeSet draw one block for an axle or a kind of brake, starting at a given
 * cell. Body also works on the rigid body, and scales the wheels to a heavier car.
 */
namespace Darodo.Developer;

// The pages of suspension, brakes, tyres and body.
public sealed partial class KCSettingsMenu
{
    const float LeastPressure = 40; // kPa, unless flat

    /// <summary>
    /// The order matters, because a choice's index is cast straight to Tires. Kinds come in pairs
    /// of front and rear, so index 3 is "SuperSport Rear".
    /// </summary>
    static readonly string[] tireTypes =
    [
        .. from kind in new[] { "Competition", "SuperSport", "Sport", "Touring", "Offroad", "Truck" }
        from end in new[] { "Front", "Rear" }
        select $"{kind} {end}",
    ];

    /// <summary>
    /// Indexes into tireTypes. They must agree with the axles before the tyre page is used, since a
    /// change to grip or pressure there writes both types to the axles as well.
    /// </summary>
    int tiresTypeFront;
    int tiresTypeRear;

    /// <summary>
    /// A number that Tires does not define leaves the axle as it was. The axle only records the
    /// type here; the tyre page calls carDynamics.SetTiresType afterwards to use it.
    /// </summary>
    public static void SetTiresType(int type, Axle axle)
    {
        if (Enum.IsDefined((Tires)type))
            axle.tires = (Tires)type;
    }

    /// <summary>
    /// Moves the centre of mass lengthwise. X stays as the marker has it and Y comes from
    /// carDynamics.ylocalPosition. Marker and rigid body get the same vector, so they cannot drift
    /// apart. The marker must exist.
    /// </summary>
    public void SetCOGPosition(float z)
    {
        var marker = carDynamics.centerOfMass!;
        mrigidbody.CentreOfMass = marker.LocalPosition = new(
            marker.LocalPosition.X,
            carDynamics.ylocalPosition,
            z
        );
    }

    /// <summary>
    /// Takes six cells in a row from the given one, so the front axle fills 0 to 5 and the rear 10
    /// to 15.
    /// </summary>
    static void Springs(int cell, string end, Axle axle)
    {
        // For captions only: the fields stay in newtons per metre. A rate of 12340 reads as 12.3
        // N/mm.
        static float PerMillimetre(float value) => RoundTo(value / 1000, 1);

        Slide(
            cell,
            $"{end} Suspension Travel: {axle.suspensionTravel:G7} m",
            ref axle.suspensionTravel,
            0.1f,
            0.5f,
            2
        );
        Slide(
            cell + 1,
            $"{end} Suspension Stiffness: {PerMillimetre(axle.suspensionRate)} N/mm",
            ref axle.suspensionRate,
            0,
            150000,
            1
        );
        Slide(
            cell + 2,
            $"{end} Bump Damping: {PerMillimetre(axle.bumpRate)} Ns/mm",
            ref axle.bumpRate,
            0,
            12000,
            1
        );
        Slide(
            cell + 3,
            $"{end} Rebound Damping: {PerMillimetre(axle.reboundRate)} Ns/mm",
            ref axle.reboundRate,
            0,
            12000,
            1
        );
        Slide(
            cell + 4,
            $"{end} Antirollbar Stiffness: {PerMillimetre(axle.antiRollBarRate)} N/mm",
            ref axle.antiRollBarRate,
            0,
            100000,
            1
        );
        Slide(cell + 5, $"{end} Camber: {Whole(axle.camber)}°", ref axle.camber, -10, 10, 0);
    }

    /// <summary>
    /// Takes three cells. The balance is the front's share, so 0.6 reads as front 60% and rear 40%;
    /// five significant digits hide the float's rounding error.
    /// </summary>
    static void BrakeSet(int cell, string kind, ref float front, ref float rear, ref float balance)
    {
        Slide(cell, $"Front Maximum {kind} Torque: {front:G7} Nm", ref front, 0, 10000, 0);
        Slide(cell + 1, $"Rear Maximum {kind} Torque: {rear:G7} Nm", ref rear, 0, 10000, 0);
        Slide(
            cell + 2,
            $"{kind} Balance (front: {balance * 100:G5}% rear: {(1 - balance) * 100:G5}%)",
            ref balance,
            0,
            1,
            2
        );
    }

    static void Grip(int cell, string end, Axle axle)
    {
        Slide(
            cell,
            $"{end} Forward Grip: {axle.forwardGripFactor:G7}",
            ref axle.forwardGripFactor,
            0.1f,
            10,
            1
        );
        Slide(
            cell + 1,
            $"{end} Sideways Grip: {axle.sidewaysGripFactor:G7}",
            ref axle.sidewaysGripFactor,
            0.1f,
            10,
            1
        );
    }

    /// <summary>
    /// Where the step is too coarse for the pressure calculation, the slider is disabled and its
    /// label says why.
    /// </summary>
    static void Pressure(int cell, string end, ref float kPa)
    {
        string label = StepSuitsTirePressure
            ? $"{end} Tires Pressure: {Whole(kPa)} kPa ({RoundTo(kPa / 101.325f, 1)} atm)"
            : "[Tire Pressure Calculation Disabled. Decrease TimeStep to enable it]";
        Slide(NameLabelRect[cell], label, ref kPa, 0, 400.5f, 2, StepSuitsTirePressure);
        // Exactly 0 is kept and means flat. Values between are raised, so 25 becomes 40, and the
        // slider reaches 0 only at its very left end.
        if (StepSuitsTirePressure && kPa is > 0 and < LeastPressure)
            kPa = LeastPressure;
    }

    void Suspensions()
    {
        var (front, rear) = (axles.frontAxle, axles.rearAxle);
        Springs(0, "Front", front);
        // Cell 6 is the first one free below the six that Springs has just filled.
        Slide(6, $"Front Caster: {Whole(front.caster)}°", ref front.caster, -10, 10, 0);
        Springs(10, "Rear", rear);
        Slide(20, $"Front Fast Bump Factor: {front.fastBumpFactor:G7}", ref front.fastBumpFactor, 0, 1, 1);
        Slide(
            21,
            $"Front Fast Rebound Factor: {front.fastReboundFactor:G7}",
            ref front.fastReboundFactor,
            0,
            1,
            1
        );
        Slide(
            22,
            $"Front Wheels Maximum Steering Angle: {Whole(front.maxSteeringAngle)}°",
            ref front.maxSteeringAngle,
            0,
            45,
            0
        );
        Slide(
            23,
            $"Rear Wheels Maximum Steering Angle: {Whole(rear.maxSteeringAngle)}°",
            ref rear.maxSteeringAngle,
            0,
            45,
            0
        );
        if (Gui.Changed)
            carDynamics.SetWheelsParams();
    }

    void Brakes()
    {
        var (front, rear) = (axles.frontAxle, axles.rearAxle);
        BrakeSet(
            0,
            "Brake",
            ref front.brakeFrictionTorque,
            ref rear.brakeFrictionTorque,
            ref carDynamics.frontRearBrakeBalance
        );
        BrakeSet(
            3,
            "Handbrake",
            ref front.handbrakeFrictionTorque,
            ref rear.handbrakeFrictionTorque,
            ref carDynamics.frontRearHandBrakeBalance
        );
        if (Gui.Changed)
            carDynamics.SetBrakes();
    }

    void Tires()
    {
        Grip(0, "Front", axles.frontAxle);
        Grip(2, "Rear", axles.rearAxle);
        Pressure(4, "Front", ref axles.frontAxle.tiresPressure);
        Pressure(5, "Rear", ref axles.rearAxle.tiresPressure);
        // With two columns, the alternating list puts the front types on the left and the rear
        // types on the right.
        tiresTypeFront = Pick(10, "Tires Type Front:", tiresTypeFront, tireTypes, 2, extraHeight: 150);
        tiresTypeRear = Pick(14, "Tires Type Rear:", tiresTypeRear, tireTypes, 2, extraHeight: 150);
        if (!Gui.Changed)
            return;
        // The types are written to both axles first, since carDynamics.SetTiresType takes no
        // arguments and has to find them there.
        ApplyToWheels();
        SetTiresType(tiresTypeFront, axles.frontAxle);
        SetTiresType(tiresTypeRear, axles.rearAxle);
        carDynamics.SetTiresType();
    }

    void Body()
    {
        // Mass is a property, so the slider moves a local copy, which is written back only after a
        // change.
        float weight = mrigidbody.Mass;
        float onFront = carDynamics.frontRearWeightRepartition * 100;
        Slide(0, $"Vehicle Weight: {weight:G7} Kg", ref weight, 500, 10000, null);
        // The slider moves the centre of mass, not the percentage in its caption. Its left end is
        // the positive limit.
        Slide(
            1,
            $"Weight Repartition (Front:Rear) {onFront:G5}:{100 - onFront:G5}",
            ref carDynamics.zlocalPosition,
            zlocalPositionLimit,
            -zlocalPositionLimit,
            null
        );
        if (aerodynamicResistance is { } drag)
        {
            Slide(2, $"Drag Coefficient, Cx: {drag.Cx:G7}", ref drag.Cx, 0.01f, 1, 2);
            Slide(3, $"Drag Area, CxA: {drag.Area:G7} square meters", ref drag.Area, 0.001f, 20, 3);
        }
        if (!Gui.Changed)
            return;
        mrigidbody.Mass = weight;
        carDynamics.FixPhysics();
        SetCOGPosition(carDynamics.zlocalPosition);
        // Wheels are scaled only for a car heavier than the menu's mass. Starting from
        // originalMass keeps repeated changes from piling up: 1500 kg against 1000 gives 1.5 times
        // the original wheel, however often the slider moves.
        if (weight <= mass)
            return;
        foreach (var wheel in axles.allWheels)
        {
            wheel.mass = weight / mass * wheel.originalMass;
            // The inertia of a solid disc, half of mass times radius squared: 20 kg at 0.3 m gives
            // 0.9.
            wheel.rotationalInertia = 0.5f * wheel.mass * wheel.radius * wheel.radius;
        }
    }

    /// <summary>
    /// Also called from the page of aids, where the time step may just have changed, so the
    /// pressure flag is settled again before the wheels are set.
    /// </summary>
    void ApplyToWheels()
    {
        carDynamics.tirePressureEnabled = StepSuitsTirePressure;
        carDynamics.SetWheelsParams();
    }
}
