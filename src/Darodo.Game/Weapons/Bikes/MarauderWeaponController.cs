namespace Darodo.Game;

/// <summary>Chooses and fires a hover bike's two weapons, at the player alone.</summary>
public sealed class MarauderWeaponController : Component
{
    const int NoSlot = -1;

    public WeaponClass machineGun = null!;
    public WeaponClass barrels = null!;
    public float decisionTime = 3; // seconds between choices of weapon
    public float useTime = 1; // seconds between pulls of the trigger

    float lastChoice;
    float lastPull;
    int weaponIndex = NoSlot;

    public bool IsActive { get; set; }
    public WeaponFunctionality FrontWeapon { get; set; } = new();
    public WeaponFunctionality BackWeapon { get; set; } = new();

    public void SetActiveState(bool b)
    {
        (IsActive, lastChoice, lastPull, weaponIndex) = (b, Clock.Now, Clock.Now, NoSlot);
        FrontWeapon.SetActivity(b);
        BackWeapon.SetActivity(b);
    }

    /// <summary>0 is the gun and 1 the barrels; any other index releases both triggers.</summary>
    public void Fire(int index, bool b)
    {
        if (Slot(index) is { } slot)
            slot.Fire(b);
        else
        {
            FrontWeapon.Fire(false);
            BackWeapon.Fire(false);
        }
    }

    public int WeaponSelection()
    {
        int choice = NewCarWeaponAI.PreferredSlot(GetUsagePriority(0), GetUsagePriority(1));
        ResetTarget();
        return choice;
    }

    public float GetUsagePriority(int index) => Slot(index)?.GetUsagePriority() ?? 0;

    public float GetUsageProbability(int index) => Slot(index)?.GetUsageProbability() ?? 0;

    public void ResetTarget()
    {
        FrontWeapon.Reset();
        BackWeapon.Reset();
    }

    public void ResetDamage(float frontDmg, float backDmg)
    {
        FrontWeapon.ResetDamage(frontDmg);
        BackWeapon.ResetDamage(backDmg);
    }

    protected override void OnCreated()
    {
        (FrontWeapon, BackWeapon) = (new(machineGun), new(barrels));
        var (owner, player) = (Node.Require<BaseInfo>(), SceneManager.Instance.carsInfo[0]);
        FrontWeapon.SetAimList(owner, [player]);
        BackWeapon.SetAimList(owner, [player]);
        if (decisionTime < useTime)
            decisionTime = 3 * useTime;
        // Not at its start: a pooled bike starts in its first approach, when it must hold its fire.
        SetActiveState(true);
    }

    protected override void OnFrame()
    {
        if (!IsActive)
            return;
        if (Clock.Now > lastChoice + decisionTime)
        {
            Fire(NoSlot, false);
            (weaponIndex, lastChoice) = (WeaponSelection(), Clock.Now);
        }
        if (weaponIndex == NoSlot || Clock.Now <= lastPull + useTime)
            return;
        Fire(weaponIndex, GetUsageProbability(weaponIndex) > 0);
        lastPull = Clock.Now;
    }

    WeaponFunctionality? Slot(int index) =>
        index switch
        {
            0 => FrontWeapon,
            1 => BackWeapon,
            _ => null,
        };
}
