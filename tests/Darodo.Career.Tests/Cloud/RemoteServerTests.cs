/*
 * Sends the cloud requests over HTTP to a loopback server and checks what they post, how they end
 * and what they leave in the profile. Each test sets server.Answer, which maps a path to a whole
 * raw response, or to null for silence. Ask and Succeed run a request to its end; tests that
 * change the profile in mid-flight call the request directly and then wait on Events. The
 * constructor installs the server address and a registered player with known balances, which later
 * asserts compare against. The last tests cover newer balance tables, announced by an update check
 * and then downloaded.
 */
using Darodo.Offline;
using static Darodo.Career.CloudCustomRequests;
using static Darodo.Fixture.LoopbackServer;

namespace Darodo.Career.Tests.Cloud;

/// <summary>The client over real HTTP, against a server that answers well, badly or not at all.</summary>
public sealed class RemoteServerTests : CloudTest
{
    /// <summary>
    /// Distinctive enough to be searched for in log lines and in the files on disk, where it must
    /// not appear.
    /// </summary>
    const string Token = "s3cret-t0ken";

    /// <summary>
    /// Run in turn by the tests of bad answers and of a missing server. Registration is left out
    /// because its failure sets the player's Id to -1, which would spoil the comparison of the
    /// profile before and after.
    /// </summary>
    static readonly Action[] Requests =
    [
        () => CloudRequestAccountLogin("google", "me", "code"),
        () => CloudRequestAccountSync("7"),
        CloudRequestSyncProfile,
        () => CloudRequestCheckForUpdates(true, true, true, true),
        () => CloudRequestGetOnlineItems(0, 0, 1),
        () => CloudRequestGetOnlineItems(1, 0, 1),
        () => CloudRequestGetOnlineItems(2, 0, 1),
        CloudRequestGetPvpRaceData,
        () => CloudRequestStartPvpRace("key"),
        () => CloudRequestGetPvpRaceRewards(0, 0, 0, "key"),
        () => CloudRequestSharePvpProfile(new()),
        () => CloudRequestCollectRewards(true, true),
        () => CloudRequestPremiumPurchase(new() { ["name"] = "fuel" }),
        CloudRequestGetIapInfo,
        () => CloudRequestGetPvpLeaderboard(0, 0, 2, 7, "0"),
        () => CloudRequestConsumeAd(0),
        CloudRequestSaveEmailAddress,
        () => CloudRequestDebugClearConsumedEvents(0),
        () => CloudRequestDebugCompletePvpWorldCupEvent(0),
    ];

    readonly LoopbackServer server = new();

    public RemoteServerTests()
    {
        // The server is a field initializer and so exists before this body runs. The balances all
        // differ, so that one written into another's place would show.
        OfflineServices.Install(server.Address);
        Profile.Id = "42";
        Profile.Credits = 11;
        Profile.Xp = 22;
        Profile.Medals = 33;
        Profile.Rating = 400;
        Profile.League = 2;
        Profile.LeagueProgress = 0.5f;
        CloudTransport.PlayerToken = Token;
    }

