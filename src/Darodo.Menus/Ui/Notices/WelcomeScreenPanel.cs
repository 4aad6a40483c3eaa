/*
 * Checks the profile each time it is enabled and shows the update panel, the survey button, both
 * or neither. SurveyClicked opens the survey panel, and TakeSurveyClicked records the survey as
 * taken.
 */
namespace Darodo.Menus;

/// <summary>The title screen, with the server's notices of an update and a survey.</summary>
public sealed class WelcomeScreenPanel : MenuPanel<WelcomeScreenPanel>
{
    public const string SurveyTakenKey = "survey_taken";

    public PanelUpdateRequired panelUpdateGame = null!;
    public Node buttonSurvey = null!;
    public Node panelSurvey = null!;
    public GoToWebPage gotoWebPageSurvey = null!;

    public static event Action? takeSurveyClicked;

    /// <summary>
    /// Only chooses the fade delay, so it has to run before the update panel is shown to have an
    /// effect on that showing.
    /// </summary>
    public void Init() => panelUpdateGame.Init();

    public void SurveyClicked() => panelSurvey.Active = true;

    public void TakeSurveyClicked()
    {
        takeSurveyClicked?.Invoke();
        // OnEnabled reads this key, so the button stays away on later visits as well.
        LocalSettings.Set(SurveyTakenKey, 1);
        buttonSurvey.Active = false;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        var profile = UserSettings.Instance;
        // Waits while a tutorial step is active. Without a tutorial panel the comparison is null
        // != true, so the notice may show.
        if (profile.Need_appstore_update == 1 && TutorialPanel.instance?.HasActiveStep() != true)
            panelUpdateGame.Node.Active = true;
        if (profile.Enable_survey == 1 && LocalSettings.Int(SurveyTakenKey) != 1)
        {
            gotoWebPageSurvey.webPageURL = profile.Survey_link;
            buttonSurvey.Active = true;
        }
    }
}
