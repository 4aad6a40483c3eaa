/*
 * Turns a reward item into a picture and a title on a card. Make places the card at half size;
 * InitItem then chooses by the item's type which part to reveal. Each Show method switches its
 * part on, sets the pictures and returns the title, which InitItem writes to the label. Nothing is
 * switched off again, so another reward needs a new card.
 */
namespace Darodo.Menus;

/// <summary>A card that shows a reward before it is won. It is filled once; every part is hidden until then.</summary>
public sealed class RewardView : Component
{
    const int CarWidth = 550;

    /// <summary>By item name, for the rewards that are one icon with a title.</summary>
    static readonly Dictionary<string, string> TitleKeys = new()
    {
        [Currencies.Cash] = "cash",
        [Currencies.Credits] = "chips",
        [Currencies.Fuel] = "fuel",
        [Currencies.Xp] = "free xp",
        [Currencies.Medals] = "medals",
        [nameof(BoosterType.Health)] = "hp boot",
        [nameof(BoosterType.Shield)] = "shield boost",
        [nameof(BoosterType.Damage)] = "damage boost",
        [nameof(BoosterType.Nitro)] = "nitro boost",
        ["unl_rev"] = "revenge",
        ["unl_ap"] = "autopilot",
        ["unl_os"] = "online series",
        ["unl_oc"] = "online cup",
        ["unl_cus"] = "modshop",
        ["unl_ocs"] = "black market",
        ["unl_cra"] = "crates",
    };

    public Label l_title = null!;
    public Node t_drop_material = null!;

    /// <summary>These three hold a child for each of their rewards, named after the item or the kind of booster.</summary>
    public Node t_drop_currency = null!;
    public Node t_booster = null!;
    public Node t_mode_unlocked = null!;
    public Node t_car_blueprint = null!;
    public Node t_weapon_blueprint = null!;
    public Node t_lvlup_car = null!;
    public Node t_lvlup_player = null!;
    public Node t_boss = null!;
    /// <summary>
    /// Indexed by the rarity of the material.
    /// </summary>
    public Node[] bgs_rarity = [];
    public Sprite s_icon_material = null!;
    public Sprite s_car_bp = null!;
    public Sprite s_bp_grade_bg = null!;
    public Label l_grade_car = null!;
    /// <summary>
    /// Indexed by the car's class, so the colours must follow the order of the classes.
    /// </summary>
    public Color[] gradeColors = [];

    /// <summary>In the order of <see cref="CardInfo.PicturedWeapons"/>.</summary>
    public Node[] t_weapon_icons = [];
    public Sprite s_car_lvlup = null!;
    public Label l_lvlup_car_info = null!;
    public Label l_lvlup_player_info = null!;
    public Sprite s_player_avatar = null!;
    public Sprite s_boss = null!;

    static Strings Texts => Strings.Instance;
    static UserSettings Profile => UserSettings.Instance;

    public static RewardView Make(Template template, Node parent, Vector3 spot)
    {
        var card = template.Place<RewardView>(parent, spot);
        card.Node.LocalScale = new(0.5f, 0.5f, 1);
        return card;
    }

    /// <param name="t_title">Takes the title in place of the card's own label.</param>
    public void InitItem(Item item, Label? t_title)
    {
        // Replaces the field itself, so the card writes to the caller's label from here on; null
        // keeps its own.
        l_title = t_title ?? l_title;
        // Name and type are lower-cased so that the case used by the data does not matter to the
        // comparisons; the constants they are matched with must be lower-case too.
        string name = item.name.ToLowerInvariant();
        // The arms do the showing as well as give the title. An unknown type, or a booster whose
        // name lacks "booster", shows nothing and leaves the title empty. A character's name has
        // to be a number, or int.Parse throws.
        l_title.Text = item.type.ToLowerInvariant() switch
        {
            ItemTypes.Character => ShowBoss(int.Parse(name)),
            ItemTypes.LevelUp => ShowLevelUp(name),
            ItemTypes.Currency => ShowIcon(t_drop_currency, name),
            ItemTypes.Unlock => ShowIcon(t_mode_unlocked, name),
            ItemTypes.Piece => ShowBlueprint(name),
            ItemTypes.Booster when name.Contains("booster") => ShowIcon(
                t_booster,
                EnumHandler.Get_BoosterType_ByNamePart(name).ToString()
            ),
            ItemTypes.Material => ShowMaterial(name),
            _ => "",
        };
    }

