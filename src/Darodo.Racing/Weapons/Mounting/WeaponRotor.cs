namespace Darodo.Racing;

/// <summary>A turret that eases towards its weapon's target. Its parts have z up and the barrel along -y.</summary>
public sealed class WeaponRotor : Component
{
    const float TurnRate = 3; // shares of the remaining angle a second

    public Node horizontalPart = null!;
    public Node verticalPart = null!;
    public float additionalAngle; // degrees that the barrel points above the target
    public bool codirectedWithCar = true;
    public WeaponRotorCopier? rotorClone;

    WeaponClass? weaponClass;
    float carDirection = 1;
    float hClampCorrection;
    float clampAngle;

    public void Init()
    {
        (carDirection, hClampCorrection) = codirectedWithCar ? (1, 0) : (-1, -90);
        weaponClass = Node.Parent?.Get<WeaponClass>();
        clampAngle = weaponClass?.WeaponGunInfo?.aimingAngle ?? 0;
        additionalAngle = Maths.Clamp(additionalAngle, 0, 60);
    }

    public void ResetDirection()
    {
        if (clampAngle <= 0)
            clampAngle = 10;
        LocalRotator(Ahead, 1);
    }

    /// <summary>Turns a share <paramref name="k"/> of the way, unless that would pass the weapon's aiming angle.</summary>
    public void LocalRotator(Vector3 direction, float k)
    {
        k = Maths.Saturate(k);
        var level = horizontalPart.DirectionToLocal(direction) with { Z = 0 };
        float yaw = Maths.Sign(level.X) * k * Vectors.Angle(level, -Vector3.UnitY);
        if (MathF.Abs(TransformAngle(horizontalPart.LocalEuler.Z + hClampCorrection) + yaw) < clampAngle)
        {
            horizontalPart.Turn(Vector3.UnitZ, yaw);
            float dip = Vectors.Angle(verticalPart.DirectionToLocal(direction), Vector3.UnitZ) - 90;
            verticalPart.Turn(Vector3.UnitX, k * (dip - additionalAngle));
        }
        rotorClone?.UpdateAngles(horizontalPart.LocalEuler, verticalPart.LocalEuler);
    }

    public static float TransformAngle(float a) => MathF.Abs(a) > 180 ? a - 360 * Maths.Sign(a) : a;

    protected override void OnFrame()
    {
        if (weaponClass is null)
            return;
        var direction = weaponClass.Target is { } target
            ? (target.Position - Node.Root.Position).Unit()
            : Ahead;
        LocalRotator(direction, Clock.Delta * TurnRate);
    }

    Vector3 Ahead => Node.Root.Forward * carDirection;
}
