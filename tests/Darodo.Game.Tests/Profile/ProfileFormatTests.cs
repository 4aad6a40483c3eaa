/*
 * Checks the profile of a new installation as it stands before any frame has run, down to the car,
 * the tutorial step and the fuel.
 */
namespace Darodo.Game.Tests;

public class ProfileFormatTests : GameTest
{
    static UserSettings Profile => UserSettings.Instance;

    [Fact]
    public void A_new_player_has_what_the_tutorial_needs()
    {
        Assert.NotNull(Profile.getCurrentCar());
        Assert.False(Profile.CarOwned(CarIDs.Stephanie));
        Assert.All(Profile.GetCarInstalledUpgradesList2(Profile.CarID), Assert.NotNull);
        Assert.Equal(
            ("Greetings", 5, 0),
            (Profile.TutorialStep, Fuel2.Amount, Profile.eventProgress.LastPlayedEventID)
        );
        Assert.InRange(Profile.Avatar, 0, 23);
        // A profile that has only just been made must not be saved yet.
        Assert.False(GlobalClass.profileSavingAllowed);
    }
}
