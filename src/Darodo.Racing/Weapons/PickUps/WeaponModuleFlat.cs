/*
 * Keeps one picture node for each entry of PlaneOrder and shows the one for its weapon when the
 * base class's Init calls ShowWeapon.
 */
namespace Darodo.Racing;

/// <summary>A weapon pick-up that shows a picture of its weapon on the road.</summary>
public sealed class WeaponModuleFlat : WeaponPickUp
{
    /// <summary>The order of <see cref="rechargePlanes"/>.</summary>
    public static readonly WeaponType[] PlaneOrder = WeaponRoster.InOrder(
        WeaponType.RocketLauncher,
        WeaponType.Mortar,
        WeaponType.Machinegun,
        WeaponType.Funnybombs,
        WeaponType.Plasmaball,
        WeaponType.Oil,
        WeaponType.Electrogun,
        WeaponType.DrainGun,
        WeaponType.Mine
    );

    public Node?[] rechargePlanes = new Node?[PlaneOrder.Length];

    Node? activePlane;

    public void SwitchPlane(WeaponType weaponTypeIn)
    {
        // IndexOf answers -1 for a weapon that is not in PlaneOrder; Max turns that into 0. The
        // weapon handed out changes too, so it matches the picture.
        int index = Math.Max(0, Array.IndexOf(PlaneOrder, weaponTypeIn));
        weaponType = PlaneOrder[index];
        activePlane?.Active = false;
        activePlane = rechargePlanes[index];
        activePlane?.Active = true;
    }

    protected override void ShowWeapon() => SwitchPlane(weaponType);
}
