/*
 * Sends the client's cloud requests to the built-in server and checks the events they raise and
 * what they leave in the profile, the stores, the timers and the files. Requests finish only while
 * the test runs frames, so most tests start one, let time pass and then look at the outcome.
 * Restarts and a clock that can be skipped show what survives on disk and what expires. StartUp
 * plays the whole chain of requests made at launch, which registers a player who has no id, then
 * checks for updates, syncs the profile and fetches the race data and the stock.
 */
using Darodo.Offline;
using static Darodo.Career.CloudCustomRequests;

namespace Darodo.Career.Tests.Cloud;

/// <summary>Start-up, identity and the small requests, through the real transport.</summary>
public sealed class BuiltInServerTests : CloudTest
{
    [Fact]
    public void A_new_player_is_registered_once_the_former_ones_request_is_over()
    {
        Profile.Id = UserSettings.Unset;
        // The raised flag stands for a write still under way. Registration has to wait until it
        // drops, however many frames pass.
        writeRequestSemaphore = true;
        new Node("Start").Add(new CloudInitRequestsStart());
        Run(5);
        Assert.False(Profile.IsRegistered);

        writeRequestSemaphore = false;
        Run(1);
        Assert.True(Profile.IsRegistered);
    }

    [Fact]
    public void The_start_up_chain_registers_a_new_player_once_and_fetches_the_stock_for_their_level()
    {
        string[] chain =
        [
            "checkForUpdatesSuccess",
            "syncProfileSuccess",
            "getPvpRaceDataSuccess",
            "getOnlineItemsSuccess 0",
        ];
        Profile.Username = "Vera";
        Assert.Equal(["playerRegisterSuccess", .. chain], StartUp());
        Assert.Equal(
            ("Vera", true, false),
            (Profile.Username, Junkyard.Instance.IsInitialized(), OnlineCupStore.Instance.IsInitialized())
        );
        Assert.Equal(OnlineEventStatus.Locked, OnlineEventsManager.Instance.onlineCup.GetEventStatus());

        // Reaching the unlock level is what makes the next start fetch the cup's stock. The player
        // keeps the id across the restart, so no second registration appears in the chain.
        PlayerLevel.Init(Economy.Instance.GetFeatureUnlockLevel(FeatureUnlock.OnlineCup), 0);
        SaveAndRestart();
        Assert.Equal(chain, StartUp());
        Assert.True(OnlineCupStore.Instance.IsInitialized());
        Assert.Equal(OnlineEventStatus.Alive, OnlineEventsManager.Instance.onlineCup.GetEventStatus());
    }

    [Fact]
    public void The_request_for_made_up_chips_ends_in_one_of_its_two_events()
    {
        var request = new CallBackPregenUpgradeItems();
        Assert.Equal("pregenUpgradeItemsSuccess", Ask(() => request.OnSuccess(new())));
        Assert.StartsWith(
            "pregenUpgradeItemsException",
            Ask(() => request.OnException(new IOException("No answer")))
        );
    }

    [Theory]
    [InlineData("wrong token")]
    [InlineData("unknown id")]
    public void A_player_whom_the_server_cannot_place_registers_again_and_loses_nothing(string fault)
    {
        Profile.Credits = 70;
        Profile.League = 3;
        StartUp();
        if (fault == "unknown id")
            Profile.Id = "5";
        else
            CloudTransport.PlayerToken = "guess";
        SaveAndRestart();

        Assert.Equal("syncProfileException", Ask(CloudRequestSyncProfile));
        // The server refuses the sync, so this start ends after the update check and drops the id.
        // Only the next start registers again, which makes five successes: the registration and
        // the four of the usual chain.
        Assert.Equal(["checkForUpdatesSuccess"], StartUp());
        Assert.Equal("-1", Profile.Id);
        Assert.Equal(5, StartUp().Count(name => name.Contains("Success")));
        Assert.Equal((70, 3), (Profile.Credits, Profile.League));
    }

    /// <param name="lost">Of these, the first is put back later.</param>
    [Theory]
    [InlineData("garbage", "settings.json")]
    [InlineData("garbage", GameServer.StateFileName)]
    [InlineData("""{"Players":[null]}""", GameServer.StateFileName)]
    [InlineData("garbage", "settings.json", GameServer.StateFileName)]
    public void A_player_stays_registered_while_files_are_lost(string content, params string[] lost)
    {
        StartUp();
        string id = Profile.Id;
        SaveAndRestart();
        // The good copy is taken after the save, so it already holds the registered player.
        string good = File.ReadAllText(PathOf(lost[0]));
        foreach (string file in lost)
            File.WriteAllText(
                PathOf(file),
                content[0] == '{' ? ShippedToPersistentCopy.Encrypt(content) : content
            );
        Succeed(CloudRequestSyncProfile);
        SaveAndRestart();
        // Putting one file back after a save checks that the older copy still fits what was
        // written in the meantime. Where both files were lost, only the first returns.
        File.WriteAllText(PathOf(lost[0]), good);

        Succeed(CloudRequestSyncProfile);
        Assert.Equal(id, Profile.Id);
    }

