namespace Darodo.Racing;

/// <summary>The base of everything that a car or a hover bike can fire.</summary>
public class WeaponClass : Component
{
    public enum WeaponMode
    {
        /// <summary>The first valid target, seen or not.</summary>
        StaticAim,
        DistanceAim,
        AngleAim,
    }

    public delegate void FiredBullet(int bulletsRemained);

    public WeaponRotor? rotor;
    public bool fixedTarget;
    public WeaponType type;
    public WeaponMode mode;
    public List<BaseInfo> aimList = [];

    Node? target;
    GunInfo? gunInfo;
    float minDistance;

    public event FiredBullet? firedBullet;

    /// <summary>Cannot be changed while <see cref="fixedTarget"/> is set.</summary>
    public Node? Target
    {
        get => target.IfAlive();
        set => target = fixedTarget ? target : value;
    }

    public GunInfo? WeaponGunInfo
    {
        get => gunInfo;
        set
        {
            // Only a new record sets the floor: the one in use may have been raised by ResetMinDistance.
            if (value is not null && value != gunInfo)
                minDistance = value.minAimingDistance;
            gunInfo = value;
        }
    }

    /// <summary>Runs again at every pick-up, so it must be repeatable.</summary>
    public virtual void Init() => rotor?.Init();

    public virtual void SetActiveWeapon(bool b) { }

    /// <summary>Pulls or releases the trigger, and tells whether a shot started.</summary>
    public virtual bool Fire(bool b) => false;

    public virtual void Reset() => Target = null;

    /// <summary>Whether the target can be aimed at now. A smaller <paramref name="compareValue"/> is a better target.</summary>
    public virtual bool SmartTargetCheck(Node? target, out float compareValue)
    {
        compareValue = float.PositiveInfinity;
        return false;
    }

    public virtual bool IsReady() => false;

    public void CorrectWeaponDirection() => rotor?.ResetDirection();

    public Quaternion GetMuzzleRotation() => (rotor?.verticalPart ?? Node).Rotation;

    public void FixTarget(bool b) => fixedTarget = b && Target is not null;

    /// <summary>Refills all or half of the ammunition. Answers 1 when some was missing, else 0.</summary>
    public int Recharge(bool fullAmount)
    {
        if (gunInfo is not { } gun)
            return 0;
        bool wasShort = gun.ammoQuantity < gun.maxAmmo;
        int refilled = fullAmount ? gun.maxAmmo : gun.ammoQuantity + (gun.maxAmmo + 1) / 2;
        gun.ammoQuantity = Maths.Clamp(refilled, 0, gun.maxAmmo);
        return wasShort ? 1 : 0;
    }

    public void ResetMinDistance(float distance) =>
        gunInfo?.minAimingDistance = MathF.Max(distance, minDistance);

    public void bulletFired() => firedBullet?.Invoke(gunInfo?.ammoQuantity ?? 0);

    protected override void OnCreated()
    {
        Node.LocalScale = Vector3.One;
        rotor = Node.GetBelow<WeaponRotor>();
    }

    /// <summary>The usual target test: inside the cone from <paramref name="apex"/>, and within range of the car.</summary>
    protected bool IsInAimCone(
        Vector3 car,
        Vector3 apex,
        Vector3 direction,
        Node? candidate,
        out float compareValue
    )
    {
        compareValue = float.PositiveInfinity;
        if (!candidate.IsAlive() || gunInfo is not { } gun)
            return false;

        float angle = Vectors.Angle(direction, candidate.Position - apex);
        float distance = Vector3.Distance(car, candidate.Position);
        if (angle >= gun.aimingAngle || distance <= gun.minAimingDistance || distance >= gun.maxAimingDistance)
            return false;

        if (mode != WeaponMode.StaticAim)
            compareValue = mode == WeaponMode.DistanceAim ? distance : angle;
        return true;
    }
}
