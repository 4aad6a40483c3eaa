/*
 * Builds the map's popups and registers them with the menu. Add keeps the nodes that other code
 * opens on the map or on its event panel, and binds the accepting buttons to methods of those two.
 * Notice and Offer are the shared shapes, with one button and with two, while WaysToPower and
 * NotReady have their own content. Buttons close the popup they stand in, so an accepting button
 * both acts and closes.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The notices of the races map.</summary>
public static class MapPopups
{
    public static void Add(MenuScene menu, RacesMap map)
    {
        // The panel must already be set on the map, because the popups below are stored on it and
        // call its methods.
        var panel = map.eventInfoPanel;
        // This popup's node is not kept on the map; its component comes from the menu, and the
        // popup is reached through that.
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

    /// <summary>
    /// For a message that asks for no choice. It is internal, so other screens of the assembly can
    /// use it too.
    /// </summary>
    internal static Node Notice(string titleKey, string icon, string textKey) =>
        Popup(titleKey, Emblem(icon, Palette.Cyan), Paragraph(textKey), ButtonRow(PrimaryButton("ok")))
            .ClosedByButtons();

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

        // Each tile opens its page as a secondary panel, and as a button it also closes the popup.
        Node Way(string key, string icon, MenuPage page) =>
            TileButton(key, icon).FontSize(42).Size(360, 260).Opens(menu[page], primary: false);
    }

    /// <summary>
    /// The refusing button has no action and merely closes; the caller's accept node brings its own
    /// click.
    /// </summary>
    static Node Offer(string titleKey, string icon, string textKey, Node accept) =>
        Popup(
                titleKey,
                Emblem(icon, Palette.Cyan),
                Paragraph(textKey),
                ButtonRow(SecondaryButton("not_now"), accept)
            )
            .ClosedByButtons();

    /// <summary>
    /// The title, text and time start empty and are filled by the panel through the fields set
    /// here. The title is found by its path inside the node that Popup builds, so renaming a step
    /// of that path there breaks this lookup.
    /// </summary>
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