    [Fact]
    public void A_player_stays_registered_while_another_program_holds_the_servers_file()
    {
        StartUp();
        string id = Profile.Id;
        SaveAndRestart();
        using (new Impatience())
        using (new FileStream(PathOf(GameServer.StateFileName), FileMode.Open, FileAccess.Read, FileShare.None))
            Assert.StartsWith(
                "checkForUpdatesException",
                Ask(() => CloudRequestCheckForUpdates(true, true, true, true))
            );

        Succeed(CloudRequestSyncProfile);
        Assert.Equal(id, Profile.Id);
    }

    [Fact]
    public void A_free_crate_that_was_opened_last_is_reported_once_at_the_next_start()
    {
        StartUp();
        // The opened crate is still owed to the server when the game stops, so the next start
        // reports it before anything else. The start after that must not report it again.
        Profile.Owed.FreeCrate = 1;
        SaveAndRestart();

        Assert.Equal("getOnlineItemsSuccess -1", StartUp()[0]);
        // The wait of four hours gets a tolerance of five seconds, since time passes during the
        // start-up.
        Assert.Equal(4 * 3600, Lottery.GetFreeCrateTime(true), 5.0);
        SaveAndRestart();
        Assert.Equal("checkForUpdatesSuccess", StartUp()[0]);
    }

    /// <summary>As when the game has run with the date set ahead, and the clock's file is then lost.</summary>
    [Fact]
    public void What_was_opened_and_stocked_in_the_future_is_waited_for_a_day_at_most()
    {
        Register();
        TickClock.Skip(TimeSpan.FromDays(365));
        UseAll(1);
        SaveAndRestart();
        // The saved times now lie a year ahead. Counted plainly from them, the waits would last
        // about a year.
        TickClock.Skip(TimeSpan.FromDays(-365));

        UseAll(0);
        TickClock.Skip(TimeSpan.FromDays(1));
        UseAll(0);

        Assert.Equal(0, Lottery.GetFreeCrateTime(true));
        // Full waits of 4 and 12 hours show that both stocks were renewed by the last requests.
        Assert.Equal(
            (4 * 3600, 12 * 3600),
            (Junkyard.Instance.GetRefreshTime(), OnlineCupStore.Instance.GetRefreshTime())
        );

        // Touches the three kinds of timer in turn; only the crate request takes the number of
        // crates opened.
        void UseAll(int opened)
        {
            Succeed(() => CloudRequestGetOnlineItems(JunkyardType, 0, 1));
            Succeed(() => CloudRequestGetOnlineItems(CupStoreType, 0, 1));
            Succeed(() => CloudRequestGetOnlineItems(CrateTimersType, opened, 1));
        }
    }

    [Fact]
    public void A_leaderboard_goes_out_beside_a_write_and_leaves_its_flag_alone()
    {
        Register();
        Events.Clear();
        CloudRequestGetPvpLeaderboard(0, 0, 1, 7, "0");
        RunFrames();
        CloudRequestSaveEmailAddress();
        CloudRequestGetPvpLeaderboard(0, 0, 1, 7, "0");
        InternetCheck();
        RunUntil(() => Events.Count > 0);
        // The first leaderboard has answered while the e-mail request is still out. Clearing the
        // flag here would let another write start beside it.
        Assert.True(writeRequestSemaphore);
        Run(1);
        Assert.Equal(
            ["getPvpLeaderboardSuccess", "saveEmailAddressSuccess", "getPvpLeaderboardSuccess"],
            Events
        );
    }

    [Fact]
    public void What_is_earned_and_spent_during_a_sync_counts_once()
    {
        Register();
        Profile.Credits = 100;
        Profile.Xp = 50;
        Profile.Medals = 30;
        CloudRequestSyncProfile();
        // The changes are made while the request is out. Taking the reply as it is would bring
        // back 100, 50 and 30, and adding the gain twice would give 120 credits.
        Profile.Credits = 110;
        Profile.Xp = 45;
        Profile.Medals = 31;
        Await(() => !writeRequestSemaphore);
        Assert.Equal((110, 45, 31), (Profile.Credits, Profile.Xp, Profile.Medals));
        Assert.Equal(110, lastCreditsSynced);
    }

