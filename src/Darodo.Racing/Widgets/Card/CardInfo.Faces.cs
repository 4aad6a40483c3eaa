/*
 * Fills the open face of a card with one item. InitItem picks the face by the item's type and
 * hands over to the matching Init method, which switches on its group, sets title, picture and
 * amounts, and may show a header; outside callers can use most of these methods directly. An Init
 * method does not switch off the group of another face, so CloseEverything has to run before a
 * card is reused. InitItem also sets isPending, which later changes the count that ShowPieces
 * writes.
 */
namespace Darodo.Racing;

// The open face: one group for each kind of item.
public sealed partial class CardInfo
{
    const int CarPictureWidth = 694;

    /// <summary>The order of <see cref="t_weapon_icons"/>.</summary>
    public static readonly WeaponType[] PicturedWeapons = WeaponRoster.InOrder(
        WeaponType.Machinegun,
        WeaponType.RocketLauncher,
        WeaponType.Mine,
        WeaponType.Funnybombs,
        WeaponType.DrainGun,
        WeaponType.Mortar,
        WeaponType.Plasmaball,
        WeaponType.Oil,
        WeaponType.Electrogun
    );

    public Node t_drop_material = null!;
    public Node t_drop_currency = null!;
    public Node t_car_blueprint = null!;
    public Node t_weapon_blueprint = null!;
    public Node t_booster = null!;
    public Node t_lvlup_car = null!;
    public Node t_lvlup_player = null!;
    public Node t_mode_unlocked = null!;
    public Node t_boss = null!;
    /// <summary>
    /// Indexed by a material's rarity; a rarity without an entry shows no background.
    /// </summary>
    public Node[] bgs_rarity = [];
    public Sprite s_icon_material = null!;
    public Node s_upgrade_ready = null!;
    public Sprite s_icon_currency_cash = null!;
    public Sprite s_icon_currency_chips = null!;
    public Sprite s_icon_currency_fuel = null!;
    public Sprite s_icon_currency_xp = null!;
    public Sprite s_icon_currency_medal = null!;
    public Label l_currency_amt = null!;
    public Sprite s_car_bp = null!;
    public Sprite s_bp_grade_bg = null!;
    public Label l_grade_car = null!;
    /// <summary>
    /// Indexed directly by a car's carClass, so it needs an entry for every class: a missing one
    /// makes InitCarBlueprint throw.
    /// </summary>
    public Color[] gradeColors = [];
    public Label l_blueprint_car = null!;
    public Label l_blueprint_car_nr = null!;
    public Label l_blueprint_weapon = null!;
    public Label l_blueprint_weapon_nr = null!;
    public Node[] t_weapon_icons = [];
    public Label l_booster_amt = null!;
    public Sprite s_icon_booster_dmg = null!;
    public Sprite s_icon_booster_nitro = null!;
    public Sprite s_icon_booster_shield = null!;
    public Sprite s_icon_booster_hp = null!;
    public Sprite s_car_lvlup = null!;
    public Label l_lvlup_car_info = null!;
    public Label l_lvlup_player_info = null!;
    public Sprite s_player_avatar = null!;
    public Sprite s_icon_mode_cust = null!;
    public Sprite s_icon_mode_cup = null!;
    public Sprite s_icon_mode_os = null!;
    public Sprite s_icon_mode_revenge = null!;
    public Sprite s_icon_mode_autopilot = null!;
    public Sprite s_icon_mode_bmarket = null!;
    public Sprite s_icon_mode_crates = null!;
    public Sprite s_icon_mode_booters = null!;
    public Sprite s_boss = null!;

    static Strings Texts => Strings.Instance;

    static UserSettings Profile => UserSettings.Instance;

