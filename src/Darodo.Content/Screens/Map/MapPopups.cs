using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The notices of the races map.</summary>
public static class MapPopups
{
    public static void Add(MenuScene menu, RacesMap map)
    {
        var panel = map.eventInfoPanel;
        menu.AddPopup(NotReady(menu.The<PvpEventsNotReady>()));
        map.noConnectionPanel = menu.AddPopup(
            Offer(
                "pvp_down",
                "signal",
                "map_offline_text",
                PrimaryButton("map_reconnect", map.ReconnectClicked, "refresh")
            ),
            new PvpServerUnavailable()
        );
        map.pannpelCheat = menu.AddPopup(Notice("map_barred", "warning", "map_barred_text"));
        panel.upgrades = menu.AddPopup(WaysToPower(menu));
        panel.carRecommendedPanel = menu.AddPopup(
            Offer(
                "car_advice",
                "car",
                "car_advice_text",
                PrimaryButton("car_advice_shop", panel.CarRecomendationClicked, "cart")
            ),
            new CarRecomendPopup()
        );
        panel.weaponRecommendedPanel = menu.AddPopup(
            Offer(
                "map_mines",
                "mine",
                "map_mines_text",
                PrimaryButton("map_to_weapons", panel.WeaponRecomendationClicked, "weapon")
            )
        );
    }

    public static Node EventLocked() =>
        Notice("area_locked", "lock", "map_event_locked").With(new PanelEventLocked());

    public static Node CampaignCards() =>
        Notice("POTENTIAL REWARDS", "gift", "map_lucky_cards").With(new PanelLuckyCardsCampaign());

    public static Node CupCards(params Node[] lines) =>
        Popup("POTENTIAL REWARDS", [.. lines, ButtonRow(PrimaryButton("ok"))])
            .ClosedByButtons()
            .With(new PanelLuckyCardsCup());

    public static Node OnlineLocked()
    {
        var notice = new NoMultiplayerRace();
        return Popup(
                "area_locked",
                Emblem("globe", Palette.Cyan),
                Heading("").Into(out notice.l_info),
                Bar(Palette.Cyan, 900).Into(out notice.progress),
                ButtonRow(PrimaryButton("ok"))
            )
            .ClosedByButtons()
            .With(notice);
    }

    public static Node Dossier(UpdateCarInfo info)
    {
        info.vIcons =
        [
            .. Enumerable
                .Range(0, EnumHandler.ProOffset)
                .Select(car =>
                    Image(ItemArt.Cars, CarsPanel.GetCarSprite((CarIDs)car, true).spriteName, 640, 360).Hidden()
                ),
        ];
        return Popup(
                "",
                1600,
                Row(Image(Portraits.Avatars, "", 360, 360).Into(out info.s_avatar), Group(info.vIcons)),
                Paragraph("").Into(out info.l_description),
                ButtonRow(PrimaryButton("ok"))
            )
            .Into("Window/Header/Title", out info.l_name)
            .ClosedByButtons()
            .With(info);
    }

    static Node WaysToPower(MenuScene menu)
    {
        return Popup(
                "map_tuners",
                Paragraph("map_tuners_text"),
                Row(
                    Way("garage_upgrades", "upgrade", MenuPage.CarUpgrades),
                    Way("garage_crates", "crate", MenuPage.Crates),
                    Way("garage_cars", "car", MenuPage.Cars)
                ),
                ButtonRow(SecondaryButton("not_now"))
            )
            .ClosedByButtons();

        Node Way(string key, string icon, MenuPage page) =>
            TileButton(key, icon).FontSize(42).Size(360, 260).Opens(menu[page], primary: false);
    }

    static Node Notice(string titleKey, string icon, string textKey) =>
        Popup(titleKey, Emblem(icon, Palette.Cyan), Paragraph(textKey), ButtonRow(PrimaryButton("ok")))
            .ClosedByButtons();

    static Node Offer(string titleKey, string icon, string textKey, Node accept) =>
        Popup(
                titleKey,
                Emblem(icon, Palette.Cyan),
                Paragraph(textKey),
                ButtonRow(SecondaryButton("not_now"), accept)
            )
            .ClosedByButtons();

    static Node NotReady(PvpEventsNotReady panel) =>
        Popup(
                "",
                Paragraph("").Into(out panel.l_info),
                Inset(
                    Icon("clock", 90).Tinted(Palette.Cyan),
                    Value("", TextStyle.Title).Into(out panel.l_time)
                ),
                ButtonRow(PrimaryButton("ok"))
            )
            .Into("Window/Header/Title", out panel.l_title)
            .Named("Not open yet")
            .ClosedByButtons()
            .With(panel);
}