    [Fact]
    public void Videos_pay_on_top_of_the_live_balance_a_few_times_a_day()
    {
        Register();
        Profile.Credits = 10;
        int offered = -1;
        // The permission is read inside the event, which shows that it is already up to date when
        // listeners are called.
        consumeAdSuccess += (_, _, _) => offered = Profile.Ad0_permission;
        var globals = GlobalClass.Instance.globals;
        Assert.Equal($"consumeAdSuccess 10 {globals.ad2reward} 2", Ask(() => CloudRequestConsumeAd(2)));
        // The event reports the live balance plus the reward but leaves the profile's credits at
        // 10, so the five answers are the same. The earlier video of kind 2 does not use up any of
        // these five.
        for (int video = 0; video < 5; video++)
            Assert.Equal(
                $"consumeAdSuccess {10 + globals.ad0reward} {globals.ad0reward} 0",
                Ask(() => CloudRequestConsumeAd(0))
            );
        Assert.Equal((0, 1), (offered, Profile.Ad1_permission));
        // A sixth video still succeeds but pays nothing. The permission returns with the first
        // update check a day later.
        Assert.Equal("consumeAdSuccess 10 0 0", Ask(() => CloudRequestConsumeAd(0)));

        TickClock.Skip(TimeSpan.FromDays(1));
        Succeed(() => CloudRequestCheckForUpdates(false, true, true, true));
        Assert.Equal(1, Profile.Ad0_permission);
    }

    [Fact]
    public void Every_table_that_the_server_offers_passes_the_check_on_downloads()
    {
        var tables = Enum.GetValues<BalanceVersion.GlobalParam>();
        int[] shipped = tables.Select(table => BalanceVersion.Instance.Current(table)).ToArray();
        Register();
        // A version of -1 makes each table look outdated, so the check downloads them again. A
        // table refused on arrival would keep its -1.
        foreach (var table in tables)
            BalanceVersion.Instance.Current(table) = -1;
        Succeed(() => CloudRequestCheckForUpdates(true, false, false, false));
        Run(0.2f);
        Assert.Equal(shipped, tables.Select(table => BalanceVersion.Instance.Current(table)));

        Exception? refusal = null;
        CloudTransport.GetBalance("playerSettings2", _ => { }, error => refusal = error);
        Run(0.2f);
        Assert.StartsWith("HTTP 404", refusal?.Message);
    }

    [Fact]
    public void Downloading_everything_restores_each_table()
    {
        var files = Enum.GetNames<BalanceVersion.GlobalParam>().Select(table => table + ".json").ToList();
        Register();
        // The files are deleted first, so a table that is not downloaded cannot pass on its old
        // copy.
        files.ForEach(file => File.Delete(PathOf(file)));
        CloudReadDataTools.Instance.DownloadAll();
        Run(0.2f);
        Assert.All(files, file => Assert.True(ReadData(file).IsObject));
    }

    [Fact]
    public void Only_a_developer_gets_unlimited_credits()
    {
        Register();
        Assert.Equal("debugUnlimitedPremiumException", Ask(CloudRequestDebugUnlimitedPremium));
        Assert.Equal("debugClearConsumedEventsException", Ask(() => CloudRequestDebugClearConsumedEvents(1)));
        Assert.Equal(
            "debugCompletePvpWorldCupEventException",
            Ask(() => CloudRequestDebugCompletePvpWorldCupEvent(0))
        );
        // The flag alone separates the refusal above from the success below, as the player and the
        // request stay the same.
        GlobalClass.isDevFlagOn = true;
        Succeed(CloudRequestDebugUnlimitedPremium);
        Run(0.2f);
        Assert.Equal(1_000_000, Profile.Credits);
    }

    [Fact]
    public void Packs_are_listed_but_the_store_sells_none()
    {
        Register();
        Succeed(CloudRequestGetIapInfo);
        // The raw answer is fetched by hand, with the player's id and token, to compare the list
        // of packs itself.
        using var call = Http.PostJson(
            $"{CloudTransport.BaseUrl}/api/CloudRequestGetIapInfo2",
            $$"""{"id":"{{Profile.Id}}"}""",
            1,
            (CloudTransport.TokenHeader, CloudTransport.PlayerToken)
        );
        RunUntil(call.Poll);
        // Offers are left out except the one that is current, and the packs must come in the order
        // of the enum.
        Assert.Equal(
            Enum.GetNames<IapPacks>()
                .Where(pack => !pack.Contains("offer") || pack == UserSettings.SubscriptionsManager.offerId),
            Json.Parse(call.Text)["iap_products"].Select(pack => pack["pid"].Text)
        );

        string? failed = null;
        PlatformServices.Store.PurchaseFailed += (sku, _) => failed = sku;
        PlatformServices.Store.StartPurchase("iap_prem_01");
        // The refusal comes in a later frame and not inside StartPurchase, so a caller can finish
        // its own work first.
        Assert.Null(failed);
        RunFrames();
        Assert.Equal("iap_prem_01", failed);
    }

    string[] StartUp()
    {
        // Waits for the connection to be verified and clears older events, so that the result
        // holds only this start. The returned array is a copy, which a later Clear leaves alone.
        Await(() => ReachabilityChecker.Current.IsVerified);
        Events.Clear();
        CloudInitRequests.Start();
        Run(1);
        Assert.False(CloudInitRequests.isSignedUp);
        return [.. Events];
    }
}