    // Each of these gives the title.

    static string ShowIcon(Node part, string name)
    {
        part.Active = true;
        // The same case-sensitive name finds both the child node and the title. Boosters therefore
        // arrive as enum names such as Health, not as the lower-cased item name. A missing child
        // leaves just the part and the title.
        part.Child(name)?.Active = true;
        return TitleKeys.TryGetValue(name, out string? key) ? Texts.get_u(key) : "";
    }

    static string ShowCar(Node part, Sprite picture, CarIDs car)
    {
        part.Active = true;
        PictureNames.ShowCar(picture, car, CarWidth);
        return Texts.get_carname(car);
    }

    string ShowMaterial(string id)
    {
        t_drop_material.Active = true;
        // There must be a background for each rarity the items can report; a missing one throws
        // here.
        bgs_rarity.RowAt(Items.Instance.GetMaterialRarity(id))!.Active = true;
        s_icon_material.SpriteName = id;
        return Texts.get_materialname(id);
    }

    string ShowBoss(int boss)
    {
        t_boss.Active = true;
        s_boss.SpriteName = MapWords.BossSprite(boss);
        return MapWords.BossName(boss);
    }

    string ShowLevelUp(string name)
    {
        // Three kinds of level-up are known; another name gives an empty title and shows no part.
        switch (name)
        {
            case "lvl_pve":
                // The level-up is still to come, so the card shows the next level: a player at 7
                // sees 8.
                ShowPlayer($"{Texts.get_u("skill")} {PlayerLevel.Level + 1}");
                return Profile.Username;
            case "lvl_pvp":
                // Unlike the skill level above, the league is shown as stored, with nothing added.
                ShowPlayer($"{Texts.get_u("rank")} {Profile.League}");
                return Texts.get_rank_title(Profile.League);
            case "lvl_car":
                // Without a current car the number is simply left out of the text.
                l_lvlup_car_info.Text = $"{Texts.get_u("level")} {Profile.getCurrentCar()?.GetFakeLevel()}";
                return ShowCar(t_lvlup_car, s_car_lvlup, Profile.CarID);
            default:
                return "";
        }
    }

    /// <summary>
    /// Shared by the skill and rank cards, which differ in the info line and the title.
    /// </summary>
    void ShowPlayer(string info)
    {
        t_lvlup_player.Active = true;
        s_player_avatar.SpriteName = PictureNames.AvatarOf(Profile.Avatar);
        l_lvlup_player_info.Text = info;
    }

    string ShowBlueprint(string name)
    {
        // Cars are tried first; just a name that belongs to no car goes on to the weapons.
        if (EnumHandler.GetCarIdGivenCollectionPart(name) is var car and not CarIDs.None)
        {
            var grade = Items.Instance.carClassMgr.GetCarClassInfo(car);
            l_grade_car.Text = EnumHandler.GetCarGradeName(grade.carClass, grade.carSubClass);
            s_bp_grade_bg.Color = gradeColors.RowAt(grade.carClass);
            return ShowCar(t_car_blueprint, s_car_bp, car);
        }
        // The negated pattern returns when no weapon matches, and otherwise leaves weapon assigned
        // for the lines below.
        if (EnumHandler.Get_WeaponType_ByNamePart(name) is not (var weapon and not WeaponType.None))
            return "";
        t_weapon_blueprint.Active = true;
        // A weapon outside PicturedWeapons has index -1, for which ElementAtOrDefault gives null:
        // the card then has no icon but keeps its title.
        t_weapon_icons.ElementAtOrDefault(Array.IndexOf(CardInfo.PicturedWeapons, weapon))?.Active = true;
        return Texts.get_weaponname(weapon);
    }
}