    /// <summary>
    /// The flag says that every request must end in an exception. It is true for error statuses,
    /// redirects, broken or cut-off HTTP, text that is not a JSON object, and a body over 8 MiB. It
    /// is false for well-formed objects with missing or wrongly typed members: there a request may
    /// succeed or fail, but the profile must come through unchanged in both cases.
    /// </summary>
    public static TheoryData<string, bool> BadAnswers =>
        new()
        {
            { Response("500 Broken", $"failed for {Token}"), true },
            {
                "HTTP/1.1 302 Found\r\nLocation: /elsewhere\r\nContent-Length: 0\r\nConnection: close\r\n\r\n",
                true
            },
            { "HTTP/1.1 200 OK\r\nContent-Length: 500\r\n\r\n{\"prem\":", true },
            { "\u0001 not HTTP at all", true },
            { Ok(""), true },
            { Ok("<html>Sign in to the hotel's network</html>"), true },
            { Ok("{\"prem\": 0, \"xp\""), true },
            { Ok("[1, 2]"), true },
            { Response("500 Broken", Token + new string('x', 1 << 20)), true },
            { Ok($$"""{"padding":"{{new string('x', 8 << 20)}}"}"""), true },
            { Ok("{}"), false },
            {
                Ok(
                    """{"response_code":1,"prem":"many","xp":[],"medals":1.5,"rating":{},"league":"x","subs":3,"transactions":[7]}"""
                ),
                false
            },
            {
                Ok("""{"updated_profile":{"cars":[0],"progress":{},"cash":0},"prem":0,"xp":0,"medals":0}"""),
                false
            },
            {
                Ok(
                    """{"updated_profile":{"cars":[{"carID":0}],"progress":{},"cash":0},"prem":0,"xp":0,"medals":0}"""
                ),
                false
            },
            {
                Ok(
                    """{"updated_profile":{"cash":"0"},"pvp_races":[{"tid":99}],"items":[[null]],"itemsso":[9],"pages":[1],"occ":{}}"""
                ),
                false
            },
        };

