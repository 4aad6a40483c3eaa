/*
 * Sorts odd profiles into those that are repaired, those given up for the backup, and those left
 * as they are. Change merges odd members into the stored profile, a relaunch reads it, and the
 * cash then tells which file was used: 2000 from the profile, 1000 from the backup. A ".bad" file
 * shows that the odd text was set aside. The campaign tests also edit the seasons table and
 * compare the career's position and end through Standing.
 */
namespace Darodo.Career.Tests.Profile;

/// <summary>Profiles that can be read, and hold what no game has written.</summary>
public class StrangeProfileTests : LaunchTest
{
    /// <summary>
    /// The test framework makes a new instance for each case, so each one starts from a freshly
    /// played profile.
    /// </summary>
    public StrangeProfileTests() => PlayAWhile();

    static (int Position, bool IsFinished) Standing =>
        (Profile.eventProgress.LastPlayedEventID, Profile.eventProgress.IsFinished);

    /// <summary>
    /// These values have the right kind but make no sense, such as unknown cars, negative amounts
    /// or a car listed twice. They are put right one by one, and the 2000 cash is kept.
    /// </summary>
    [Theory]
    [InlineData("""{"scarid": "99"}""")]
    [InlineData("""{"scarid": "99999999999"}""")]
    [InlineData("""{"scarid": "7"}""")]
    [InlineData("""{"cash": "2000.5"}""")]
    [InlineData("""{"cash": 2e3}""")]
    [InlineData("""{"cars": [{"carID": "99"}, {"carID": "0"}, {"carID": "0"}]}""")]
    [InlineData("""{"collected": [{"type": "0", "carID": "99", "weaponID": "0"}]}""")]
    [InlineData("""{"progress": {"ceid": "9999"}}""")]
    [InlineData("""{"cars": [{"carID": "0", "stages": ["2000000000", "2000000000", "0", "0", "-1"]}]}""")]
    [InlineData("""{"progress": {"ceid": "-2", "bpl": "1.5"}}""")]
    [InlineData("""{"futs": "-2000000000", "ctuts": -1}""")]
    [InlineData("""{"plvl": "-5", "pexp": "-2000000000"}""")]
    [InlineData("""{"plvl": "2147483647"}""")]
    [InlineData("""{"items": [{"name": "m_1", "type": "m", "amount": "-2000000000"}]}""")]
    public void What_can_be_repaired_is_and_the_file_is_kept_as_it_was(string oddities)
    {
        string odd = Change(oddities);

        Relaunch();

        Assert.Equal(2000, Profile.Cash);
        Assert.NotNull(Profile.getCurrentCar());
        Assert.Single(Profile.listOfCars);
        // Two stages of 2,000,000,000 add up to more than an int holds, so an unrepaired sum could
        // turn negative.
        Assert.True(Lottery.Instance.GetAverageLevelOfCarAndWpnUpgrades() >= 0);
        Assert.InRange(Profile.eventProgress.LastPlayedEventID, 0, 999);
        Assert.True(
            Fuel2.Amount >= 0 && CupTickets.Amount >= 0 && PlayerLevel.Level >= 0 && PlayerLevel.Exp >= 0
        );
        Assert.All(Inventory.nonUpgradeItems, item => Assert.True(item.amount >= 0));
        Assert.Equal(odd, File.ReadAllText(PathOf(ProfileName + ".bad")));
        // The backup must still hold the state from before, although the repaired profile has been
        // put in place.
        Assert.Equal(1000, ReadData(ProfileFile.BackupName)["cash"].Int);

        // The repair has to reach the disk: a second launch finds nothing odd and sets no further
        // file aside.
        Relaunch();
        Assert.Equal(2000, Profile.Cash);
        Assert.Single(Directory.GetFiles(Home, "*.bad*"));
    }

    /// <summary>
    /// Here a value is of the wrong kind or its list holds no usable car, so the whole file is
    /// given up. A level of 99999999999 belongs here, while the same number as the current car is
    /// repaired above.
    /// </summary>
    [Theory]
    [InlineData("""{"cash": "much"}""")]
    [InlineData("""{"cash": []}""")]
    [InlineData("""{"plvl": "99999999999"}""")]
    [InlineData("""{"progress": "far"}""")]
    [InlineData("""{"progress": {"ceid": {}}}""")]
    [InlineData("""{"cars": []}""")]
    [InlineData("""{"cars": [0]}""")]
    [InlineData("""{"cars": {"carID": "0"}}""")]
    [InlineData("""{"cars": [{"carID": "0", "stages": ["x"]}]}""")]
    [InlineData("""{"weapons": 3}""")]
    [InlineData("""{"items": "none"}""")]
    [InlineData("""{"items": [4]}""")]
    [InlineData("""{"ce": ["x"]}""")]
    public void What_cannot_is_set_aside_for_the_backup(string oddities)
    {
        string odd = Change(oddities);

        Relaunch();

        Assert.Equal(1000, Profile.Cash);
        Assert.Equal(odd, File.ReadAllText(PathOf(ProfileName + ".bad")));
        Assert.Single(TakeErrors());
    }

