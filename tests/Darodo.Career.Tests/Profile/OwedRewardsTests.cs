/*
 * Checks that rewards noted as owed in the profile are paid by the next launch, once and only if
 * they make sense. Each test starts from the profile that PlayAWhile leaves, with 2000 cash. It
 * puts a debt there through Profile.Owed or by editing the file, launches again and compares what
 * the player holds. A second launch shows whether the debt was struck off along with the payment.
 */
namespace Darodo.Career.Tests.Profile;

/// <summary>What a launch makes of the rewards that the last run left unpaid.</summary>
public class OwedRewardsTests : LaunchTest
{
    public OwedRewardsTests() => PlayAWhile();

    /// <summary>
    /// The cases are an entry that is no object, items of the wrong shape, a collectable that
    /// cannot be given, a negative amount, and numbers out of range.
    /// </summary>
    [Theory]
    [InlineData("7")]
    [InlineData("""{"items": [{}, 3, {"item": {"name": "m_1"}}], "place": "first"}""")]
    [InlineData("""{"items": [{"item": {"name": "c_withdrawn_1", "type": "c"}}]}""")]
    [InlineData("""{"items": [{"item": {"name": "currency_soft", "type": "cr", "amount": -500}}]}""")]
    [InlineData("""{"exp": -5, "place": -1, "outro": 3, "crate": 9}""")]
    public void An_entry_that_makes_no_sense_changes_nothing(string owed)
    {
        var before = Holdings;
        EditData(ProfileName, profile => profile["owed"] = Json.Parse(owed));

        Restart(killed: true);
        Assert.True(Launch().Active);

        Assert.Equal(before, Holdings);
        Assert.Equal((0, 0), (LocalSettings.Int(UserSettings.PendingOutroKey), Profile.Owed.FreeCrate));
        Save();
        // The next save drops the entry, so it is not judged again at later launches.
        Assert.False(ReadData(ProfileName).Has("owed"));
    }

    [Fact]
    public void A_debt_is_paid_once_through_a_sync_a_full_disk_and_a_restored_backup()
    {
        OweCash(500);
        // Syncing with the player's own profile must not lose the debt, which is still unpaid
        // here.
        CloudCustomRequests.UpdatePlayerProfWithSync(
            Profile.GetPlayerProfileJSON(encodeSensitiveDataToBase64: true)
        );
        Save();

        var blocker = BlockWrites(ProfileName);
        Relaunch();
        RunFrames();
        // The 500 is paid in memory, but the save fails, so the disk still has 2000 and the debt.
        Assert.Equal((2500, 1), (Profile.Cash, TakeErrors().Length));

        blocker.Delete();
        Relaunch();
        // Payment starts again from the 2000 on disk. Had the cash been stored without striking
        // off the debt, this would be 3000.
        Assert.Equal(2500, Profile.Cash);

        // The backup is the save that still holds the debt.
        File.WriteAllText(PathOf(ProfileName), "garbage");
        Relaunch();
        RunFrames();
        Assert.Equal((2500, 1), (Profile.Cash, TakeErrors().Length));
        Relaunch();
        Assert.Equal(2500, Profile.Cash);
    }

    [Fact]
    public void An_owed_win_moves_the_campaign_on_by_one_event_over_several_launches()
    {
        int next = SeasonController.Instance.GetNextValidEventId(Profile.eventProgress.LastPlayedEventID);
        // Places count from 0, so this is a win.
        Profile.Owed.CampaignPlace = 0;
        Save();

        for (int launch = 0; launch < 3; launch++)
            Relaunch();

        // Three launches, one step: a debt paid at each launch would have moved the campaign three
        // events on.
        Assert.Equal(next, Profile.eventProgress.LastPlayedEventID);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Pieces_that_complete_a_collection_do_so_before_there_is_a_menu(bool ofCar)
    {
        int owned = Profile.listOfCars.Count + Profile.listOfWeapons.Count;
        var pieces = Career.Items.Instance.items.Where(row => row.type == ItemTypes.Piece).ToList();
        // Takes the collection of the last piece of the wanted kind; the note below then owes all
        // pieces of that collection.
        int parent = pieces.Last(row => Career.Items.Instance.IsCarCollectable(row.name) == ofCar).parentItemId;
        Profile.Owed.Note(
            "test",
            pieces
                .Where(row => row.parentItemId == parent)
                .Select(row => ItemGenerator.HelperGenerateCollectableItem(row.name))
        );
        OweCash(500);
        Save();

        Relaunch();
        Relaunch();

        // One more car or weapon is owned and one finished collection is recorded, even after two
        // launches. The cash noted behind the pieces shows that the rest of the debt is still
        // paid.
        Assert.Equal(
            (owned + 1, 1, 2500),
            (
                Profile.listOfCars.Count + Profile.listOfWeapons.Count,
                Inventory.collectedItems.Count,
                Profile.Cash
            )
        );
    }

    static (long Cash, int Exp, int Event, int Place, int Items, int Collected) Holdings =>
        (
            Profile.Cash,
            PlayerLevel.Exp,
            Profile.eventProgress.LastPlayedEventID,
            Profile.eventProgress.BestPlace,
            Inventory.nonUpgradeItems.Count,
            Inventory.collectedItems.Count
        );

    /// <summary>
    /// Only notes the debt; the cash itself does not change until a launch pays it.
    /// </summary>
    static void OweCash(int amount) =>
        Profile.Owed.Note("test", ItemGenerator.HelperGenerateCurrencyItem(Currencies.Cash, amount));
}
