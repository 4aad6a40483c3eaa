/*
 * Works out from the item's name whether a blueprint belongs to a car or a weapon, shows that name
 * and picture, then hands the item over through Give.
 */
namespace Darodo.Menus;

/// <summary>Hands over a blueprint, and pictures what it is for.</summary>
public sealed class PanelRewardCollectable() : RewardPanel<PanelRewardCollectable>("")
{
    const float BulkyScale = 0.8f;

    public Label l_name = null!;
    public Sprite s_icon = null!;
    public Atlas carAtlas = null!;
    public Atlas weaponAtlas = null!;

    public void Init(Item piece)
    {
        var car = EnumHandler.GetCarIdGivenCollectionPart(piece.name);
        // A weapon is looked up only when no car matches; for a car it stays None, so the Mortar
        // test below cannot apply.
        var weapon = car == CarIDs.None ? EnumHandler.Get_WeaponType_ByNamePart(piece.name) : WeaponType.None;
        (l_name.Text, s_icon.Atlas, s_icon.SpriteName) =
            car == CarIDs.None
                ? (
                    Strings.Instance.get_weaponname(weapon),
                    weaponAtlas,
                    PictureNames.GetWeaponSpriteName(weapon)
                )
                : (Strings.Instance.get_carname(car), carAtlas, PictureNames.GetCarSpriteName(car));
        s_icon.FitToPicture();
        s_icon.Node.LocalScale = new(
            weapon == WeaponType.Mortar || car is CarIDs.Oscar or CarIDs.Panthera ? BulkyScale : 1
        );
        // Adds the item to the inventory, raises rewardGiven and starts the cloud requests.
        Give(piece);
        GlobalClass.Instance.collectableRecieved = piece;
    }
}
