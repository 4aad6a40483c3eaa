/*
 * Builds the menu's Welcome page: a column of buttons over the backdrop, with the survey and
 * update popups laid inside the same screen. Add takes the WelcomeScreenPanel from the menu, and
 * the nodes are written into its fields as they are made, so the panel can reach its survey button
 * and popups afterwards. That button and both popups start hidden, and nothing here shows them.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The title screen, with which the menu opens.</summary>
static class WelcomeScreen
{
    const int ButtonWidth = 760;

    public static void Add(MenuScene menu)
    {
        var panel = menu.The<WelcomeScreenPanel>();
        // Play answers to the Accept key and is the only page button opened without primary:
        // false. The survey button stays hidden but is kept in the panel's field.
        var choices = Column(
                PrimaryButton("welcome_play", icon: "play")
                    .Size(ButtonWidth, 170)
                    .Set<Label>(label => label.FontSize = 72)
                    .PressedBy(ButtonKeys.Accept)
                    .Opens(menu[MenuPage.Garage]),
                SecondaryButton("profile_title", icon: "profile")
                    .Wide(ButtonWidth)
                    .Opens(menu[MenuPage.Profile], primary: false),
                SecondaryButton("settings_title", icon: "gear")
                    .Wide(ButtonWidth)
                    .Opens(menu[MenuPage.Settings], primary: false),
                SecondaryButton("survey_title", panel.SurveyClicked, "mail")
                    .Wide(ButtonWidth)
                    .Into(out panel.buttonSurvey)
                    .Hidden()
            )
            .Gap(28);
        // The argument of Update makes the PanelUpdateRequired, stores it in the panel and passes
        // on that same object, so the popup and the panel share one instance. The top bar hides
        // Back on this page and shows an exit button.
        menu.AddScreen(
            MenuPage.Welcome,
            FullScreen(
                "Title",
                TitleBackdrop.Build(),
                Image(Logos.Atlas, "game", 1500, 570).At(Pivot.TopLeft, 90, -210),
                choices.At(Pivot.TopLeft, 190, -840),
                Value("", TextStyle.Small).With(new ShowBuildTime()).At(Pivot.BottomRight, -48, 28),
                Survey(panel),
                Update(panel.panelUpdateGame = new())
            ),
            panel,
            new TopBarAdd { hide = [TopBar.ButtonTypes.Back], withExitButton = true }
        );
    }

    /// <summary>
    /// The first button has no action of its own and relies on ClosedByButtons. The second also
    /// runs TakeSurveyClicked and carries the web page component that the panel keeps as
    /// gotoWebPageSurvey.
    /// </summary>
    static Node Survey(WelcomeScreenPanel panel) =>
        Popup(
                "survey_title",
                Emblem("mail", Palette.Cyan),
                Paragraph("survey_text"),
                ButtonRow(
                    SecondaryButton("not_now"),
                    PrimaryButton("survey_take", panel.TakeSurveyClicked, "globe")
                        .With(panel.gotoWebPageSurvey = new())
                )
            )
            .ClosedByButtons()
            .With(new PanelSurvey())
            .Into(out panel.panelSurvey)
            .Hidden();

    /// <summary>
    /// The component sits on the popup's own node, together with a 0.3 second fade that calls its
    /// Unfaded at the end.
    /// </summary>
    static Node Update(PanelUpdateRequired panel) =>
        Popup(
                "update_title",
                Emblem("refresh", Palette.Cyan),
                Paragraph("update_text"),
                ButtonRow(
                    SecondaryButton("not_now"),
                    PrimaryButton("update_fetch", icon: "globe").With(panel.gotoWebPage = new())
                )
            )
            .ClosedByButtons()
            .With(panel.ta_fader = new() { Duration = 0.3f, Finished = { panel.Unfaded } }, panel)
            .Hidden();
}
