/*
 * Fires bullets from two barrels by turns. Fire(true) starts a burst with one shot at once, and
 * OnFrame adds another through AutoFire each time the interval passes, until Fire(false),
 * switching off or running out of ammunition ends it. AutoFire spends the round and picks the
 * barrel; SingleShot takes a bullet from the magazine, fills it in and launches it. Init must come
 * before the first shot, because it sets the gun data, the magazine and the aiming node.
 */
namespace Darodo.Racing;

/// <summary>Two barrels that fire in turn for as long as the trigger is held.</summary>
public sealed partial class MachineGun : WeaponClass
{
    const int PremadeBullets = 20;
    const int FlashFrames = 2;
    const int BulletsPerSound = 3;

    public Template? myProjectile;
    public Vector2 aimRange = new(0.7f, 0.5f); // how far from the target's middle a bullet may aim
    public float deviationAngle = 0.3f;

    /// <summary>Each flash is a child of its barrel.</summary>
    public Node fireFlash1 = null!;
    public Node fireFlash2 = null!;
    public string shootSoundName = "MG_SH";

    /// <summary>Aims along its own node, and not along the car.</summary>
    public bool staticWeapon;

    /// <summary>
    /// Frames for which each barrel's flash stays lit, indexed as in Flash: 0 for fireFlash1, 1 for
    /// fireFlash2.
    /// </summary>
    readonly int[] flashFramesLeft = new int[2];
    List<MiniGunAnimation> spinners = [];
    Magazine<MachineGunBullet> magazine;
    AudioController? shootSound;
    GunInfo gun = null!;
    Node carRoot = null!;
    BaseInfo? carInfo;
    bool isActive;
    bool isBursting;
    /// <summary>
    /// True when the next pull may start a burst. Fire clears it and Release sets it, so repeated
    /// Fire(true) calls during one pull return false and leave the burst's rhythm alone.
    /// </summary>
    bool pullTheTrigger = true;
    bool rightGunFires;
    Interval shotInterval;
    /// <summary>
    /// Runs 0, 1, 2 and round again; only a bullet taken at 0 carries sound.
    /// </summary>
    int index;

    /// <summary>The table's interval is that of one barrel.</summary>
    float SecondsBetweenShots => gun.timeBetweenShots / 2;

    public override void Init()
    {
        // The gun starts switched off, and Fire refuses until SetActiveWeapon(true) is called.
        SetActiveWeapon(false);
        carRoot = staticWeapon ? Node : Node.Root;
        carInfo = Node.Root.Get<BaseInfo>();
        WeaponGunInfo = gun = Node.Require<GunInfo>();
        magazine = new(myProjectile, PremadeBullets);
        base.Init();
    }

    public override void SetActiveWeapon(bool b)
    {
        isActive = b;
        if (!b)
            Release();
    }

    public override bool Fire(bool b)
    {
        if (!b)
            Release();
        if (!b || !isActive || !Node.ActiveInTree || !pullTheTrigger || !IsReady())
            return false;
        pullTheTrigger = false;
        SetBursting(true);
        // Restarted before the first shot, so the second follows a full interval later. A
        // timeBetweenShots of 0.1 gives a shot every 0.05 seconds, the barrels taking turns.
        shotInterval.Restart(SecondsBetweenShots);
        AutoFire();
        return true;
    }

    public override bool SmartTargetCheck(Node? target, out float compareValue) =>
        IsInAimCone(carRoot.Position, carRoot.Position, carRoot.Forward, target, out compareValue);

    /// <summary>
    /// A null WeaponGunInfo counts as not ready.
    /// </summary>
    public override bool IsReady() => WeaponGunInfo is { ammoQuantity: > 0 };

    public void LocalSetOfTwinGuns(Node pivot1, Node pivot2)
    {
        fireFlash1.Parent?.SetPose(pivot1.Position, pivot1.Rotation);
        fireFlash2.Parent?.SetPose(pivot2.Position, pivot2.Rotation);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        spinners = Node.GetAllBelow<MiniGunAnimation>();
        Release();
    }