    /// <summary>Hides every face and decoration, so that the card can show something else.</summary>
    public void CloseEverything()
    {
        Sprite[] icons =
        [
            s_icon_booster_dmg,
            s_icon_booster_nitro,
            s_icon_booster_shield,
            s_icon_booster_hp,
            s_icon_currency_cash,
            s_icon_currency_chips,
            s_icon_currency_fuel,
            s_icon_currency_xp,
            s_icon_currency_medal,
            s_icon_mode_cust,
            s_icon_mode_cup,
            s_icon_mode_os,
            s_icon_mode_revenge,
            s_icon_mode_autopilot,
            s_icon_mode_bmarket,
            s_icon_mode_crates,
            s_icon_mode_booters,
            s_rarity,
        ];
        // Whole groups and single icons are both listed, because switching on a group alone would
        // bring back an icon left active inside it. An icon or group added to the card has to be
        // added here too.
        Node[] parts =
        [
            t_open,
            t_closed,
            t_drop_material,
            t_drop_currency,
            t_booster,
            t_car_blueprint,
            t_weapon_blueprint,
            t_lvlup_car,
            t_lvlup_player,
            t_mode_unlocked,
            t_boss,
            t_blue_header,
            t_orange_header,
            .. bgs_rarity,
            .. t_weapon_icons,
            .. icons.Select(icon => icon.Node),
        ];
        foreach (var part in parts)
            part.Active = false;
    }

    /// <summary>
    /// Shows no face for an unknown type, though the pending header can still appear. The type is
    /// lowered before the comparison, so its case does not matter.
    /// </summary>
    public void InitItem(Item item, bool isPreview)
    {
        itemOnTheCard = item;
        // Has to be set before the switch, because ShowPieces reads it while the blueprint face is
        // being filled.
        isPending = item.isPending;
        switch (item.type.ToLowerInvariant())
        {
            case ItemTypes.Character:
                // The name of a character item must be a whole number, or the parse throws.
                InitBoss(int.Parse(item.name));
                break;
            case ItemTypes.LevelUp:
                InitLevelCard(item.name.ToLowerInvariant());
                break;
            case ItemTypes.Currency:
                InitCurrency(item.name, item.amount);
                break;
            case ItemTypes.Unlock:
                InitAreaUnlocked(item.name);
                break;
            case ItemTypes.Piece:
                InitBlueprint(item.name, isPreview);
                break;
            // A booster item whose name lacks "booster" in lower case matches no case and gets no
            // face.
            case ItemTypes.Booster when item.name.Contains("booster"):
                InitBooster(EnumHandler.Get_BoosterType_ByNamePart(item.name));
                break;
            case ItemTypes.Material:
                InitMaterial(item);
                break;
        }
        if (isPending)
            ShowBlueHeader(Texts.get_u("pending reward"));
    }

    /// <summary>
    /// Records the item for callers that do not come through InitItem; isPending keeps its former
    /// value.
    /// </summary>
    public void InitMaterial(Item item)
    {
        itemOnTheCard = item;
        InitMaterial(item.name);
    }

    public void InitMaterial(string id)
    {
        t_drop_material.Active = true;
        l_title.Text = Texts.get_materialname(id);
        l_title.Color = Color.Black;
        bgs_rarity.ElementAtOrDefault(Items.Instance.GetMaterialRarity(id))?.Active = true;
        s_icon_material.SpriteName = id;
        // Follows the change of SpriteName, since the fit depends on the picture now shown.
        s_icon_material.FitToPicture();
        // Assigned both ways, so the mark also goes out when the material is not among those
        // required for the current car and weapon stages.
        s_upgrade_ready.Active = Lottery
            .Instance.GetMaterialsRequiredForCurrentCarAndWeaponStages(true, true, true)
            .Contains(id);
    }

    /// <summary>
    /// An amount of 0 hides the label. Otherwise 250 reads "x250", except for fuel, which says
    /// "refill" whatever the amount. An unknown currency shows the group without an icon and leaves
    /// the title as it was.
    /// </summary>
    public void InitCurrency(string name, int amount)
    {
        t_drop_currency.Active = true;
        l_currency_amt.Node.Active = amount != 0;
        l_currency_amt.Text = name == Currencies.Fuel ? Texts.get_u("refill") : $"x{amount}";
        ShowIcon(
            name switch
            {
                Currencies.Cash => (s_icon_currency_cash, "cash"),
                Currencies.Credits => (s_icon_currency_chips, "chips"),
                Currencies.Fuel => (s_icon_currency_fuel, "fuel"),
                Currencies.Xp => (s_icon_currency_xp, "free xp"),
                Currencies.Medals => (s_icon_currency_medal, "medals"),
                _ => null,
            }
        );
    }

