namespace Darodo.Racing;

/// <summary>A weapon pick-up that shows a model of its weapon.</summary>
public sealed class WeaponModule : WeaponPickUp
{
    /// <summary>The models' paths, in the order of <see cref="WeaponPickUp.FrontWeapons"/>.</summary>
    public string[] frontWeaponRes = [];
    public string[] backWeaponRes = [];

    protected override void ShowWeapon()
    {
        var (paths, order) = IsFrontWeapon ? (frontWeaponRes, FrontWeapons) : (backWeaponRes, BackWeapons);
        string? path = paths.ElementAtOrDefault(Array.IndexOf(order, weaponType));
        if (
            path is null
            || Assets.Load<Template>(path)?.Instantiate(Node.Position, Node.Rotation, Node) is null
        )
            Node.Destroy();
    }

    protected override void Announce(guicontrollers hud)
    {
        base.Announce(hud);
        hud.ActivateWeaponAmountLabel(IsFrontWeapon);
    }
}
