/*
 * Takes the loading scene through a selected race and back to the garage, and through a load with
 * nothing selected. The tests advance frames themselves and wait on the scene index, so the card's
 * labels are read after frames have run on it.
 */
namespace Darodo.Racing.Tests.Race;

public sealed class LoaderTests : RaceTest
{
    static LoadingScreen Card => Find.First<LoadingScreen>()!;

    [Fact]
    public void The_race_card_leads_to_its_race_and_leaving_leads_to_the_garage_card()
    {
        LoadingManager.LoadThroughLoader(new RaceSetup { Track = 3, Reversed = true }.Select());
        RunFrames(2);
        Assert.Equal("LAST ESCORT (REVERSED)", Card.l_raceName.Text);
        Assert.Equal(2.5f, RunUntil(() => Scene.CurrentIndex == 3), 0.1);
        Assert.Equal(3, LoadingManager.getInstance().CurrentLevel);

        RunUntil(() => Hub is { IsActive: true });
        Hub.GoToMainMenu();
        RunUntil(() => Scene.CurrentIndex == LoadingManager.LoaderLevel);
        RunFrames();
        Assert.Equal("GARAGE", Card.l_eventName.Text);
        // The level just left stays in the signed settings, so the 3 loaded above is still there
        // back at the garage.
        Assert.Equal(3, SignedSettings.Int(LoadingManager.PreviousLevelKey));
    }

    [Fact]
    public void With_no_target_and_no_event_a_bare_card_leads_back_to_the_start()
    {
        Scene.Load(LoadingManager.LoaderScene);
        RunFrames(2);
        Assert.False(Card.l_raceMode.Node.Active);
        RunUntil(() => Scene.CurrentIndex == 0);
    }
}
