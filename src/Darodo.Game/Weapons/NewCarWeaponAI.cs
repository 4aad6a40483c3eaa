namespace Darodo.Game;

/// <summary>Chooses and fires a computer car's weapons, for as long as the car is near the camera.</summary>
public sealed class NewCarWeaponAI : Component
{
    const int NoSlot = -1;
    const int FrontSlot = 0;
    const int BackSlot = 1;
    const float AimedLaneSeconds = 2;

    /// <summary>A car behind the camera holds its fire unless the target is at most this far behind the camera too.</summary>
    const float UnseenFightDepth = 50;

    public float decisionTime = 3; // seconds between choices of weapon
    public float useTime = 1; // seconds between pulls of the trigger

    CarWeapon? carWeapon;
    SignatureMount? signature;
    bool isSwitchedOn;
    bool isActive; // switched on, and near the camera
    float lastChoice;
    float lastPull;
    int weaponIndex = NoSlot;

    /// <summary>While set, switching on is refused.</summary>
    public bool NonActiveFilter { get; set; }

    public void Init()
    {
        carWeapon = Node.Get<CarWeapon>();
        signature = Node.GetBelow<SignatureMount>();
        if (decisionTime < useTime)
            decisionTime = 3 * useTime;
    }

    public void SetActiveState(bool b)
    {
        if (b && NonActiveFilter)
            return;
        isSwitchedOn = b;
        PartialActivate(b);
    }

    public void PartialActivate(bool b)
    {
        isActive = b;
        lastChoice = lastPull = Clock.Now;
        weaponIndex = NoSlot;
        carWeapon?.SetActiveState(b);
    }

    /// <summary>Any index but a slot's releases both triggers.</summary>
    public void Fire(int index, bool b)
    {
        if (Slot(index) is { } slot)
            slot.Fire(b);
        else
        {
            Slot(FrontSlot)?.Fire(false);
            Slot(BackSlot)?.Fire(false);
        }
    }

    /// <summary>The slot with the higher priority, either if they are equal, and -1 if neither has any.</summary>
    public static int PreferredSlot(float front, float back) =>
        front <= 0 && back <= 0 ? NoSlot
        : front == back ? Rng.Int(FrontSlot, BackSlot + 1)
        : front > back ? FrontSlot
        : BackSlot;

    public int WeaponSelection()
    {
        int choice = PreferredSlot(GetUsagePriority(FrontSlot), GetUsagePriority(BackSlot));
        ResetTarget();
        return choice;
    }

    public float GetUsagePriority(int index) => Slot(index)?.GetUsagePriority() ?? 0;

    public float GetUsageProbability(int index) => Slot(index)?.GetUsageProbability() ?? 0;

    public void ResetTarget() => carWeapon?.ResetCurrentWeapon();

    protected override void OnFrame()
    {
        if (!isActive)
            return;
        if (Clock.Now > lastChoice + decisionTime)
        {
            Fire(NoSlot, false);
            weaponIndex = WeaponSelection();
            lastChoice = Clock.Now;
            signature?.TryFire();
        }
        if (weaponIndex == NoSlot)
            return;
        if (Clock.Now > lastPull + useTime)
        {
            Fire(weaponIndex, GetUsageProbability(weaponIndex) > 0);
            lastPull = Clock.Now;
        }
        Slot(FrontSlot)?.ConsiderAimedLanes(AimedLaneSeconds);
    }

    protected override void OnPhysicsStep()
    {
        if (!isSwitchedOn || Camera.Main?.Node is not { } eye)
            return;
        var fromCamera = Node.Position - eye.Position;
        bool isNear = fromCamera.Length() < CameraSight.Reach;
        if (isNear != isActive)
            PartialActivate(isNear);
        if (!isNear)
            return;

        float leastDistance = MathF.Max(0, -Vector3.Dot(fromCamera, eye.Forward) - UnseenFightDepth);
        Slot(FrontSlot)?.ResetAimDistance(leastDistance);
        Slot(BackSlot)?.ResetAimDistance(leastDistance);
    }

    WeaponFunctionality? Slot(int index) =>
        index switch
        {
            FrontSlot => carWeapon?.FrontWeapon,
            BackSlot => carWeapon?.BackWeapon,
            _ => null,
        };
}
