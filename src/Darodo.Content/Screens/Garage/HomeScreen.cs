/*
 * Builds the garage's home screen around the GarageScreen component and adds the observation
 * screen and the neon switch after it. The component's references come first, since the tree
 * writes into one of them, and the tile, slot and popup builders fill in the rest through out
 * parameters. Pressing a weapon slot calls SelectSlot with that slot, and picking a card from its
 * choices passes the card's GarageWeaponInfo to the front or back handler. The car shop also uses
 * Shades and ObserveButton.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The garage's home screen and the observation screen.</summary>
static class HomeScreen
{
    const int TileWidth = 300;
    const int TileHeight = 220;
    const int TilePicture = 146;
    const int SlotSize = 250;

    /// <summary>
    /// Sets the order of the weapon cards in both slots. Choices splits it into front and back
    /// weapons and puts the empty choice in front, so WeaponType.None doesn't belong here.
    /// </summary>
    static readonly WeaponType[] SlotOrder = WeaponRoster.InOrder(
        WeaponType.RocketLauncher,
        WeaponType.Machinegun,
        WeaponType.Mortar,
        WeaponType.Electrogun,
        WeaponType.DrainGun,
        WeaponType.Mine,
        WeaponType.Oil,
        WeaponType.Funnybombs,
        WeaponType.Plasmaball
    );

    public static void Add(MenuScene menu)
    {
        // These references must be set before the screen is built: the tree below stores the
        // weapon slots in home.tutorialPanel.garageSlots, which fails while tutorialPanel is null.
        var home = menu.The<GarageScreen>();
        home.panelCollectableRecieved = menu.The<PanelCollectableEarned>();
        home.collectableCompletePanel = menu.The<CollectableCompletePanel>();
        home.junkyard = menu.The<JunkyardPanel>();
        home.popupProCar = menu.The<ProCarPopup>();
        home.tutorialPanel = menu.The<TutorialPanel>();

        // The dimmer with no darkness is there to catch taps: one beside the weapon slots reaches
        // it and calls CloseSlots. It comes before the slots in the list, so keep that order. The
        // junkyard switcher sits on a node of its own because the junkyard tile calls
        // home.JunkyardClicked instead of opening the page directly.
        menu.AddScreen(
            MenuPage.Garage,
            FullScreen(
                "Home",
                Shades(),
                CarTitle(home).At(Pivot.TopLeft, Margin, -TopBarHeight - 44),
                Row(
                        ObserveButton(menu, CamZoomSpeculation.ObservationParent.Garage),
                        SecondaryButton("boosters_title", icon: "upgrade")
                            .Tall(108)
                            .Opens(menu[MenuPage.Boosters])
                            .Into(out home.b_boosters)
                    )
                    .Gap(16)
                    .At(Pivot.BottomLeft, Margin, Margin + TileHeight + Spacing),
                Tiles(menu, home).At(Pivot.BottomLeft, Margin, Margin),
                RaceButton(menu, home).At(Pivot.BottomRight, -Margin, Margin),
                Dimmer(0).With(new TapControl { clickDelegate = home.CloseSlots }).Into(out home.blackWall),
                FullScreen(
                        "Weapon slots",
                        Slots(home).At(Pivot.TopRight, -Margin, -TopBarHeight - 44).Into(out home.slotsPool)
                    )
                    .Into(out home.tutorialPanel.garageSlots),
                new Node("To the junkyard").With(
                    home.junkyardSwitcher = new() { activateUI = menu[MenuPage.Junkyard] }
                )
            ),
            menu.The<CameraForPanelSetter>(),
            home,
            new handlerPanelActivity { _id = Showroom.GaragePanelId },
            new TopBarAdd
            {
                hide = [TopBar.ButtonTypes.Back],
                withExitButton = true,
                withAdButton = true,
            }
        );
        home.noWeaponPanel = menu.AddPopup(NoWeaponPopup(menu, home));
        AddObservation(menu);
        NeonSwitch.Add(menu);
    }

    /// <summary>
    /// Opens the observation page as a secondary panel. The caller names the screen it comes from,
    /// Garage here and Cars in the car shop, and the zoom component carries that value.
    /// </summary>
    public static Node ObserveButton(MenuScene menu, CamZoomSpeculation.ObservationParent from) =>
        IconButton("eye", size: 108)
            .Opens(menu[MenuPage.Observation], primary: false)
            .With(new CamZoomSpeculation { observationParent = from });

    /// <summary>Darkens the showroom where captions and buttons lie over it.</summary>
    public static Node Shades() =>
        FullScreen(
            "Shades",
            Glow(Palette.Ink, 1900).Tall(1100).Faded(0.9f).At(Pivot.TopLeft, -640, 240),
            Shape("fade_down", WidgetRoot.DesignWidth + 2, 560).Tinted(Palette.Ink).Faded(0.7f).At(Pivot.Top),
            Shape("fade_down", WidgetRoot.DesignWidth + 2, 480)
                .Tinted(Palette.Ink)
                .Faded(0.85f)
                .Set<Sprite>(shade => shade.FlipsY = true)
                .At(Pivot.Bottom)
        );

    /// <summary>
    /// The photo popup is added to the menu while the arguments are evaluated, so it exists before
    /// this screen does. The top bar's list is built from the whole enum except Back, so a button
    /// type added later is deactivated here without a change.
    /// </summary>
    static void AddObservation(MenuScene menu) =>
        menu.AddScreen(
            MenuPage.Observation,
            FullScreen(
                "Close look",
                Inset(Icon("hand", 56).Tinted(Palette.Cyan), Caption("garage_drag_hint"))
                    .At(Pivot.Bottom, 0, Margin),
                IconButton("camera")
                    .With(
                        new CaptureImage
                        {
                            photoTakenPanel = menu.AddPopup(
                                Popup(
                                        "garage_photo_title",
                                        Paragraph("garage_photo_saved"),
                                        ButtonRow(PrimaryButton("ok"))
                                    )
                                    .ClosedByButtons()
                            ),
                        }
                    )
                    .At(Pivot.BottomRight, -Margin, Margin)
            ),
            new ObservationPanel(),
            new CamRestorer(),
            new TopBarAdd
            {
                returnsToOpener = true,
                deactivate =
                [
                    .. Enum.GetValues<TopBar.ButtonTypes>().Where(button => button != TopBar.ButtonTypes.Back),
                ],
            }
        );

    /// <summary>
    /// The name is limited to 1100 wide, and the power view is shifted 110 left inside its box of
    /// 400 to line up with the left edge of the column.
    /// </summary>
    static Node CarTitle(GarageScreen home) =>
        Column(
                Row(
                        Shape("slant", 34, 76).Tinted(Palette.Amber),
                        Value("", TextStyle.Title).FontSize(92).Limited(1100).Into(out home.l_carName)
                    )
                    .Gap(20),
                Box(400, 90, UpgradePieces.CarPower().Offset(-110, 0).Into(out home.carPowerView))
            )
            .Aligned(Pivot.Left)
            .Gap(16);

    /// <summary>
    /// Crates and paint are built ahead of the row because they need several steps. Six tiles of
    /// 300 with five gaps of 16 make 1880, and the race button beside them takes another 640, so a
    /// seventh tile or a wider one has to be checked against the design width.
    /// </summary>
    static Node Tiles(MenuScene menu, GarageScreen home)
    {
        var crates = Tile("garage_crates", ShopArt.Crate(premium: false, 170)).Opens(menu[MenuPage.Crates]);
        // The component has to be on the tile first, because the click handler, the timer label
        // and the hint frame added next all belong to it.
        var shippings = home.shippingsButton = crates.Add<ShippingsButton>();
        crates
            .OnClick(shippings.ShippmentsClicked)
            .With(
                Value("", TextStyle.Caption with { Color = Palette.Amber, Outline = 4 })
                    .At(Pivot.Top, 0, 52)
                    .Into(out shippings.l_timer),
                SelectionFrame().Blinking().Hidden().Into(out shippings.t_hint)
            );
        // The page link is made before the tile goes to Lockable, which requires a SwitchUIPanel
        // on it.
        var paint = Tile("garage_paint", Item("spray"), menu.The<CustomizePanel>().ResetSelections)
            .OnClick(home.CustomizeClicked)
            .Opens(menu[MenuPage.Customize]);
        return Row(
                Tile(
                        "garage_cars",
                        Image(ItemArt.Cars, PictureNames.GetCarSpriteName(CarIDs.Necrolancer), 272, 153)
                    )
                    .Opens(menu[MenuPage.Cars]),
                Tile("garage_upgrades", Item("m_83"))
                    .Opens(menu[MenuPage.CarUpgrades])
                    .With(News().Into(out home.carpartsNewItems_arrow)),
                Tile(
                        "garage_weapons",
                        Image(UpgradePieces.WeaponArt, nameof(WeaponType.RocketLauncher), 280, 140)
                    )
                    .Opens(menu[MenuPage.Weapons]),
                Lockable(paint).Into(out home.lb_customize).With(News().Into(out home.customizeNewArea_arrow)),
                crates,
                Tile("garage_junkyard", Item("scrap"), home.JunkyardClicked)
            )
            .Gap(16);

        static Node Item(string name) => Image(ItemArt.Icons, name, TilePicture, TilePicture);
    }

    /// <summary>
    /// The picture box is 260 wide, the tile's 300 less its side padding of 20 each. Of the height,
    /// 220 less padding of 10 above and below leaves 200, and the picture takes 146, so 54 remain
    /// for the caption. The glow is larger than the box and spills over its edges.
    /// </summary>
    static Node Tile(string key, Node picture, Action? action = null) =>
        TileButton(
                key,
                Box(
                    TileWidth - 40,
                    TilePicture,
                    Shape("glow", TileWidth, TileHeight - 40).Tinted(Palette.Cyan).Faded(0.4f),
                    picture
                ),
                action
            )
            .Gap(0)
            .Padded(new Edges(20, 10))
            .FontSize(38)
            .Size(TileWidth, TileHeight);

    /// <summary>
    /// Expects a finished tile: it must already have a child named "Icon", a HitBox and a
    /// SwitchUIPanel, which the lockable keeps so that it can switch them. The same tile is
    /// returned, with the hidden lock added.
    /// </summary>
    static Node Lockable(Node tile)
    {
        var lockable = new LockableButton
        {
            s_icon = tile.Child("Icon")!,
            bc_collider = tile.Require<HitBox>(),
            switcher = tile.Require<SwitchUIPanel>(),
        };
        // As tall as the picture box, so the caption keeps its place when the lock stands in for
        // the picture.
        lockable.s_lock = Icon("lock", 112).Tall(TilePicture).Tinted(Palette.Muted).Hidden();
        tile.With(lockable.s_lock).With(lockable);
        // With appends the lock behind the caption, so it is moved to the front of the tile's
        // children, where the picture is. This only works once the lock has a parent.
        lockable.s_lock.Index = 0;
        return tile;
    }

    /// <summary>
    /// Starts hidden; the caller keeps the node in a field of home, through which it can be shown.
    /// </summary>
    static Node News() => Badge().Pulsing().At(Pivot.TopRight, 14, 18).Hidden();

    /// <summary>
    /// Uses its own large heading as content, so no text key is passed and the node is named by
    /// hand. The accept key presses it as well as a tap.
    /// </summary>
    static Node RaceButton(MenuScene menu, GarageScreen home) =>
        ButtonOf(
                ButtonKind.Primary,
                null,
                Heading("garage_race").FontSize(100).Limited(400),
                Icon("forward", 120)
            )
            .Size(640, TileHeight)
            .Named("garage_race")
            .With(new EventsButton())
            .PressedBy(ButtonKeys.Accept)
            .Opens(menu[MenuPage.Map])
            .Into(out home.mapSwitcher);

    /// <summary>
    /// Both lists start with the "no weapon" choice. Each weapon of SlotOrder lands in exactly one
    /// of them, as WeaponIsFront is compared with the flag, and the order is kept.
    /// </summary>
    static WeaponType[] Choices(bool front) =>
        [WeaponType.None, .. SlotOrder.Where(weapon => EnumHandler.WeaponIsFront(weapon) == front)];

    /// <summary>
    /// The note is wider than the box of 250 that reserves its place in the column. It hangs from
    /// the box's right corner, so the surplus runs to the left, away from the screen's edge.
    /// </summary>
    static Node Slots(GarageScreen home) =>
        Column(
                Slot("garage_front", "FRONT WEAPON", Choices(front: true), home, home.FrontWeaponClicked)
                    .Into(out home.frontWeaponSlot),
                Slot("garage_back", "BACK WEAPON", Choices(front: false), home, home.BackWeaponClicked)
                    .Into(out home.backWeaponSlot),
                Box(
                    SlotSize,
                    170,
                    Inset(Note("garage_slots_note", 440).FontSize(32))
                        .Padded(20)
                        .Opaque()
                        .At(Pivot.TopRight, 0, 56)
                )
            )
            .Gap(90)
            .Padded(new Edges(0, 0, 0, 40));

    /// <summary>
    /// Ties together the slot's card, its hidden cards to choose from and its caption. The list of
    /// weapons and the handler decide whether it acts as the front or the back slot.
    /// </summary>
    static Node Slot(
        string key,
        string listKey,
        WeaponType[] weapons,
        GarageScreen home,
        Action<GarageWeaponInfo> choose
    )
    {
        var slot = new WeaponSlot();
        // The cards are created once with the screen and kept as the slot's pool. They get no
        // position here, so whatever shows the pool has to arrange them.
        var list = new Node("Choices")
            .With(weapons.Select(weapon => Choice(weapon, choose)))
            .Hidden()
            .Into(out slot.pool);
        // The caption's right edge lies 290 left of the card's right edge. The card is 250 wide,
        // so that leaves a gap of 40 between them.
        return Framed(
                () => home.SelectSlot(slot),
                key,
                Glow(Palette.Cyan, 230).Offset(0, 16).Into(out slot.s_iconGlow),
                Icon("plus", 90).Tinted(Palette.Amber).Offset(0, 16).Into(out slot.emptyGlow),
                Image(ItemArt.Weapons, "", 210, 210).Offset(0, 20).Named("icon_weap").Into(out slot.s_icon)
            )
            .Into(out slot.button)
            .With(
                list,
                Heading(listKey)
                    .FontSize(46)
                    .Tinted(Palette.Cyan)
                    .At(Pivot.TopRight, -SlotSize - 40, 64)
                    .Hidden()
                    .Into(out slot.caption)
            )
            .With(slot);
    }

    /// <summary>
    /// The info object is both the card's component and the argument of the handler, so the lambda
    /// hands over the card that was pressed. Only the empty choice counts as bought from the start;
    /// the others begin as not bought.
    /// </summary>
    static Node Choice(WeaponType weapon, Action<GarageWeaponInfo> choose)
    {
        var choice = new GarageWeaponInfo { type = weapon, isBought = weapon == WeaponType.None };
        // This card has a cross in place of a weapon picture and leaves choice.s_glow unset, so
        // code that uses the glow has to allow for that.
        if (weapon == WeaponType.None)
            return Framed(
                    () => choose(choice),
                    "garage_no_weapon",
                    Icon("close", 90).Tinted(Palette.Muted).Offset(0, 16).Into(out choice.s_icon)
                )
                .With(choice);
        return Framed(
                () => choose(choice),
                "",
                Glow(WeaponPalette.Of(weapon), 230).Faded(0.45f).Offset(0, 16).Into(out choice.s_glow),
                Image(ItemArt.Weapons, PictureNames.GetWeaponSpriteName(weapon), 210, 210)
                    .Offset(0, 20)
                    .Into(out choice.s_icon)
            )
            .Set<Label>(label =>
            {
                // The key is an enum name such as Mine and not a key of the game's strings, so the
                // label gets the translator that can read it before it gets the key.
                label.Translator = WeaponNames.Instance;
                label.Key = $"{weapon}";
            })
            .Named($"Choose {weapon}")
            .With(choice);
    }

    /// <summary>A square card whose frame takes the button's colours.</summary>
    static Node Framed(Action action, string key, params IEnumerable<Node> content) =>
        Shape("card", SlotSize, SlotSize)
            .With(content)
            .With(
                Shape("frame", 0, 0).Cover().Into(out Widget frame),
                Caption(key).FontSize(30).Wrapped(SlotSize - 28).Outlined(3).At(Pivot.Bottom, 0, 18)
            )
            .Named(key)
            .OnClick(action)
            .Set<Button>(button =>
            {
                // The tint goes to the frame only, so the card and its picture keep their colours
                // in each state.
                button.TintTarget = frame;
                button.NormalColor = Palette.Steel;
                button.HoverColor = Palette.Cyan;
                button.PressedColor = Palette.Amber;
                button.DisabledColor = Color.Hex(0x6f7e8f);
                // Comes after the colours so that the frame takes on Steel at once, with no
                // transition from its initial colour.
                button.SetState(ButtonState.Normal, instant: true);
            });

    /// <summary>
    /// The title is left blank and its label is handed to home, which can then name the weapon in
    /// question. The main button calls GoToWeaponsClicked and is also linked to the weapons page.
    /// </summary>
    static Node NoWeaponPopup(MenuScene menu, GarageScreen home) =>
        Popup(
                "",
                Paragraph("garage_weapon_not_owned"),
                ButtonRow(
                    SecondaryButton("not_now"),
                    PrimaryButton("garage_to_weapons", home.GoToWeaponsClicked).Opens(menu[MenuPage.Weapons])
                )
            )
            .Into("Window/Header/Title", out home.l_noWeaponTitle)
            .Named("Weapon not owned")
            .ClosedByButtons();

    /// <summary>
    /// Lets a label translate weapon names by enum name. It holds no state of its own, so the
    /// weapon cards share one instance.
    /// </summary>
    sealed class WeaponNames : ITranslator
    {
        public static readonly WeaponNames Instance = new();

        /// <summary>
        /// Read from the shared strings each time and not stored, so a change of language shows
        /// here at once.
        /// </summary>
        public int Language => Strings.Instance.LanguageIndex;

        /// <summary>
        /// Enum.Parse throws if the key is not the name of a WeaponType, so labels with this
        /// translator must not be given ordinary text keys. The invariant upper case keeps the
        /// result the same under each system culture; a Turkish one would otherwise turn i into a
        /// dotted capital.
        /// </summary>
        public string Translate(string key) =>
            Strings.Instance.get_weaponname(Enum.Parse<WeaponType>(key)).ToUpperInvariant();
    }
}
