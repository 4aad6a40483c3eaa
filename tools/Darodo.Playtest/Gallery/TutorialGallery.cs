namespace Darodo.Playtest;

/// <summary>Pictures the guided tutorial's first steps, as a new player clicks through them.</summary>
public sealed class TutorialGallery : IGallerySet
{
    public GalleryKind Kind => GalleryKind.Screens;

    public void Shoot(Playtester game, Album album)
    {
        game.OpenMenu(
            TestProfile.Fresh,
            prepare: () => UserSettings.Instance.TutorialStep = nameof(TutorialPanel.TutorialStep.Greetings)
        );
        Step("Curator button");
        Step("Tutorial target");
        Step("Tutorial target");
        // TODO(tutorial): click the shop's buy button, and go on to the first race.
        game.OpenMenu(
            TestProfile.Fresh,
            prepare: () => UserSettings.Instance.TutorialStep = nameof(TutorialPanel.TutorialStep.TapUpgrades)
        );
        Step("Tutorial target");

        void Step(string click)
        {
            game.Wait(1.5f);
            album.Add($"tutorial-{TutorialPanel.instance!.currentStep}");
            game.Click(click);
        }
    }
}
