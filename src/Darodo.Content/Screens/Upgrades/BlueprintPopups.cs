/*
 * Registers three popups, each around a Showcase that holds both a car and a weapon picture. The
 * two news popups come from AddNews and differ in accent colour and in what closing does, while
 * CollectablePopup offers only a close button. Titles, texts and pictures are built empty and
 * written into the popup components' fields, through which they can be filled later.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The three popups about cars and weapons that are built from blueprints.</summary>
static class BlueprintPopups
{
    public static void Add(MenuScene menu)
    {
        // Only this popup passes a close action: its close button also runs AnnounceBlueprints,
        // while its view button does not.
        AddNews(
            menu,
            menu.The<PanelCollectableEarned>(),
            Palette.Cyan,
            menu.The<GarageScreen>().AnnounceBlueprints
        );
        AddNews(menu, menu.The<CollectableCompletePanel>(), Palette.Amber);

        var info = menu.The<CollectablePopup>();
        // The title label is fetched by its path inside the popup, so renaming a node on that path
        // breaks the lookup here and in AddNews.
        menu.AddPopup(
            Popup(
                    "",
                    Showcase(info, Glow(Palette.Cyan, 700).Faded(0.5f)),
                    Paragraph("").Into(out info.l_header),
                    ButtonRow(PrimaryButton("close"))
                )
                .Into("Window/Header/Title", out info.l_title)
                .Named("Blueprints missing")
                .ClosedByButtons(),
            info
        );
    }

    /// <summary>
    /// The constraint gives access to the fields that the news popups share, and the name of T
    /// keeps their nodes apart. The view button opens the Cars page for both.
    /// </summary>
    static void AddNews<T>(MenuScene menu, T popup, Color accent, Action? closed = null)
        where T : BlueprintNewsPopup<T>
    {
        popup.carsPanel = menu.The<CarsPanel>();
        popup.weaponsPanel = menu.The<WeaponUpgradePanel>();
        var grade = Shape("slant_sheen", 150, 90)
            .With(Value().Outlined(0).Into(out popup.l_grade))
            .Into(out popup.s_grade_bg);
        menu.AddPopup(
            Popup(
                    "",
                    Showcase(popup, Rays(accent, 680).Into(out popup.s_glow2))
                        .With(grade.At(Pivot.TopLeft, 60)),
                    Paragraph("").Into(out popup.l_header),
                    ButtonRow(
                        SecondaryButton("close", closed),
                        PrimaryButton("blueprint_view", icon: "eye")
                            .Opens(menu[MenuPage.Cars])
                            .Into(out popup.viewCollectedItem)
                    )
                )
                .Into("Window/Header/Title", out popup.l_title)
                .Named(typeof(T).Name)
                .ClosedByButtons(),
            popup
        );
    }

    /// <summary>
    /// Both pictures lie in the same box. Scaled by 1.25, the car measures 867.5 by 487.5 and still
    /// fits into 1100 by 540.
    /// </summary>
    static Node Showcase<T>(BlueprintPopup<T> popup, Node light)
        where T : BlueprintPopup<T> =>
        Box(
            1100,
            540,
            light,
            Image(ItemArt.Cars, "", 694, 390).Scaled(1.25f).Into(out popup.s_car_icon),
            Image(UpgradePieces.WeaponArt, "", 800, 400).Into(out popup.s_weapon_icon)
        );
}