    protected override void OnFrame()
    {
        // Counted down before the new shot below, so a flash lit in this frame starts at 2, falls
        // to 1 in the next and is hidden in the one after.
        for (int barrel = 0; barrel < flashFramesLeft.Length; barrel++)
            if (flashFramesLeft[barrel] > 0 && --flashFramesLeft[barrel] == 0)
                HideFlash(Flash(barrel));
        // Adds at most one shot a frame, so an interval shorter than a frame is held to the frame
        // rate.
        if (isBursting && shotInterval.HasPassed(SecondsBetweenShots))
            AutoFire();
    }

    void AutoFire()
    {
        if (!IsReady())
        {
            // The trigger stays used up, so new ammunition fires only after a release.
            SetBursting(false);
            return;
        }
        // Spent even if the magazine then has no bullet to give.
        gun.ammoQuantity--;
        bulletFired();
        // The flag starts false, so the first shot comes from barrel 1, which counts as the right
        // gun, and the next from barrel 0.
        SingleShot(rightGunFires ? 0 : 1);
        rightGunFires = !rightGunFires;
    }

    void SingleShot(int barrel)
    {
        var flash = Flash(barrel);
        float ahead = Rng.Float(1.5f, 2.5f);
        // A bullet that starts beyond a car at the bumper can no longer turn towards it.
        if (Target is { } target)
            ahead = MathF.Min(ahead, Vector3.Distance(flash.Position, target.Position) / 2);
        // Only the starting point differs between the barrels; both shoot along the forward
        // direction of fireFlash1.
        var start = flash.Position + flash.Forward * ahead;
        // Without the flash's roll, which would turn the spread across the target into one over and under it.
        var rotation = Rotations.Facing(fireFlash1.Forward);
        if (magazine.Take(start, rotation, gun, carInfo?.carInfoIndex ?? -1) is { } bullet)
        {
            (shootSound ??= AudioFactory.Attach(shootSoundName, Node))?.Play();
            // All of these are set before DoubleGunFire, which launches the bullet and reads the
            // muzzle and the sound switch.
            bullet.TargetTransform = Target;
            bullet.GunTransform = carRoot;
            bullet.Muzzle = flash.Position;
            bullet.EnableSound = index == 0;
            // The angle is doubled to span both sides, then taken as a share of 180 degrees: 90
            // gives 1.
            bullet.aimDiametrPercentage = 2 * gun.aimingAngle / 180;
            bullet.DeviationAngle = deviationAngle;
            bullet.DoubleGunFire(isRightGun: barrel == 1, aimRange);
            index = (index + 1) % BulletsPerSound;
        }

        ChangeFireAnimationAngle(flash);
        AnimateGunFire(flash);
        flashFramesLeft[barrel] = FlashFrames;
    }

    /// <summary>
    /// Also runs from OnCreated, before Init, so it must not touch the gun data.
    /// </summary>
    void Release()
    {
        pullTheTrigger = true;
        SetBursting(false);
        HideFlash(fireFlash1);
        HideFlash(fireFlash2);
    }

    void SetBursting(bool bursting)
    {
        isBursting = bursting;
        foreach (var spinner in spinners)
            if (bursting)
                spinner.Activate();
            else
                spinner.Disactivate(immediate: false);
    }

    Node Flash(int barrel) => barrel == 0 ? fireFlash1 : fireFlash2;

    static void AnimateGunFire(Node flash)
    {
        flash.LocalScale = new(Rng.Float(0.8f, 1.2f));
        flash.Get<Renderer>()?.Enabled = true;
    }

    static void ChangeFireAnimationAngle(Node flash) =>
        flash.LocalEuler = flash.LocalEuler with { Z = GetRandomRightAngle() };

    static float GetRandomRightAngle() => 90 * Rng.Int(0, 4);

    static void HideFlash(Node flash) => flash.Get<Renderer>()?.Enabled = false;
}
