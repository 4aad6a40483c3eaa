namespace Darodo.Developer;

/// <summary>A tester's button that lets the survey be offered again.</summary>
public sealed class ResetSurvey : Component
{
    protected override void OnClicked() => LocalSettings.Set(WelcomeScreenPanel.SurveyTakenKey, 0);
}
