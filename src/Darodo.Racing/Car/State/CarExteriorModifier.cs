/*
 * Holds base values for power, gearing and top speed and writes them, combined with the layers in
 * force, to the drivetrain. OnCreated reads the base from the drivetrain; SetMotorPower and
 * SetMaxSpeed replace it. CheatMode and the nitro methods rebuild top speed from three terms, so
 * they may overlap. For power and gearing, ApplyNitro stores what it found and StopNitro puts it
 * back, so the two belong in pairs.
 */
namespace Darodo.Racing;

/// <summary>Scales the drivetrain in layers: the speed upgrade, a computer driver's skill and catch-up, a nitro burn.</summary>
public partial class CarExteriorModifier : Component
{
    const float NitroGearing = 0.9f;

    float initialMultiplier;
    float initialDriveRatio;
    float initialMaxSpeed; // m/s

    float extraVelo;
    bool flagOn;

    float nitroPower = 1;
    float nitroDriveRatio = 1;
    float nitroExtraVelo;

    // What a burn found, and puts back.
    float dynamicMultiplier = 1;
    float dynamicDriveRatio = 1;

    KCDrivetrain drivetrain => field ??= Node.Require<KCDrivetrain>();
    AIDriverController? aiDriver => field ??= Node.Get<AIDriverController>();
    float TopSpeed => initialMaxSpeed + extraVelo + nitroExtraVelo;

    public static float DriveRatioClamp(float ratio) => Maths.Clamp(ratio, 0, 10);

    public void SetMotorPower(float powerMult, float driveRatio)
    {
        // Writes the bare base, without skill or nitro; a later ResetMotorPowerMultiplier brings
        // those factors in.
        drivetrain.powerMultiplier = initialMultiplier = powerMult;
        drivetrain.finalDriveRatio = initialDriveRatio = DriveRatioClamp(driveRatio);
    }

    /// <param name="speed">In m/s.</param>
    public void SetMaxSpeed(float speed) => drivetrain.maxAllwdVelo = initialMaxSpeed = speed;

    /// <summary>Sets a computer driver's skill: 1 is the car as it is.</summary>
    public void ResetMotorPowerMultiplier(float multiplier, bool allowNitro)
    {
        aiDriver?.nitroAllowed = allowNitro;
        aiDriver?.maxThrottleInput = Maths.Clamp(multiplier, 0.3f, 1);
        // The nitro factors are 1 outside a burn. A skill of 0.5 then halves the power and raises
        // the drive ratio by 1.1 - 0.05 = 1.05.
        drivetrain.powerMultiplier = nitroPower * initialMultiplier * multiplier;
        drivetrain.finalDriveRatio = DriveRatioClamp(
            (1.1f - 0.1f * multiplier) * initialDriveRatio * nitroDriveRatio
        );
    }

    /// <summary>Lends a car that has fallen far behind some top speed.</summary>
    public void CheatMode(bool turnOn, float deltaVelo)
    {
        // Repeating the present state does nothing, so a new deltaVelo needs a switch off first.
        if (turnOn == flagOn)
            return;
        flagOn = turnOn;
        extraVelo = turnOn ? deltaVelo : 0;
        drivetrain.maxAllwdVelo = TopSpeed;
        aiDriver?.CarTopSpeed = TopSpeed;
    }

    public void ApplyNitro(float multiplier)
    {
        nitroPower = multiplier;
        nitroDriveRatio = NitroGearing;
        nitroExtraVelo = GlobalClass.Instance.globals.nitroSpeedAdd;
        // Must be read before the lines below scale them. A second call before StopNitro would
        // store the boosted values as the ones to restore.
        dynamicMultiplier = drivetrain.powerMultiplier;
        dynamicDriveRatio = drivetrain.finalDriveRatio;
        drivetrain.maxAllwdVelo = TopSpeed;
        drivetrain.powerMultiplier = dynamicMultiplier * multiplier;
        drivetrain.finalDriveRatio = DriveRatioClamp(dynamicDriveRatio * NitroGearing);
    }

    public void StopNitro()
    {
        nitroPower = 1;
        nitroDriveRatio = 1;
        // Cleared before TopSpeed is read, so the burn's share goes and any catch-up speed stays.
        nitroExtraVelo = 0;
        drivetrain.maxAllwdVelo = TopSpeed;
        // Needs an earlier ApplyNitro; without one, this and the next line write the initial 1.
        drivetrain.powerMultiplier = dynamicMultiplier;
        drivetrain.finalDriveRatio = dynamicDriveRatio;
    }

    protected override void OnCreated()
    {
        initialMultiplier = drivetrain.powerMultiplier;
        initialDriveRatio = drivetrain.finalDriveRatio;
        initialMaxSpeed = drivetrain.maxAllwdVelo;
    }
}
