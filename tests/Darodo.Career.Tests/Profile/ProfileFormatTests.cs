/*
 * Checks how a profile is read, written, synced from a server and shared after a race. The tests
 * feed JSON in through the settings file or SyncPlayerProfile, then look at the Profile members
 * and at the JSON that is written back. Text is compared whole where possible, so a lost, doubled
 * or reordered member shows. Values that are out of range, missing or too many must fall back to
 * something usable, and a sync that fails must leave the profile as it was.
 */
namespace Darodo.Career.Tests.Profile;

public class ProfileFormatTests : GameTest
{
    // Every value differs from a new player's, so a member that is not read or not written shows.
    const string Veteran = """
        {"username":"Ж \"x\"\\", "gpid":"g1", "fbid":"f1", "country":"NO", "avatar":"7", "il":"120", "ll":"3", "lpp":"4", "rating":"55",
        "tc":"2", "fca":"9", "fhs":"1", "league":"3", "leaguep":"0.25", "email":"a@b.c", "id":"u1", "fid":"u0", "gamerev":"r1", "cash":"12345",
        "xp":"5000000000", "medals":"8", "credits":"77", "drc":"4", "ppc":"6", "scarid":"2", "sfw":"0", "sbw":"0", "svol":"0.3", "mvol":"0.7",
        "cco":"11", "o2v":"12", "o4v":"13", "drow":"3", "ltin":"01/02/2026 10:00:00", "ltout":"01/02/2026 11:00:00", "lvd":"01/03/2026 12:00:00",
        "futs":"2", "mfuts":"TANK", "ctuts":"1", "mctuts":"TANK", "plvl":"14", "pexp":"15", "trs":"639000000000000000", "cttrs":"638000000000000000",
        "cert":"637000000000000000", "cdert":"636000000000000000", "progress":{"bpl":"2", "season":"1", "ceid":"112", "newe":"False", "cfin":"1",
        "rcmp":"40", "prcmp":"5", "ccer":[  ]}, "fref":"1", "tutst":"Complete", "tutccs":"1", "tutwcs":"2", "tutpvps":"3", "tutms":"4", "bstu":"5",
        "cars":[ {"carID":"2", "level":"9", "stages":[ "1", "2", "3", "4", "5" ], "xp":"20", "cidc":"1", "cidw":"2", "cidwh":"3", "cidwhm":"5", "ccp":"2"} ],
        "weapons":[ {"weaponID":"11", "stage":"6"}, {"weaponID":"13", "stage":"0"} ], "rims":[ RIMS ],
        "items":[ {"name":"m_73", "type":"m", "amount":"4", "rarity":"0"}, {"name":"c_oil_2", "type":"c", "rarity":"1"}, {"name":"booster_nitro", "type":"b"} ],
        "collected":[ {"type":"1", "carID":"17", "weaponID":"0"} ], "tutpsd":"True", "sna":"False", "ce":[ "3", "3" ], "import":[ "1", "2", "3", "4", "5", "6" ],
        "lrec":{LAPS}}
        """;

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
        Assert.False(GlobalClass.profileSavingAllowed);
    }

    [Fact]
    public void A_profile_is_written_back_exactly_as_it_was_read()
    {
        // The comparison below is character for character, so the line breaks become the single
        // spaces that the writer puts there. The tank size, track codes and rims are filled in
        // here: 33 rims, alternating 0 and 1.
        string text = Veteran
            .ReplaceLineEndings(" ")
            .Replace("TANK", $"{GlobalClass.Instance.globals.fuelTankSize}")
            .Replace(
                "LAPS",
                string.Join(", ", EnumHandler.TrackCodes.Select(code => $"\"{code}\":[ \"61.125\", \"300\" ]"))
            )
            .Replace("RIMS", string.Join(", ", Enumerable.Range(0, 33).Select(rim => $"\"{rim % 2}\"")));
        WriteData(UserSettings.playerSettingsFile, text);
        // Both files now carry revision r1, so a difference between them cannot change the text.
        EditData(UserSettings.defaultPlayerSettingsFile, profile => profile["gamerev"] = "r1");

        Profile.ReadSettingsFile(); // the second read, which must double nothing
        // Without this, a save that wrote nothing would pass, because the file already holds the
        // expected text.
        File.Delete(PathOf(UserSettings.playerSettingsFile));
        Save();

        Assert.Equal(text, ShippedToPersistentCopy.ReadAllText(PathOf(UserSettings.playerSettingsFile)));
        // Five stages of the car and two weapons; reading twice must not make it fourteen.
        Assert.Equal(5 + 2, Inventory.upgradeItems.Count);
        Assert.Equal(6, Profile.allWeaponsUpgrades[(int)WeaponType.Mortar]!.level);
    }

    [Fact]
    public void The_fresh_profile_has_every_key()
    {
        var keys = ReadData(UserSettings.playerSettingsFile).Members.Select(member => member.Key).ToList();

        Assert.Equal(64, keys.Count);
        // The order of the keys is compared too, and the fixed count above shows a key that both
        // sides have lost.
        Assert.Equal(keys, Profile.GetPlayerProfileJSON(false).Members.Select(member => member.Key));
    }

    [Fact]
    public void A_sparse_or_overfull_profile_from_the_server_is_taken_without_harm()
    {
        Profile.Id = "u1";
        Profile.Cash = 70;
        Profile.UpdateTrackRecords(new TrackRecord(1, direct: true) { lapTime = 41.5f });

        Profile.SyncPlayerProfile(
            Json.Parse(
                """
                {"username": "QW5uYQ==", "cash": "-20", "sfw": "4", "trs": "1e30", "progress": {"ceid": "9999"}, "lrec": {"FS": ["0", "-3"]},
                 "cars": [{"carID": "3", "stages": [1, 1, 1, 1, 1, 1, 1], "cidc": "1", "cidwhm": "5", "ccp": "0"}, {"carID": "34"}]}
                """
            ),
            decodeSensitiveDataFromBase64: true
        );

        // A value that is absent or invalid leaves the old one: no id was sent, so u1 stays, and
        // -20 is refused, so the cash stays at 70.
        Assert.Equal(
            ("Anna", "u1", 70, WeaponType.None),
            (Profile.Username, Profile.Id, Profile.Cash, Profile.FrontWeapon)
        );
        Assert.Equal("QW5uYQ==", Profile.GetPlayerProfileJSON(true)["username"].Text);
        Assert.Equal([3, 5], Enumerable.Range(0, 35).Where(Profile.RimOwned));
        Assert.Equal(ColorPreset.Metallic, Profile.listOfCars[0].customization.casePreset);
        // The second car came without any customization, so it gets the base preset of its model.
        // Ids count from 0, which makes 34 Car35.
        Assert.Equal(PresetSettings.GetBasePresetForCar(CarIDs.Car35), Profile.listOfCars[1].customization);
        // Event 9999 lies past the end of the campaign, so the tracks of all its events are open,
        // in order of first appearance.
        Assert.Equal(
            SeasonController.Instance.events.Select(race => race.TrackID).Distinct(),
            Profile.UnlockedTracks
        );
        // Lap times of 0 and -3 are not records, so the player's own time stands.
        Assert.Equal(41.5f, Profile.recordHolder.Find(1, true)!.lapTime);
        // The sync left no record for this track, so any real time, here 80, is an improvement.
        Assert.True(Profile.UpdateTrackRecords(new TrackRecord(2, direct: true) { lapTime = 80 }));
    }

    [Fact]
    public void A_profile_that_cannot_be_applied_changes_nothing()
    {
        string before = Profile.GetPlayerProfileJSON(false).ToString();
        // One failure only: the first change of currency throws in the middle of the sync, and
        // later ones pass, so the old amounts can be put back.
        int failures = 1;
        UserSettings.currencyAmountChanged += (_, _) =>
        {
            if (failures-- > 0)
                throw new InvalidOperationException();
        };

        // An absent profile is refused outright, while the next call fails after it has begun;
        // cash and id must both be back afterwards.
        Assert.Throws<InvalidDataException>(() => Profile.SyncPlayerProfile(Json.Absent, true));
        Assert.Throws<InvalidOperationException>(() =>
            Profile.SyncPlayerProfile(new Json { ["cash"] = 1, ["id"] = "other" }, true)
        );

        Assert.Equal(before, Profile.GetPlayerProfileJSON(false).ToString());
    }

    [Fact]
    public void A_shared_run_is_rounded_and_leaves_out_points_with_a_zero()
    {
        Profile.Country = "XX";
        // Without any road points the member is left out, not sent as an empty list.
        Assert.False(Profile.GetPlayerProfileAfterRace2().Has("roadpoints"));
        foreach (var (distance, deviation) in new[] { (10.5f, -0.06f), (20, 0.03f), (30.4f, 0.35f) })
            PlayerStatistics.Instance.RoadHandler_W.Add(
                new RoadPoint
                {
                    distance = distance,
                    speed = 98.5f,
                    deviation = deviation,
                }
            );

        var body = Profile.GetPlayerProfileAfterRace2();

        // Each point gives distance, speed and deviation. Halves go away from zero: 10.5 becomes
        // 11, where .NET's default rounding gives 10. The middle point's 0.03 rounds to 0, so the
        // whole point is dropped.
        Assert.Equal("[11,99,-0.1,30,99,0.4]", body["roadpoints"].ToString());
        // The country XX is sent as US, and the name goes out in Base64.
        Assert.Equal(
            ("US", "UmFjZXI=", "car_necrolancer"),
            (body["country"].Text, body["name"].Text, body["carid"].Text)
        );
        // The car's five part upgrades come first, so the weapons start at the sixth item.
        Assert.Equal(
            ["upgrade_missile", "upgrade_mines"],
            body["items"].Skip(5).Select(item => item["name"].Text)
        );
    }
}
