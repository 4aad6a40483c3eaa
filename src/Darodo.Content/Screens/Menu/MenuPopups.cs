/*
 * Builds small notices and questions and hangs them, hidden, on the menu root. Each builder fills
 * the label fields of its panel component while the node tree is made, then puts that component on
 * the popup, so code holding the component from The reaches the finished labels. Most builders end
 * in ClosedByButtons, which wires the buttons present at that moment; Restore closes itself by
 * hand.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The small popups that any screen may open.</summary>
static class MenuPopups
{
    public static void Add(MenuScene menu)
    {
        // The exit and daily popups carry no panel component, so Publish could not find them by
        // type; the controller gets their nodes directly.
        menu.Controller.exitGamePopup = menu.AddPopup(Exit(menu.Controller));
        menu.AddPopup(AreaLocked(menu.The<AreaLockedPanel>()));
        menu.AddPopup(NotEnoughXp(menu.The<NotEnoughXpPopup>()));
        // The component goes on the popup's own node, which the top bar's medal button later opens
        // through The.
        menu.AddPopup(
            Notice("medals_lacking", Icon("medal", 190), "medals_lacking_text"),
            menu.The<NotEnoughMedalsPopup>()
        );
        menu.AddPopup(NotEnoughPower(menu, menu.The<NotEnoughCarpowerPopup>()));
        menu.AddPopup(Fallback(menu.The<PlayerFallbackPopup>()));
        menu.AddPopup(MapPieces.CashDifficulty(menu));
        menu.AddPopup(Restore(menu.The<RestoreAccount>()));
        menu.Controller.dailyDepletedPopUp = menu.AddPopup(
            Notice("daily_used_up", Emblem("calendar", Palette.Cyan), "daily_used_up_text")
        );
    }

    /// <summary>
    /// A popup with one OK button and no component of its own; a caller that needs one passes it to
    /// AddPopup.
    /// </summary>
    static Node Notice(string titleKey, Node picture, string textKey) =>
        Popup(titleKey, picture, Paragraph(textKey), ButtonRow(PrimaryButton("ok"))).ClosedByButtons();

    /// <summary>
    /// "No" has no handler besides the closing one, while "yes" runs ExitApp as well.
    /// </summary>
    static Node Exit(MenuController controller) =>
        Popup(
                "exit_title",
                Paragraph("exit_question"),
                ButtonRow(SecondaryButton("no"), PrimaryButton("yes", controller.ExitApp))
            )
            .ClosedByButtons();

    static Node AreaLocked(AreaLockedPanel panel) =>
        Popup(
                "area_locked",
                Emblem("lock", Palette.Amber),
                Paragraph("").Into(out panel.l_info),
                ButtonRow(PrimaryButton("ok"))
            )
            .ClosedByButtons()
            .With(panel);

    static Node NotEnoughXp(NotEnoughXpPopup panel) =>
        Popup(
                "xp_lacking",
                Icon("xp", 190),
                Paragraph("xp_lacking_text"),
                ButtonRow(
                    SecondaryButton("close"),
                    PrimaryButton("xp_lacking_find", panel.FindClicked, "search")
                )
            )
            .ClosedByButtons()
            .With(panel);

    /// <summary>
    /// The upgrade button both opens the car upgrades page and closes the popup. As a detour, it
    /// lets a back button without a target return to the screen the player came from.
    /// </summary>
    static Node NotEnoughPower(MenuScene menu, NotEnoughCarpowerPopup panel) =>
        Popup(
                "power_lacking",
                Row(
                    Icon("power", 120).Tinted(Palette.Amber),
                    Value("0").FontSize(110).Into(out panel.l_carpower)
                ),
                Paragraph("power_lacking_text"),
                ButtonRow(
                    SecondaryButton("close"),
                    PrimaryButton("power_lacking_upgrade", icon: "wrench")
                        .Opens(menu[MenuPage.CarUpgrades], primary: false)
                )
            )
            .ClosedByButtons()
            .With(panel);

    /// <summary>
    /// The only button pays out through GiveCompensation and then closes the popup.
    /// </summary>
    static Node Fallback(PlayerFallbackPopup panel) =>
        Popup(
                "fallback_title",
                Paragraph("fallback_text"),
                Amount("credits", size: 110).Into(out panel.l_compensation),
                ButtonRow(PrimaryButton("ok", panel.GiveCompensation))
            )
            .ClosedByButtons()
            .With(panel);

    /// <summary>
    /// ClosedByButtons would also close this popup on the two arrows that step through profiles, so
    /// only cancel is wired to hide it. Its lambda reads panel.Node when clicked, because the panel
    /// joins the popup only at the end of the chain. PopupClosed goes on cancel because hiding a
    /// queued popup needs it.
    /// </summary>
    static Node Restore(RestoreAccount panel) =>
        Popup(
                "restore_title",
                1600,
                Row(
                        IconButton("arrow_left", panel.DecreaseToAnotherProfile, 100),
                        Icon("cloud", 110).Tinted(Palette.Cyan),
                        Value("1/1").Into(out panel.l_nr),
                        IconButton("arrow_right", panel.EncreaseToAnotherProfile, 100)
                    )
                    .Gap(40),
                Paragraph("").Into(out panel.l_info),
                ButtonRow(
                    SecondaryButton("cancel", panel.CancelClicked)
                        .OnClick(() => panel.Node.Active = false)
                        .With(new PopupClosed()),
                    PrimaryButton("restore_confirm", panel.RestoreClicked)
                )
            )
            .ConfirmedByPointer()
            .With(panel);
}