    public override void Dispose()
    {
        // The server goes first, while what the base class cleans up is still there.
        server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void Registration_gives_a_token_that_later_posts_carry_and_the_disk_does_not_show()
    {
        // Undoes the registered player from the constructor, so that the first post goes out
        // without a token.
        Profile.Id = "-1";
        CloudTransport.PlayerToken = "";
        server.Answer = _ => Ok($$"""{"id":"77","token":"{{Token}}","name":"{{Utils.ToBase64("Юля")}}"}""");
        Register();
        SaveAndRestart();
        // The address is installed again after the restart. The token is not, so the one in the
        // next post must have been read back from disk.
        OfflineServices.Install(server.Address);
        Succeed(() => CloudRequestGetOnlineItems(1, 0, 1));

        var (first, second) = (server.Requests.First(), server.Requests.Last());
        Assert.Equal("/api/CloudRequestRegisterPlayer2", first.Path);
        Assert.Equal("application/json", first.Headers["Content-Type"]);
        Assert.DoesNotContain("X-Player-Token", first.Headers.Keys);
        Assert.Equal(Token, second.Headers["X-Player-Token"]);
        // The whole body is pinned, including the order of members and which numbers travel as
        // strings. The id 77 is the one that registration returned.
        Assert.Equal(
            $$"""{"mm":"free","os":"google","lang":10,"id":"77","version":"{{Profile.GameRevision}}","type":"1","freereset":"0","pve_progress":"0"}""",
            second.Body
        );
        Assert.Equal("Юля", Profile.Username);
        // The token was saved, as the post above shows, but no file in the folder may hold it as
        // plain text.
        Assert.All(Directory.GetFiles(Home), file => Assert.DoesNotContain(Token, File.ReadAllText(file)));
    }

    [Fact]
    public void A_player_whom_the_server_has_lost_registers_again_under_the_chosen_name()
    {
        // The player has id 42 and a chosen name. Registration must take the new id but not the
        // name Player78 that comes with it.
        Profile.Username = "Vera";
        server.Answer = _ => Ok($$"""{"id":"78","name":"{{Utils.ToBase64("Player78")}}"}""");
        Register();
        Assert.Equal(("78", "Vera"), (Profile.Id, Profile.Username));
    }

    [Theory]
    [MemberData(nameof(BadAnswers))]
    public void A_bad_answer_ends_every_request_in_one_event_and_harms_nothing(string answer, bool fails)
    {
        server.Answer = _ => answer;
        // Taken once for all requests, so damage by any of them also shows in the rounds after it.
        string before = Profile.GetPlayerProfileJSON(false).ToString();
        foreach (var request in Requests)
        {
            string outcome = Ask(request);
            Assert.True(!fails || outcome.Contains("Exception"), outcome);
            // The semaphore must be free again after a failure, or the next write request would be
            // refused.
            Assert.False(writeRequestSemaphore, outcome);
            Assert.Equal(before, Profile.GetPlayerProfileJSON(false).ToString());
        }
        // Comes last because its failure gives up the player's Id.
        Assert.Equal("playerRegisterException", Ask(CloudRequestRegisterPlayer));
        Assert.Equal("-1", Profile.Id);
        // One post for each request means that nothing was sent twice and that the redirect was
        // not followed.
        Assert.Equal(Requests.Length + 1, server.Requests.Count);
        // One of the answers is an error of a megabyte that begins with the token, so neither the
        // token nor a whole body may reach the log.
        Assert.DoesNotContain(Logged, line => line.Contains(Token) || line.Length > 5000);
    }

    [Fact]
    public void A_profile_that_an_answer_replaces_is_kept_with_the_credits_it_had()
    {
        string before = Profile.GetPlayerProfileJSON(false).ToString();
        var sent = Profile.GetPlayerProfileJSON(true);
        sent["credits"] = 0;
        sent["il"] = Json.Quoted(150);
        // Two replacements in a row, each saved, must leave a single copy. That copy has to be the
        // profile from before the first, not the one with cash 7.
        foreach (int cash in new[] { 7, 8 })
        {
            sent["cash"] = cash;
            server.Answer = _ => Ok($$"""{"prem":0,"updated_profile":{{sent}}}""");
            Succeed(CloudRequestSyncProfile);
            Profile.SaveSettings();
        }
        // A profile with a different id is refused as a whole, so cash stays at 8 and does not
        // become 9.
        sent["id"] = "another";
        sent["cash"] = 9;
        Assert.Equal("syncProfileException", Ask(CloudRequestSyncProfile));

        Assert.Equal((8, 0), (Profile.Cash, Profile.Credits));
        string copy = Assert.Single(Directory.GetFiles(Home, "*.replaced*"));
        // The copy still has the 11 credits, although the profile in use now has none.
        Assert.Equal(before, ReadData(Path.GetFileName(copy)).ToString());
    }

    [Theory]
    [InlineData("updated_profile_partial")]
    [InlineData("updated_profile")]
    public void What_was_earned_and_spent_during_a_sync_is_counted_once_and_added_to_what_it_brings(string key)
    {
        Profile.Cash = 200;
        var update = Profile.GetPlayerProfileJSON(true);
        update["cash"] = 210;
        update["credits"] = 100;
        update["rating"] = 500;
        server.Answer = _ => Ok($$"""{"prem":90,"xp":22,"{{key}}":{{update}}}""");
        // Waited for beforehand because the request is called directly, and the changes below must
        // fall between its sending and its answer.
        Await(() => ReachabilityChecker.Current.IsVerified);
        CloudRequestSyncProfile();
        Profile.Cash = 250;
        Profile.Credits = 5;
        Profile.Xp = 25;
        List<(int, int)> counted = [];
        UserSettings.currencyAmountChanged += (delta, code) => counted.Add((delta, code));
        Await(() => Events.Count > 0);

        // The change made meanwhile is added to the answer. Cash: 210 + (250 - 200) = 260.
        // Credits: 100 + (5 - 11) = 94, which starts from the update's credits and not from prem
        // 90. Experience: 22 + (25 - 22) = 25.
        Assert.Equal((260, 94, 25, 33), (Profile.Cash, Profile.Credits, Profile.Xp, Profile.Medals));
        // The listener was attached after the local changes, so it sees only what the answer
        // brought: 260 - 250 = 10 and 94 - 5 = 89. Notices of zero change are left out.
        Assert.Equal(
            [(10, UserSettings.CashCode), (89, UserSettings.CreditsCode)],
            counted.Where(change => change.Item1 != 0)
        );
        Assert.Equal(500, Profile.Rating);
    }

    [Fact]
    public void A_profile_from_before_any_other_change_does_not_undo_it()
    {
        // Each entry touches a different part of the profile, and each must be noticed as a change
        // made since the request was sent.
        Action[] changes =
        [
            () => Profile.CarAdded(CarIDs.Rusty),
            () => Profile.UpdateSeasonsProgress(0),
            () => Profile.getCurrentCar()!.customization.id_case++,
            () => Inventory.DecrementMaterialAmount("m_70", 2),
            () => Inventory.AddItem(ItemGenerator.HelperGenerateItem("booster_nitro")!, "test"),
            () => Profile.Username = "Vera",
            () => Profile.SoundVolume = 0.5f,
            () => Fuel2.SpendFuel(1),
        ];
        // Puts five m_70 in the inventory so that the change that takes two has something to take.
        Inventory.AddItem(ItemGenerator.HelperGenerateMaterialItem("m_70", 5), "test");
        Await(() => ReachabilityChecker.Current.IsVerified);
        foreach (var change in changes)
        {
            Profile.Credits = 50;
            // Built here and not inside the handler, so that it holds the profile from before the
            // change. Built on arrival, it could already contain the change and the test would
            // prove nothing.
            string answer = Ok($$"""{"prem":50,"updated_profile":{{Profile.GetPlayerProfileJSON(true)}}}""");
            server.Answer = _ => answer;
            Events.Clear();
            CloudRequestSyncProfile();
            change();
            // The answer says 50, and these 7 earned meanwhile must stay on top of it, giving 57.
            Profile.Credits += 7;
            string changed = Profile.GetPlayerProfileJSON(true).ToString();
            Await(() => Events.Count > 0);
            Assert.Equal(["syncProfileSuccess"], Events);
            Assert.Equal(changed, Profile.GetPlayerProfileJSON(true).ToString());
        }
    }

    [Fact]
    public void An_answer_for_the_player_before_a_reset_gives_the_new_one_nothing()
    {
        server.Answer = _ => Ok("""{"response_code":1,"prem":4000,"subs":[],"id":"42"}""");
        Await(() => ReachabilityChecker.Current.IsVerified);
        CloudRequestCheckForUpdates(true, true, true, true);
        // The reset happens while the answer for player 42 is still on its way.
        Assert.True(Profile.CreateDefaultSettingsFile());
        // Read after the reset, so the comparison is with the new player's own credits and the
        // 4000 must not be added.
        long credits = Profile.Credits;
        Await(() => Events.Count > 0);
        Assert.Equal((credits, "-1"), (Profile.Credits, Profile.Id));
    }

    [Fact]
    public void A_silent_server_times_out_and_requests_are_refused_until_it_answers_again()
    {
        server.Answer = _ => null;
        Await(() => ReachabilityChecker.Current.IsVerified);
        CloudRequestSyncProfile();
        // The first request is still open, so this one is refused at once with its own exception
        // event.
        CloudRequestSaveEmailAddress();
        Assert.Equal(["saveEmailAddressException"], Events);

        // Given a value other than -1 so that the timeout can be seen to reset it.
        lastCreditsSynced = 11;
        // RunUntil returns the seconds that passed: the timeout is 30, and 40 is only the limit
        // for waiting.
        Assert.InRange(RunUntil(() => Events.Count == 2, 40), 29.9f, 30.1f);
        Assert.Equal(-1, lastCreditsSynced);
        // The first request is over by now, so this refusal comes from the lost connection and not
        // from a request in progress.
        CloudRequestSaveEmailAddress();
        Assert.Equal(
            ["saveEmailAddressException", "syncProfileException", "saveEmailAddressException"],
            Events
        );
        // Status 0 stands for no answer at all. Refused requests must not log such a line, hence
        // exactly one.
        Assert.Contains(
            "HTTP 0 from CloudRequestSyncProfile3",
            Assert.Single(Logged, line => line.Contains("Exception from"))
        );

        server.Answer = _ => Ok("{}");
        // Once the server answers again, requests must work without a restart.
        Succeed(CloudRequestSaveEmailAddress);
    }

    [Fact]
    public void With_nothing_at_the_address_every_request_fails_and_the_events_are_the_built_in_ones()
    {
        // Closing the server leaves nothing listening at the installed address.
        server.Dispose();
        CloudInitRequests.Start();
        Assert.False(CloudInitRequests.isSignedUp);
        Assert.Equal(OnlineEventStatus.NetworkError, OnlineEventsManager.Instance.onlineCup.eventStatus);
        // The events are filled in locally even though the cup reports a network error, so the
        // screens still have races to show.
        Assert.NotEmpty(OnlineEventsManager.Instance.onlineSeries.pvpEvents);
        foreach (var request in Requests)
        {
            Events.Clear();
            request();
            // Waits for the semaphore rather than an event, so that a request that ended without
            // any event would fail the assert instead of hanging.
            Await(() => !writeRequestSemaphore);
            Assert.Contains("Exception", Assert.Single(Events));
        }
        // A port without a listener, an empty text, an address without a host and a scheme other
        // than HTTP must each give false and not throw.
        Assert.All(
            ["http://127.0.0.1:1", "", "http://", "ftp://127.0.0.1"],
            address => Assert.False(ActiveInternet(address))
        );
    }

    [Fact]
    public void A_listener_that_throws_does_not_turn_a_purchase_into_a_failure_or_a_gift()
    {
        server.Answer = _ => Ok("""{"response_code":1,"prem":4}""");
        // The listener runs after the purchase has been applied. Its exception must neither turn
        // the result into a failure event nor undo the new balance.
        premiumPurchaseSuccess += (_, _, _) => throw new InvalidOperationException("a screen's fault");
        Assert.Equal("premiumPurchaseSuccess 1 -1 -1", Ask(() => CloudRequestPremiumPurchase(new())));
        // prem is the new balance, so 11 becomes 4, and the balances missing from the answer stay
        // as they were.
        Assert.Equal((4, 22, 33), (Profile.Credits, Profile.Xp, Profile.Medals));
        Assert.Contains("a screen's fault", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void An_unregistered_player_asks_for_no_race_rewards()
    {
        Profile.Id = "-1";
        Await(() => ReachabilityChecker.Current.IsVerified);
        CloudRequestGetPvpRaceRewards(0, 0, 0, "key");
        Assert.False(writeRequestSemaphore);
        // Without an Id the call ends at once: no event is raised and the semaphore is not left
        // taken.
        Assert.Empty(Events);
    }

    [Fact]
    public void An_update_check_pays_subscriptions_keeps_only_safe_links_and_a_sync_takes_partial_changes()
    {
        // The same answer serves the update check and the sync below, and each takes from it the
        // members that it knows.
        server.Answer = _ =>
            Ok(
                """
                {"classictime":5,"viptime":6,"offers_array":[{"t":"iap","rt":60}],"subs":[{"id":"s"}],"prem":14,"prem_given":3,
                 "soft_given":100,"need_appstore_update":1,"economy2":999,"update_link":"file:///bin/sh",
                 "survey_link":"https://example.org/s","ad0_permission":1,"ad0_reward":9,"updated_profile_partial":{"league":5}}
                """
            );
        long cash = Profile.Cash;
        Succeed(() => CloudRequestCheckForUpdates(true, true, true, true));
        // prem is already the whole balance, so prem_given is not added to 14. soft_given is an
        // amount and is added to the cash.
        Assert.Equal((14, cash + 100), (Profile.Credits, Profile.Cash));
        Assert.Equal((5, 6), (Lottery.GetFreeCrateTime(true), Lottery.GetFreeCrateTime(false)));
        Assert.Single(UserSettings.OffersManager.Instance.offers);
        // The file link is replaced by the built-in web address, while the https link is taken as
        // it came.
        Assert.Equal(
            (BuildSettings.WebAddress, "https://example.org/s"),
            (Profile.Update_link, Profile.Survey_link)
        );
        Assert.Equal((1, 9, 0), (Profile.Ad0_permission, Profile.Ad0_reward, Profile.Ad1_permission));
        // An announced version is not adopted merely because it was announced.
        Assert.NotEqual(999, BalanceVersion.Instance._economy2);

        Succeed(CloudRequestSyncProfile);
        // A partial update changes only what it names: the league becomes 5 while the rating stays
        // at 400.
        Assert.Equal((5, 400, 14), (Profile.League, Profile.Rating, Profile.Credits));
    }

    /// <summary>
    /// Quoted numbers and extra rows do no harm. A table that lacks rows or fields, holds something
    /// other than rows, or comes with an error status must leave the old one in place.
    /// </summary>
    [Theory]
    [InlineData("whole", true)]
    [InlineData("quoted", true)]
    [InlineData("longer", true)]
    [InlineData("emptied", false)]
    [InlineData("cut short", false)]
    [InlineData("hollow", false)]
    [InlineData("garbled", false)]
    [InlineData("an error", false)]
    [InlineData("a page", false)]
    [InlineData("nothing", false)]
    [InlineData("not found", false)]
    public void A_newer_table_is_kept_only_if_the_game_can_be_played_by_it(string harm, bool kept)
    {
        foreach (var table in Enum.GetValues<BalanceVersion.GlobalParam>())
        {
            if (table == BalanceVersion.GlobalParam.pvp2)
                continue; // it holds nothing
            int version = BalanceVersion.Instance.Current(table);
            string old = ReadData($"{table}.json").ToString();
            string served = Served(ReadData($"{table}.json"), harm);
            // One handler plays both parts: paths under /api/ announce a version one higher, and
            // any other path is the download, with the table as harmed.
            server.Answer = path =>
                path.StartsWith("/api/")
                    ? Ok($$"""{"need_appstore_update":0,"{{table}}":{{version + 1}}}""")
                    : Response(harm == "not found" ? "404 Not Found" : "200 OK", served);
            // Emptied for each table, so that the wait below cannot be ended by a line about an
            // earlier one.
            Logged.Clear();
            Succeed(() => CloudRequestCheckForUpdates(true, false, false, false));
            // The download goes on after the update check has succeeded. It ends either in a
            // higher version or in a log line that names the table.
            Await(() =>
                BalanceVersion.Instance.Current(table) > version
                || Logged.Exists(line => line.Contains($"{table}"))
            );

            // The table's name stands on both sides only so that a failure says which one it was.
            // Version and content must change together or not at all.
            Assert.Equal(
                (table, kept ? version + 1 : version, kept ? Json.Parse(served).ToString() : old),
                (table, BalanceVersion.Instance.Current(table), ReadData($"{table}.json").ToString())
            );
            var download = server.Requests.Last();
            Assert.Equal($"/balance/{table}.json", download.Path);
            // The player's token belongs to posts and is not sent with the download of a table.
            Assert.DoesNotContain("X-Player-Token", download.Headers.Keys);
        }
    }

    /// <summary>
    /// Refused are ids and names that the game does not know, gear counts of 0 or 1e9, and a
    /// fraction in maxpower. Kept are very large figures, a fraction in finaldriveratio, new texts
    /// and remarks, all given with true.
    /// </summary>
    [Theory]
    [InlineData("seasons12", "trackid", 99)]
    [InlineData("seasons12", "trackid", -1)]
    [InlineData("seasons12", "trackid", 14)]
    [InlineData("seasons22", "car0id", 99)]
    [InlineData("seasons12", "r0", "a car")]
    [InlineData("seasons12", "r0", "m_12")]
    [InlineData("items12", "cl", 4)]
    [InlineData("items12", "a", "12_1")]
    [InlineData("items12", "u", "upgrade_none")]
    [InlineData("economy2", "a", "unl_none")]
    [InlineData("economy2", "param", "part_none")]
    [InlineData("vendralux_texts_cloud2", "id", "iap_none")]
    [InlineData("physics2", "numberofgears", 1e9)]
    [InlineData("physics2", "numberofgears", 0)]
    [InlineData("physics2", "maxpower", 520.5)]
    [InlineData("physics2", "maxpower", 1e9, true)]
    [InlineData("physics2", "finaldriveratio", 10.5, true)]
    [InlineData("economy2", "usd", 4.99, true)]
    [InlineData("economy2", "p1", 1e9, true)]
    [InlineData("items12", "a", "70_99", true)]
    [InlineData("seasons12", "enemiescount", 1e9, true)]
    [InlineData("seasons12", "totallaps", 1e9, true)]
    [InlineData("seasons12", "r0", "m_99", true)]
    [InlineData("vendralux_texts_cloud2", "en", "A title", true)]
    [InlineData("vendralux_texts_cloud2", "ru", "A title", true)]
    [InlineData("boosters2", "boosterimage", "booster_nitro", true)]
    [InlineData("globals2", "param", "A remark", true)]
    public void A_newer_table_may_change_any_figure_but_asks_only_for_what_the_game_has(
        string table,
        string column,
        object value,
        bool kept = false
    )
    {
        var changed = ReadData(table + ".json");
        // Only the last row of each sheet that has the column is changed, so the check must read
        // to the end of the table. Has keeps the column from being added to other sheets.
        foreach (var (_, rows) in changed.Members)
            if (rows[rows.Count - 1].Has(column))
                rows[rows.Count - 1][column] = Json.Parse(System.Text.Json.JsonSerializer.Serialize(value));
        server.Answer = _ => Ok(changed.ToString());
        var name = Enum.Parse<BalanceVersion.GlobalParam>(table);
        // Stands in for the announcement of an update check, since the download is started
        // directly. No stored version can be newer than the largest int.
        BalanceVersion.Instance.Pending(name) = int.MaxValue;
        CloudReadDataTools.Instance.DownloadSheet(table);
        Await(() =>
            BalanceVersion.Instance.Current(name) == int.MaxValue
            || Logged.Exists(line => line.Contains("the old table stays"))
        );
        // If the table was refused, the file must still differ from what was served.
        Assert.Equal(kept, ReadData(table + ".json").ToString() == changed.ToString());
    }

    /// <summary>
    /// The first three harms return something that is no table at all. The others change every
    /// sheet, and "whole" and "not found" pass the rows on as they are, the latter being harmed by
    /// its status.
    /// </summary>
    static string Served(Json table, string harm)
    {
        switch (harm)
        {
            case "an error":
                return """{"error":"try later"}""";
            case "a page":
                return "<html>";
            case "nothing":
                return "";
        }
        // Copied to a list first because the loop assigns to the table it goes through.
        foreach (var (name, rows) in table.Members.ToList())
            table[name] = harm switch
            {
                "emptied" => Json.Array(),
                "cut short" => Json.Array(rows.SkipLast(1)),
                "hollow" => Json.Array(rows, _ => new Json()),
                "garbled" => "none",
                "longer" => Json.Array(rows.Append(rows[rows.Count - 1])),
                "quoted" => Json.Array(rows, Quoted),
                _ => rows,
            };
        return table.ToString();
    }

    /// <summary>
    /// Turns every value of a row into a string, so 4 becomes "4", to show that a table with quoted
    /// numbers is still accepted.
    /// </summary>
    static Json Quoted(Json row)
    {
        var quoted = new Json();
        foreach (var (key, value) in row.Members)
            quoted[key] = value.Text;
        return quoted;
    }
}
