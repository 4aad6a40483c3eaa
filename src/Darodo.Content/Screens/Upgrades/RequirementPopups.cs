/*
 * Registers the popups that stand between the player and a race when a car or weapon does not meet
 * its terms. Those about weapons share the layout in Notice, a close button beside one action that
 * opens another page, while AddCarRequired builds its own with a picture of the car. Where the
 * text depends on the case, title and body start empty and are bound to fields of the popup's
 * component.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The popups for a race that needs a certain car or weapon.</summary>
static class RequirementPopups
{
    public static void Add(MenuScene menu)
    {
        AddCarRequired(menu);

        // Two components share this popup: one holds the title and description, the other handles
        // the click on the way to the weapons page.
        var weapon = menu.The<WeaponRequiredPopup>();
        var way = menu.The<GoToWeaponsPanel>();
        menu.AddPopup(
            Notice(
                    "",
                    Paragraph("").Into(out weapon.l_description),
                    PrimaryButton("upgrade_weapons", way.GoToPanel).Opens(menu[MenuPage.Weapons])
                )
                .Into("Window/Header/Title", out weapon.l_title),
            weapon,
            way
        );

        var mount = menu.The<InstalledWeaponRequiredPanel>();
        mount.garageScreen = menu.The<GarageScreen>();
        // The weapon is fixed here, and the texts of this popup are fixed keys too, so a change of
        // weapon has to be matched in them.
        mount.requiredWeapon = WeaponType.RocketLauncher;
        menu.AddPopup(
            Notice(
                "weapon_mount_title",
                Paragraph("weapon_mount_text"),
                PrimaryButton("weapon_mount", mount.GoToGarage).Opens(menu[MenuPage.Garage])
            ),
            mount
        );
        menu.AddPopup(
            Notice(
                "weapon_missing_title",
                Paragraph("weapon_missing_text"),
                PrimaryButton("upgrade_weapons").Opens(menu[MenuPage.Weapons])
            ),
            menu.The<WeaponMissing>()
        );
        menu.AddPopup(
            Notice(
                "weapon_weak_title",
                Paragraph("weapon_weak_text"),
                PrimaryButton("upgrade_weapons").Opens(menu[MenuPage.Weapons])
            ),
            menu.The<WeaponRecomendPopup>()
        );
    }

    static void AddCarRequired(MenuScene menu)
    {
        // Car picture, name and title are left blank here and reached through this component's
        // fields. The title is found by its path in the popup, so renaming a node on that path
        // breaks the binding.
        var popup = menu.The<CarRequiredPopup>();
        menu.AddPopup(
            Popup(
                    "",
                    Box(
                        900,
                        480,
                        Glow(Palette.Cyan, 640).Faded(0.5f),
                        Image(ItemArt.Cars, "", 840, 472).Into(out popup.s_car)
                    ),
                    Value().Into(out popup.l_carname),
                    ButtonRow(
                        SecondaryButton("close"),
                        PrimaryButton("blueprint_view", popup.SelectClicked)
                            .Opens(menu[MenuPage.Cars])
                            .Into(out popup.b_select)
                    )
                )
                .Into("Window/Header/Title", out popup.l_title)
                .ClosedByButtons(),
            popup
        );
    }

    /// <summary>
    /// The action button keeps its own handler and target page; this only sets it to the right of
    /// the close button.
    /// </summary>
    static Node Notice(string titleKey, Node text, Node action) =>
        Popup(titleKey, Emblem("weapon", Palette.Amber), text, ButtonRow(SecondaryButton("close"), action))
            .ClosedByButtons();
}
