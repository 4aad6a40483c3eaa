/*
 * Copies one row of the physics table into the components of a car. InitCarPhysics fetches the
 * row, and SetUp looks up each component and hands it, with the row, to its setter methods in the
 * order given. A missing component is logged and passed over, while the RigidBody is required. It
 * has to run before KCDrivetrain starts, because that derives its gear indices, powered wheels,
 * clutch torque and idle throttle from these values just once.
 */
namespace Darodo.Racing;

/// <summary>Gives a new car the values of its model's row in the physics table, before its components start.</summary>
public sealed class CarSetupInitializer : Component
{
    /// <param name="carId">The model's <see cref="CarIDs"/> value plus one.</param>
    public void InitCarPhysics(int carId)
    {
        // The table is asked for the id less one, so a carId of 1 fetches the row for 0.
        var row = CarPhysics.Instance.GetCarPhysics(carId - 1);
        Node.Require<RigidBody>().Mass = row.vehicleWeight;
        SetUp<KCAxles>(row, SetFrontAxle, SetRearAxle);
        SetUp<KCDrivetrain>(row, SetDrivetrain);
        SetUp<KCCarDynamics>(row, SetBalance);
        SetUp<KCAerodynamicResistance>(row, SetDrag);
        SetUp<KCArcader>(row, SetArcader);
        // The order matters: both steps write steerTime and steerReleaseTime, and the player's
        // values must come last to win.
        SetUp<KCMobileCarController>(row, SetController, SetPlayerSteering);
        // Checked here first so that a car without this controller does not log a missing
        // component.
        if (Node.Get<KCAxisCarController>() != null)
            SetUp<KCAxisCarController>(row, SetController, SetPlayerSteering);
        // A static call outside SetUp, so it runs whichever controllers the car has.
        CarControlData.InitializeSensitivity(row.sensitivity, row.sensitivityAtSpeed);
        // No player steering here, so a computer driver keeps the general steering times of the
        // row.
        SetUp<AICarController>(row, SetController);
    }

    /// <summary>
    /// Setters written for KCCarController also serve its subclasses, because a method with a base
    /// class parameter fits a delegate for a derived one.
    /// </summary>
    void SetUp<T>(CarPhysics.Physics row, params ReadOnlySpan<Action<T, CarPhysics.Physics>> steps)
        where T : Component
    {
        // Only this component is left out; the calls that follow still set up the others.
        if (Node.Get<T>() is not { } component)
        {
            TqDebug.Log($"No {typeof(T).Name} component found");
            return;
        }
        foreach (var step in steps)
            step(component, row);
    }

    static void SetFrontAxle(KCAxles axles, CarPhysics.Physics row)
    {
        var axle = axles.frontAxle;
        axle.suspensionTravel = row.frontSuspTravel;
        axle.suspensionRate = row.frontSuspStiff;
        axle.bumpRate = row.frontBumpDump;
        axle.reboundRate = row.frontReboundDump;
        axle.fastBumpFactor = row.frontFastBumpFactor;
        axle.fastReboundFactor = row.frontFastReboundFactor;
        axle.antiRollBarRate = row.frontAntirollStiff;
        axle.brakeFrictionTorque = row.frontMaxBrakeTorque;
        axle.maxSteeringAngle = row.frontWSteeringAngle;
        axle.forwardGripFactor = row.frontForwdGrip;
        axle.sidewaysGripFactor = row.frontSideGrip;
        axle.camber = row.frontCamber;
        axle.caster = row.frontCaster;
        axle.tires = row.tiresTypeFront;
        axle.tiresPressure = row.frontTirePressure;
    }

    /// <summary>
    /// Sets fewer values than the front: the fast bump and rebound factors and the caster stay as
    /// the rear axle has them.
    /// </summary>
    static void SetRearAxle(KCAxles axles, CarPhysics.Physics row)
    {
        var axle = axles.rearAxle;
        axle.suspensionTravel = row.rearSuspTravel;
        axle.suspensionRate = row.rearSuspStiff;
        axle.bumpRate = row.rearBumpDump;
        axle.reboundRate = row.rearReboundDump;
        axle.antiRollBarRate = row.rearAntiRollStiff;
        axle.brakeFrictionTorque = row.rearMaxBrakeTorque;
        axle.maxSteeringAngle = row.rearWSteeringAngle;
        axle.forwardGripFactor = row.rearFowrdGrip;
        axle.sidewaysGripFactor = row.rearSideGrip;
        axle.camber = row.rearCamber;
        axle.tires = row.tiresTypeRear;
        axle.tiresPressure = row.rearTirePressure;
    }

