namespace Darodo.Racing;

/// <summary>Chooses and fires a hover bike's two weapons, at the player alone.</summary>
public sealed class MarauderWeaponController : AutomaticGunner
{
    public WeaponClass machineGun = null!;
    public WeaponClass barrels = null!;

    public WeaponFunctionality FrontWeapon { get; set; } = new();
    public WeaponFunctionality BackWeapon { get; set; } = new();

    public void SetActiveState(bool b)
    {
        StartOver(b);
        FrontWeapon.SetActivity(b);
        BackWeapon.SetActivity(b);
    }

    public override void ResetTarget()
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
        var owner = Node.Require<BaseInfo>();
        var player = SceneManager.Instance!.carsInfo[0];
        FrontWeapon.SetAimList(owner, [player]);
        BackWeapon.SetAimList(owner, [player]);
        MakeRoomForPulls();
        // Not at its start: a pooled bike starts in its first approach, when it must hold its fire.
        SetActiveState(true);
    }

    protected override WeaponFunctionality? Slot(int index) =>
        index switch
        {
            FrontSlot => FrontWeapon,
            BackSlot => BackWeapon,
            _ => null,
        };
}