    /// <summary>
    /// Numbers in place of strings, nulls and unknown members are all accepted. The file is not set
    /// aside for them.
    /// </summary>
    [Theory]
    [InlineData("""{"cash": 2000, "scarid": 0, "tutpsd": true, "svol": 0.25, "trs": 1e17}""")]
    [InlineData("""{"progress": {"ceid": "112", "cfin": "1"}}""")]
    [InlineData("""{"progress": null, "items": null, "scarid": null}""")]
    [InlineData("""{"weapons": [{"weaponID": "11"}]}""")]
    [InlineData("""{"id": "u1", "gamerev": "12", "fromalatergame": {}}""")]
    public void What_is_sound_is_left_alone(string oddities)
    {
        Change(oddities);

        Relaunch();

        Assert.Equal(2000, Profile.Cash);
        Assert.Empty(Directory.GetFiles(Home, "*.bad*"));
    }

    [Fact]
    public void A_career_goes_as_far_as_a_server_makes_the_campaign_and_waits_there_without_it()
    {
        Change("""{"progress": {"ceid": "112", "cfin": "1"}}""");
        RelaunchWithLongerCampaign();
        // The career was finished at 112. The longer campaign has a race after it, so the position
        // moves to 113 and the career is open again.
        Assert.Equal((113, false), Standing);

        Profile.UpdateSeasonsProgress(0);
        Save();
        Save();
        Relaunch(); // which brings the shipped tables back, as a new version does
        Save();
        // The position now lies past the end of the shipped campaign. It is kept and counts as
        // finished, and is not pulled back to the last shipped race.
        Assert.Equal((114, true), Standing);

        RelaunchWithLongerCampaign();
        Assert.Equal((114, false), Standing);
        Assert.Empty(Directory.GetFiles(Home, "*.bad*"));
    }

    /// <summary>As when the clock's file is lost, or is older than the profile, after a run with the date set ahead.</summary>
    [Fact]
    public void Fuel_and_tickets_that_were_spent_in_the_future_come_back_from_now_on()
    {
        Change("""{"futs": "0", "ctuts": "0", "trs": 7e17, "cttrs": 7e17}""");

        Relaunch();
        // Three days are enough to fill both. If the wait were counted from the stored times in
        // the future, nothing would have come back.
        TickClock.Skip(TimeSpan.FromDays(3));
        Fuel2.UpdateAmount();
        CupTickets.UpdateAmount();

        Assert.Equal((0, 0), (Fuel2.GetDifference(), CupTickets.GetDifference()));
    }

    [Fact]
    public void A_career_is_over_for_as_long_as_the_rest_of_the_campaign_is_withdrawn()
    {
        Change("""{"progress": {"ceid": "111"}}""");
        // Only the last two races are marked as skipped, so no playable one is left at position
        // 111 or after it.
        RelaunchWith(campaign => [.. campaign.SkipLast(2), .. campaign.TakeLast(2).Select(Withdrawn)]);
        Save();
        Assert.Equal((111, true), Standing);

        Relaunch();
        Assert.Equal((111, false), Standing);

        // Marks the race itself and returns it, so that it can be used in Select.
        static Json Withdrawn(Json race)
        {
            race["skp"] = 1;
            return race;
        }
    }

    void RelaunchWithLongerCampaign() => RelaunchWith(campaign => [.. campaign, .. campaign]);

    /// <param name="change">Takes and gives the later part of the campaign.</param>
    void RelaunchWith(Func<Json, IEnumerable<Json>> change)
    {
        EditData("seasons22.json", table => table["seasons"] = Json.Array(change(table["seasons"])));
        // A killed restart comes after the edit so that nothing is saved over it. The server
        // address is set before Launch because a plain relaunch brings the shipped table back. The
        // address cannot be resolved, so no real server answers.
        Restart(killed: true);
        CloudTransport.BaseUrl = "http://a.server.invalid";
        Launch();
    }

    /// <summary>Replaces some members of the stored profile, and returns the file's new text.</summary>
    string Change(string members)
    {
        EditData(
            ProfileName,
            profile =>
            {
                // An object is merged one level deep: a new "ceid" leaves the other members of
                // "progress" as they are. Anything else, such as a list, a null or a text in place
                // of an object, replaces the member whole.
                foreach (var (key, value) in Json.Parse(members).Members)
                    if (value.IsObject && profile[key].IsObject)
                        foreach (var (inner, number) in value.Members)
                            profile[key][inner] = number;
                    else
                        profile[key] = value;
            }
        );
        return File.ReadAllText(PathOf(ProfileName));
    }
}