    static void SetDrivetrain(KCDrivetrain drivetrain, CarPhysics.Physics row)
    {
        drivetrain.canStall = row.engineCanStall;
        drivetrain.engineInertia = row.engineInertia;
        drivetrain.engineFrictionFactor = row.engineFriction;
        drivetrain.revLimiter = row.revLimiter;
        // Only stored here. The axles change when SetTransmission runs during the drivetrain's own
        // setup, so a later change needs that call too.
        drivetrain.transmission = row.typeOfDrive;
        drivetrain.maxPower = row.maxPower;
        drivetrain.maxPowerRPM = row.maxPowerRPM;
        drivetrain.maxTorque = row.maxTorque;
        drivetrain.maxTorqueRPM = row.maxTorqueRPM;
        drivetrain.automatic = row.autoTransmission;
        drivetrain.finalDriveRatio = row.finalDriveRatio;
        drivetrain.differentialLockCoefficient = row.differentialLock;
        // Counts only for a manual gearbox, as WorkGearbox turns the automatic clutch on in each
        // step while automatic is set.
        drivetrain.autoClutch = row.autoClutch;
        drivetrain.powerMultiplier = row.powerMultiplier;
        drivetrain.autoReverse = row.autoReverse;
        // Reverse, neutral, then the forward gears: five of them make seven entries, with neutral
        // at 1 and first at 2. SetUpGearbox takes the last 0 as neutral, so no forward ratio may
        // be 0, and DueGear tells reverse by a ratio that is not positive.
        drivetrain.gearRatios = [row.reverseGearRatio, 0, .. row.gearRation];
    }

    static void SetBalance(KCCarDynamics dynamics, CarPhysics.Physics row)
    {
        dynamics.frontRearWeightRepartition = row.weightRepartitionFront;
        dynamics.frontRearBrakeBalance = row.brakeBalanceFront;
    }

    static void SetDrag(KCAerodynamicResistance drag, CarPhysics.Physics row)
    {
        // The drag force uses the product of the two, so doubling either doubles it.
        drag.Cx = row.dragCoef;
        drag.Area = row.dragArea;
    }

    static void SetArcader(KCArcader arcader, CarPhysics.Physics row)
    {
        arcader.Enabled = row.arcadeMode;
        // With the helper off its strengths keep their former values, so enabling it later does
        // not bring in those of the row.
        if (!row.arcadeMode)
            return;
        arcader.minVelocity = row.minVelocity;
        arcader.overallStrength = row.overStrength;
        arcader.COGHelperStrength = row.coghelPerStrength;
        arcader.torqueHelperStrength = row.torqueHelpStrength;
        arcader.gripHelperStrength = row.gripHelpStrength;
    }

    static void SetController(KCCarController controller, CarPhysics.Physics row)
    {
        controller.sensitivity = row.sensitivity;
        controller.sensitivityAtSpeed = row.sensitivityAtSpeed;
        controller.linearity = row.linearity;
        controller.deadzone = row.deadzone;
        controller.ABS = row.abs;
        controller.TCS = row.tsc;
        controller.ESP = row.esp;
        controller.steerAssistance = row.steerAssistance;
        controller.throttleTime = row.timeToEngageThrottle;
        controller.throttleReleaseTime = row.timeToReleaseThrottle;
        controller.brakesTime = row.timeToEngageBrakes;
        controller.brakesReleaseTime = row.timeToRealeaseBrakes;
        controller.steerTime = row.timeToTurnWheel;
        controller.steerReleaseTime = row.timeToReleaseWheel;
        controller.veloSteerTime = row.turnSteerSlowDownCoef;
        controller.veloSteerReleaseTime = row.releaseSteerSlowDownCoef;
        controller.steerCorrectionFactor = row.steerCorrectionCoef;
    }

    /// <summary>
    /// Runs after SetController and replaces two of its values; the speed-dependent steering times
    /// stay.
    /// </summary>
    static void SetPlayerSteering(KCCarController controller, CarPhysics.Physics row)
    {
        controller.steerTime = row.playerTimeToTurnWheel;
        controller.steerReleaseTime = row.playerTimeToReleaseWheel;
    }
}
