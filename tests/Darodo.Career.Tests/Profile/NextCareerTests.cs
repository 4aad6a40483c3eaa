/*
 * Checks which data outside the profile's own fields goes and which stays when a career is reset,
 * restored or synced. The constructor fills each such place: local settings, lap records, an owed
 * reward, a booster and a boss revenge. Kept reads them all back as one tuple, which the tests
 * compare with the expected remains or with an earlier reading.
 */
using static Darodo.Career.CloudCustomRequests;

namespace Darodo.Career.Tests.Profile;

/// <summary>What is kept outside the profile when another career takes the place of the player's.</summary>
public sealed class NextCareerTests : CloudTest
{
    /// <summary>
    /// These settings belong to the career and must vanish with it; those in the next list belong
    /// to the installation and must stay.
    /// </summary>
    static readonly string[] careerSettings =
    [
        "weapons",
        "frontWeapon",
        "backWeapon",
        "showCutscene",
        "popUpStoryShow",
        "eventReplayCounter",
        "shownIntroOutro",
        "showSeasonOutro",
        "car_upg_installed",
        "wpn_upg_installed",
        "last_place",
        "car_popup_races_comp_when_shown",
        "car_popup_shows",
    ];
    static readonly string[] otherSettings =
    [
        "language",
        "SpeedUnits",
        "controls_type",
        "performance",
        "shippings_hint_shown",
        "tutCutscene",
    ];

    public NextCareerTests()
    {
        foreach (string key in careerSettings.Concat(otherSettings))
            LocalSettings.Set(key, 1);
        Profile.UpdateTrackRecords(new(1, direct: true) { lapTime = 41.5f });
        Profile.UpdateTrackRecords(new(2, direct: true) { lapTime = 50 });
        Profile.Owed.CampaignPlace = 0;
        BoosterController.Instance.InstallBooster(BoosterType.Health);
        Profile.eventProgress.bossRevenges[3] = 1;
    }

    /// <summary>
    /// Evaluated anew at each use, so a stored result is a snapshot. Career settings come first in
    /// the string, so when they are gone it equals the joined otherSettings.
    /// </summary>
    static (
        string Settings,
        float? FirstLap,
        float? SecondLap,
        int? OwedPlace,
        int Boosters,
        int RevengeWins
    ) Kept =>
        (
            string.Join(' ', careerSettings.Concat(otherSettings).Where(LocalSettings.Has)),
            Profile.recordHolder.Find(1, true)?.lapTime,
            Profile.recordHolder.Find(2, true)?.lapTime,
            Profile.Owed.CampaignPlace,
            BoosterController.Instance.installedBoosters.Count,
            Profile.GetRevengeProgress(3)
        );

    [Fact]
    public void A_reset_leaves_what_is_the_installation_s()
    {
        Assert.True(Profile.CreateDefaultSettingsFile());

        Assert.Equal(
            (string.Join(' ', otherSettings), TrackRecord.NoLapTime, TrackRecord.NoLapTime, null, 0, 0),
            Kept
        );
    }

    [Fact]
    public void A_restored_career_brings_its_own_and_gets_nothing_of_the_one_it_replaces()
    {
        UpdatePlayerProfWithSync(ProfileOf("another"));

        // The restored 60 replaces the faster 41.5, since a record of the old career must not mix
        // with the new one. The second track's 300 counts as no lap time.
        Assert.Equal((string.Join(' ', otherSettings), 60, TrackRecord.NoLapTime, null, 0, 0), Kept);
        Assert.Equal(("another", "AwaitingCollectable"), (Profile.Id, Profile.TutorialStep));
    }

    [Fact]
    public void A_player_who_registers_or_is_synced_loses_nothing_nor_does_one_whose_restore_fails()
    {
        var before = Kept;
        Register();
        Succeed(CloudRequestSyncProfile);
        // With the player's own id this is a sync, so the slower 60 does not displace 41.5.
        UpdatePlayerProfWithSync(ProfileOf(Profile.Id));
        Assert.Equal(before, Kept);

        int failures = 1;
        UserSettings.currencyAmountChanged += (_, _) =>
        {
            // Throws only the first time, so that a later raise of the event, while the old state
            // is put back, goes through.
            if (failures-- > 0)
                throw new InvalidOperationException();
        };
        Assert.Throws<InvalidOperationException>(() => UpdatePlayerProfWithSync(ProfileOf("another")));
        Assert.Equal(before, Kept);
    }

    static Json ProfileOf(string id)
    {
        // Starts from the current career, so what differs is only what is set below; another id
        // makes it a restore.
        var profile = Profile.GetPlayerProfileJSON(encodeSensitiveDataToBase64: true);
        profile["id"] = id;
        profile["cash"] = 12_345;
        profile["tutst"] = "AwaitingCollectable";
        foreach (string code in EnumHandler.TrackCodes)
            profile["lrec"][code] = Json.Array([60f, 300f], time => time);
        // Must follow the loop, which gives this track 60 like the others. The first number of
        // each pair is the direct lap.
        profile["lrec"][EnumHandler.GetTrackNameByID(2)] = Json.Array([300f, 300f], time => time);
        return profile;
    }
}
