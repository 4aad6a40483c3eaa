using Darodo.Offline;

namespace Darodo.Game.Tests;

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
        Assert.Equal(expected, string.Join("; ", Hits("event ")));
    }

    [Fact]
    public void The_first_spending_after_a_bought_pack_is_reported_once()
    {
        new Node("Analytics").Add<GlobalAnalytics>();
        SignedSettings.Set("InGamePurchaseSoft", 1);
        Profile.SetCurrency(Profile.Cash - 10, UserSettings.CashCode, "rims", "customization");
        Profile.SetCurrency(Profile.Cash - 20, UserSettings.CashCode, "rims", "customization");
        Assert.Equal(["soft/customization_rims -10"], Hits("event first_purchase/"));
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
        Assert.Equal(["CloudRequestConsumeAd2_3_null 0"], Hits("event cloud/fail/"));
    }

    IEnumerable<string> Hits(string start) =>
        Logged
            .Where(line => line.StartsWith(LoggedAnalytics.Prefix + start))
            .Select(line => line[(LoggedAnalytics.Prefix + start).Length..]);
}
