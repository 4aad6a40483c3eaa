namespace Darodo.Racing;

/// <summary>Works a pair of weapons without a player: now and then it chooses one, and more often it tries the trigger.</summary>
public abstract class AutomaticGunner : Component
{
    protected const int NoSlot = -1;
    protected const int FrontSlot = 0;
    protected const int BackSlot = 1;
    const float AimedLaneSeconds = 2;

    public float decisionTime = 3; // seconds between choices of weapon
    public float useTime = 1; // seconds between pulls of the trigger

    Interval choiceInterval;
    float lastPull;
    int weaponIndex = NoSlot;

    public bool IsActive { get; set; }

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
    public int WeaponSelection()
    {
        var (front, back) = (GetUsagePriority(FrontSlot), GetUsagePriority(BackSlot));
        ResetTarget();
        return front <= 0 && back <= 0 ? NoSlot
            : front == back ? Rng.Int(FrontSlot, BackSlot + 1)
            : front > back ? FrontSlot
            : BackSlot;
    }

    public float GetUsagePriority(int index) => Slot(index)?.GetUsagePriority() ?? 0;

    public float GetUsageProbability(int index) => Slot(index)?.GetUsageProbability() ?? 0;

    public abstract void ResetTarget();

    protected abstract WeaponFunctionality? Slot(int index);

    protected virtual void OnChosen() { }

    /// <summary>Forgets the choice, so that the next comes a whole <see cref="decisionTime"/> from now.</summary>
    protected void StartOver(bool active)
    {
        IsActive = active;
        choiceInterval.Restart(decisionTime);
        lastPull = Clock.Now;
        weaponIndex = NoSlot;
    }

    protected void MakeRoomForPulls()
    {
        if (decisionTime < useTime)
            decisionTime = 3 * useTime;
    }

    protected override void OnFrame()
    {
        if (!IsActive)
            return;
        if (Clock.Now > lastPull + useTime)
            PullTrigger();
        if (weaponIndex != NoSlot)
            Slot(FrontSlot)?.ConsiderAimedLanes(AimedLaneSeconds);
    }

    void PullTrigger()
    {
        // Counted from this frame, and not an Interval: a weapon that reloads for whole seconds must be ready again.
        lastPull = Clock.Now;
        // A choice lets go of the trigger. Between two pulls, it would silence a machine gun until the next.
        if (choiceInterval.HasPassed(decisionTime))
            Choose();
        if (weaponIndex != NoSlot)
            Fire(weaponIndex, GetUsageProbability(weaponIndex) > 0);
    }

    void Choose()
    {
        Fire(NoSlot, false);
        weaponIndex = WeaponSelection();
        OnChosen();
    }
}