    /// <summary>Shows a booster and nothing else.</summary>
    public void ShowBooster(BoosterType type)
    {
        CloseEverything();
        InitBooster(type);
        // Comes after CloseEverything, which has switched off both t_open and t_closed.
        SetOpen(true);
    }

    public void InitBooster(BoosterType type)
    {
        bType = type;
        t_booster.Active = true;
        l_booster_amt.Text = $"+{BoosterController.Instance.GetBoosterByType(type).Percent}%";
        ShowIcon(
            type switch
            {
                BoosterType.Health => (s_icon_booster_hp, "hp boost"),
                BoosterType.Shield => (s_icon_booster_shield, "shield boost"),
                BoosterType.Damage => (s_icon_booster_dmg, "damage boost"),
                BoosterType.Nitro => (s_icon_booster_nitro, "nitro boost"),
                _ => null,
            }
        );
    }

    /// <summary>
    /// Levels and ranks count from 0 but are shown from 1, so level 4 reads as 5.
    /// </summary>
    public void InitPlayerLevelUp(int level) =>
        ShowPlayer("_level_up", Profile.Username, $"{Texts.get_u("level")} {level + 1}");

    public void InitRankUp(int rank) =>
        ShowPlayer("_rank_up", Texts.get_rank_title(rank), $"{Texts.get_u("rank")} {rank + 1}");

    public void InitCarLevelUp()
    {
        t_lvlup_car.Active = true;
        ShowCar(s_car_lvlup, Profile.CarID);
        ShowOrangeHeader(Texts.get_u("_level_up"));
        // Without a current car the sum is null, and only the word for level is shown.
        l_lvlup_car_info.Text = $"{Texts.get_u("level")} {Profile.getCurrentCar()?.GetFakeLevel() + 1}";
    }

    /// <summary>
    /// Icon and header are chosen separately. "unl_ref0" shares the crates icon with "unl_cra" but
    /// has its own header, and a name with no icon, such as "unl_ref1", still gets a header while
    /// the title stays untouched.
    /// </summary>
    public void InitAreaUnlocked(string mode)
    {
        t_mode_unlocked.Active = true;
        mode = mode.ToLowerInvariant();
        ShowIcon(
            mode switch
            {
                "unl_ref0" or "unl_cra" => (s_icon_mode_crates, "crates"),
                "unl_rev" => (s_icon_mode_revenge, "revenge"),
                "unl_bst" => (s_icon_mode_booters, "boosters"),
                "unl_ap" => (s_icon_mode_autopilot, "autopilot"),
                "unl_os" => (s_icon_mode_os, "online series"),
                "unl_ocs" => (s_icon_mode_bmarket, "black market"),
                "unl_oc" => (s_icon_mode_cup, "online cup"),
                "unl_cus" => (s_icon_mode_cust, "customize"),
                _ => null,
            }
        );
        ShowOrangeHeader(
            Texts.get_u(
                mode switch
                {
                    "unl_ref0" or "unl_ref1" => "new sortiment",
                    "unl_bst" or "unl_ap" => "feature unlocked",
                    _ => "area unlocked",
                }
            )
        );
    }

    public void InitBoss(int bossId)
    {
        var car = EnumHandler.BossIdToCar(bossId);
        t_boss.Active = true;
        // The picture is named after the car's number: a car with the value 7 uses "a7".
        s_boss.SpriteName = $"a{(int)car}";
        l_title.Text = Texts.get_carname(car, forDriver: true);
    }

    public void InitCarBlueprint(CarIDs car, bool isPreview)
    {
        t_car_blueprint.Active = true;
        ShowCar(s_car_bp, car);
        var grade = Items.Instance.carClassMgr.GetCarClassInfo(car);
        l_grade_car.Text = EnumHandler.GetCarGradeName(grade.carClass, grade.carSubClass);
        s_bp_grade_bg.Color = gradeColors[grade.carClass];
        ShowCarGrade(grade.carClass, grade.carSubClass);
        ShowPieces(
            l_blueprint_car,
            l_blueprint_car_nr,
            Inventory.GetCollectablesForCar(car).Count,
            EnumHandler.Get_CarCollectable_ByID(car),
            isPreview,
            "_new_car_available"
        );
    }

