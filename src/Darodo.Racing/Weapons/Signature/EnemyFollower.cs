/*
 * While IsActive is set, OnFrame searches again whenever aimChangeRate seconds have passed and
 * refreshes the player's cursor every frame. GetNearestEnemy drops cars that fail the distance,
 * cone or sight test, then lets weaponMode choose between the nearest and the most central. The
 * result stays in Target until the next search, even if aiming is switched off meanwhile. A
 * GunInfo on the same node replaces the distance and cone limits in OnStart.
 */
namespace Darodo.Racing;

/// <summary>Chooses a signature weapon's target among the cars that are ahead, in range and in sight.</summary>
public sealed class EnemyFollower : Component
{
    public enum WeaponMode
    {
        /// <summary>The most central car if one is dead ahead, else the nearest.</summary>
        DefaultBoth,
        DistanceAim,
        AngleAim,
    }

    public float aimChangeRate = 0.5f; // seconds between searches
    public float aimingSpeedCoef = 10;
    public float aimPriorityHalfAngle = 0.95f; // the cosine above which a car is dead ahead
    /// <summary>
    /// Both angle limits are cosines, so a larger value means a narrower cone.
    /// </summary>
    public float aimHalfAngle = 0.75f; // the cosine of the search cone
    public float aimStartDistance;
    public float aimEndDistance = 100;
    public int roadAndWallsLayer = Hits.SightMask;
    public bool showAimForPlayer = true;
    public WeaponMode weaponMode;

    GunInfo? gunInfo;
    CarInfo? owner;
    float timer;

    public Node? Target
    {
        get => field.IfAlive();
        set;
    }

    public bool IsActive
    {
        get;
        set
        {
            field = value;
            SetAimCursor(value);
        }
    }

    public void GetNearestEnemy()
    {
        var carRoot = Node.Root;
        (Node? Car, float Distance) targetByDistance = (null, float.PositiveInfinity);
        (Node? Car, float Cosine) targetByAngle = (null, 0);
        foreach (var car in Hits.RaceCars)
        {
            var way = car.Node.Position - carRoot.Position;
            float distance = way.Length();
            float cosine = Vector3.Dot(way.Unit(), carRoot.Forward);
            // The near limit itself is out of range and the far limit is in it. The sight test
            // comes last, so a line is cast only for cars that passed the rest.
            if (
                car == owner
                || car.IsImmortal
                || distance <= aimStartDistance
                || distance > aimEndDistance
                || cosine <= aimHalfAngle
                || !CheckIfVisible(car.Node.Position + car.Node.Up)
            )
                continue;
            if (distance < targetByDistance.Distance)
                targetByDistance = (car.Node, distance);
            // The best cosine starts at 0, so a car beside or behind never wins by angle, even
            // with a very wide cone.
            if (cosine > targetByAngle.Cosine)
                targetByAngle = (car.Node, cosine);
        }
        // In DefaultBoth, a car at cosine 0.97 and 80 m beats one at 0.9 and 20 m, as 0.97 exceeds
        // 0.95. At 0.94 the nearer car would win.
        bool byAngle =
            weaponMode == WeaponMode.AngleAim
            || (weaponMode == WeaponMode.DefaultBoth && targetByAngle.Cosine > aimPriorityHalfAngle);
        Target = byAngle ? targetByAngle.Car : targetByDistance.Car;
    }

    public bool CheckIfVisible(Vector3 targetPosition) =>
        !Physics.CastLine(Node.Root.Position + Node.Root.Up, targetPosition, out _, roadAndWallsLayer);

    public void SetAimCursor(bool isAiming)
    {
        if (
            !showAimForPlayer
            || owner is not { IsPlayer: true }
            || AimGUIDynamic.instance.IfAlive() is not { } cursor
        )
            return;
        cursor.SetHasAmmo(gunInfo is { ammoQuantity: > 0 });
        cursor.SetAimCursor(isAiming && !owner.IsImmortal, Target, aimingSpeedCoef);
    }

    protected override void OnStart()
    {
        owner = Node.Root.Get<CarInfo>();
        if ((gunInfo = Node.Get<GunInfo>()) is not null)
        {
            (aimStartDistance, aimEndDistance) = (gunInfo.minAimingDistance, gunInfo.maxAimingDistance);
            // The gun's angle is measured from the centre line to the edge of the cone: 60 degrees
            // gives a limit of 0.5.
            aimHalfAngle = MathF.Cos(gunInfo.aimingAngle * Maths.DegreesToRadians);
        }
        // This comes last because the setter updates the cursor, which reads owner and gunInfo.
        IsActive = false;
    }

    protected override void OnFrame()
    {
        if (!IsActive)
            return;
        if (Clock.Now > timer + aimChangeRate)
        {
            GetNearestEnemy();
            timer = Clock.Now;
        }
        SetAimCursor(true);
    }
}
