/*
 * Checks that a new player gets an id during start-up and keeps both id and credits when a later
 * launch finds no server. The first Play stores the profile that the second one, pointed at
 * Nowhere, starts from.
 */
namespace Darodo.Journeys;

public sealed class CloudJourneys : Journey
{
    [Fact]
    public void A_player_is_registered_during_the_logos_and_plays_on_when_the_server_is_gone()
    {
        Play(game =>
        {
            game.Launch();
            game.Until(() => Junkyard.Instance.IsInitialized(), "the end of the start-up requests");
            Assert.NotEqual(UserSettings.Unset, UserSettings.Instance.Id);
            // The tutorial and its cutscene are marked as done, so the next launch can reach the
            // menu buttons without playing them.
            UserSettings.Instance.TutorialPassed = true;
            UserSettings.Instance.TutorialStep = nameof(TutorialPanel.TutorialStep.Complete);
            LocalSettings.Set("tutCutscene", 1);
            UserSettings.Instance.Credits = 25;
            UserSettings.Instance.SaveSettings();
        });
        Play(
            game =>
            {
                game.Launch();
                game.Click("profile_title");
                game.Click("sign_in");
                game.Click("ok");
                Assert.NotEqual(UserSettings.Unset, UserSettings.Instance.Id);
                Assert.Equal(25, UserSettings.Instance.Credits);
                // Shows that the launch really went without a server; otherwise the kept id and
                // credits would prove little.
                Assert.False(ReachabilityChecker.Current.IsVerified || CloudInitRequests.isSignedUp);
                Assert.False(PopupConnecting.Instance!.Node.Active);
            },
            server: Nowhere
        );
    }
}