    public void InitWeaponBlueprint(WeaponType weapon, bool isPreview)
    {
        t_weapon_blueprint.Active = true;
        l_title.Text = Texts.get_weaponname(weapon);
        ShowPieces(
            l_blueprint_weapon,
            l_blueprint_weapon_nr,
            Inventory.GetCollectablesForWeapon(weapon).Count,
            EnumHandler.Get_WeaponCollectable_ByID(weapon),
            isPreview,
            "_new_weapon_available"
        );
        // A weapon missing from PicturedWeapons has index -1, for which ElementAtOrDefault gives
        // null, so no icon lights up and nothing throws.
        t_weapon_icons.ElementAtOrDefault(Array.IndexOf(PicturedWeapons, weapon))?.Active = true;
    }

    /// <summary>
    /// Expects a name in lower case, as InitItem passes it. Level, league and car come from the
    /// player's present state and not from the item, and any other name shows nothing.
    /// </summary>
    void InitLevelCard(string name)
    {
        if (name == "lvl_pve")
            InitPlayerLevelUp(PlayerLevel.Level);
        else if (name == "lvl_pvp")
            InitRankUp(Profile.League);
        else if (name == "lvl_car")
            InitCarLevelUp();
    }

    void InitBlueprint(string piece, bool isPreview)
    {
        // A piece is looked up as a weapon's only when it belongs to no car; if it belongs to
        // neither, the card gets no face.
        if (EnumHandler.GetCarIdGivenCollectionPart(piece) is not CarIDs.None and var car)
            InitCarBlueprint(car, isPreview);
        else if (EnumHandler.Get_WeaponType_ByNamePart(piece) is not WeaponType.None and var weapon)
            InitWeaponBlueprint(weapon, isPreview);
    }

    void ShowIcon((Sprite Icon, string TitleKey)? look)
    {
        // This pattern takes the pair apart only when it is not null, so a null look leaves both
        // icons and title unchanged.
        if (look is var (icon, titleKey))
        {
            icon.Node.Active = true;
            l_title.Text = Texts.get_u(titleKey);
        }
    }

    void ShowPlayer(string headerKey, string title, string info)
    {
        t_lvlup_player.Active = true;
        s_player_avatar.SpriteName = PictureNames.AvatarOf(Profile.Avatar);
        ShowOrangeHeader(Texts.get_u(headerKey));
        l_title.Text = title;
        l_lvlup_player_info.Text = info;
    }

    void ShowCar(Sprite picture, CarIDs car)
    {
        l_title.Text = Texts.get_carname(car);
        PictureNames.ShowCar(picture, car, CarPictureWidth);
    }

    /// <summary>
    /// Writes the count of pieces for a car or a weapon. In a preview, complete means that the
    /// whole thing is owned, looked up through the parent of the collection's first piece;
    /// otherwise it means that the last item added finished the collection.
    /// </summary>
    void ShowPieces(Label word, Label count, int held, string collection, bool isPreview, string completeKey)
    {
        int needed = Items.Instance.GetMaxCollectables(collection);
        // A completed collection has already lost its pieces.
        bool complete = isPreview
            ? CollectionNames.IsOwned(CollectionNames.ParentId($"{collection}_1"))
            : Inventory.DidWeReceiveANewCarOrWeaponWhenWeAddedLastItem();
        // Without this a finished set of 8 whose pieces are gone would read "0/8" and not "8/8",
        // and the header below would stay away.
        if (complete)
            held = needed;
        word.Text = Texts.get_u(isPreview ? "found" : "blueprint");
        // A pending piece is counted on top of those held: with 3 held of 8 the text is "4/8",
        // else "3/8". Only the text includes it; the header test below uses held alone.
        count.Text = $"{(isPending ? held + 1 : held)}/{needed}";
        if (held == needed && !isPreview)
            ShowOrangeHeader(Texts.get_u(completeKey));
    }
}
