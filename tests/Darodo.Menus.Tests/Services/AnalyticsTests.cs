using static Darodo.Menus.Tests.Services.Announcements;

namespace Darodo.Menus.Tests.Services;

public sealed class AnalyticsTests : CloudTest
{
    [Theory]
    [InlineData(
        -500,
        0,
        "upgrade_speed_install",
        "install",
        "currency_soft/spent/upgrade_speed_install -500; upgrade/installed_soft/upgrade_speed -500"
    )]
    [InlineData(
        -5,
        1,
        "health",
        "tutorial_install",
        "currency_prem/spent/health_install -5; upgrade/installed_prem/health -5"
    )]
    [InlineData(
        -5,
        1,
        "Vip_x1",
        "lottery",
        "currency_prem/spent/lottery_Vip_x1 -5; purchase/lottery/lottery_Vip_x1 -5"
    )]
    [InlineData(-9, 3, "m_70", "ocstore", "currency_medals/spent/m_70 -9; purchase/black_market/m_70 -9")]
    [InlineData(-9, 0, "mine", "weapon_upgrade", "currency_soft/spent/mine -9")]
    [InlineData(7, 1, "gift", "faucet_tutorial_health", "currency_soft/given/faucet_tutorial_health 7")]
    [InlineData(7, 0, "m_70", "inventory", "currency_soft/given/m_70 7; sell/material/m_70 7")]
    [InlineData(7, 2, "install", "", "currency_xp/given/install 7")]
    public void Money_is_reported_by_what_it_came_from_or_went_to(
        int amount,
        int currency,
        string name,
        string category,
        string expected
    )
    {
        Profile.SetCurrency(1000, currency, "test");
        new Node("Analytics").Add<GlobalAnalytics>();
        Profile.SetCurrency(1000 + amount, currency, name, category);
        Assert.Equal(expected, string.Join("; ", Logged.Hits("event ")));
    }

    [Fact]
    public void The_first_spending_after_a_bought_pack_is_reported_once()
    {
        new Node("Analytics").Add<GlobalAnalytics>();
        SignedSettings.Set("InGamePurchaseSoft", 1);
        Profile.SetCurrency(Profile.Cash - 10, UserSettings.CashCode, "rims", "customization");
        Profile.SetCurrency(Profile.Cash - 20, UserSettings.CashCode, "rims", "customization");
        Assert.Equal(["soft/customization_rims -10"], Logged.Hits("event first_purchase/"));
    }

    [Fact]
    public void A_failed_request_is_reported_with_the_servers_codes_and_a_refused_one_is_not()
    {
        new Node("Analytics").Add<GlobalAnalytics>();
        var failed = new CloudCustomRequests.CallBackConsumeAd(0);
        CloudCustomRequests.writeRequestSemaphore = true;
        CloudCustomRequests.CloudRequestConsumeAd(0);
        Assert.DoesNotContain(Logged, line => line.Contains("Exception message"));

        failed.OnException(new IOException("""HTTP 400 from ConsumeAd: {"appErrorCode":3}"""));
        failed.OnException(new IOException("HTTP 502 from ConsumeAd: <html>{"));
        Assert.Equal(["CloudRequestConsumeAd2_3_null 0"], Logged.Hits("event cloud/fail/"));
    }

    [Theory]
    [InlineData(
        RaceEventType.Revenge,
        false,
        "pos_revenge/pos_2/rev_3_race_8 0; pos_pve_difficulty/difficulty_4/pos_2 0"
    )]
    [InlineData(RaceEventType.Seasons, true, "")]
    [InlineData(
        RaceEventType.OnlineCup,
        true,
        "pos_pvp_world_cup/pos_2/level_7 0; pos_pvp_world_cup_difficulty/difficulty_4/pos_2 0; pos_pvp_first/pos_2/race_0 0"
    )]
    public void A_finish_is_reported_unless_it_replays_a_completed_event(
        RaceEventType type,
        bool completed,
        string expected
    )
    {
        SeasonController.raceEventSelected = new()
        {
            eventID = 8,
            bossIndexForRevenge = 3,
            isCompletedAtStart = completed,
        };
        new Node("Analytics").Add<GlobalAnalytics>();
        Raise(typeof(BonusPanel), nameof(BonusPanel.finishedEvent), type, 1, 7, 4);
        Assert.Equal(expected, string.Join("; ", Logged.Hits("event ")));
    }

    [Fact]
    public void Level_ups_report_the_new_level_and_the_band_that_each_balance_exceeds()
    {
        Profile.Cash = 1000;
        Profile.Credits = 11;
        Profile.League = 2;
        PlayerLevel.Init(6, 0);
        new Node("Analytics").Add<GlobalAnalytics>();
        Raise(typeof(PlayerLevel), nameof(PlayerLevel.levelEncreased));
        Raise(typeof(RankUpPanel), nameof(RankUpPanel.screenActivated));
        Raise(typeof(CarLevelUpPanel), nameof(CarLevelUpPanel.screenActivated));
        Assert.Equal(
            [
                "levelup/pve/level_6 0",
                "stats_cash_owned/level_6/0 0",
                "stats_prem_owned/level_6/10 0",
                "levelup/pvp/league_2 0",
                $"levelup/{EnumHandler.Get_CarName_ByID(Profile.CarID)}/level_0 0",
            ],
            Logged.Hits("event ")
        );
    }
}
