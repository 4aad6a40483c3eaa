/*
 * Checks prices, rewards and unlock levels against a small table written for each test. The
 * constructor writes it before fetching the shared Economy, which the tests then question. The
 * numbers in the table mostly differ, so a wrong column or row shows in the result.
 */
namespace Darodo.Career.Tests.Balance;

public sealed class EconomyTests : GameTest
{
    /// <summary>
    /// The material whose prices come from the first row of materials_price; the other one uses the
    /// second row.
    /// </summary>
    const string Common = "m_70";
    const string Rare = "m_76";

    const string Table = """
        {
          "season_currency_rewards": [{"s1":10,"s2":20,"p1":3,"x1":50}],
          "materials_price": [{"cs":1,"cp":2,"cpi":3,"cssu":4,"cpsu":5,"cm":6}, {"cs":10,"cp":20,"cpi":30,"cssu":40,"cpsu":50,"cm":60}],
          "collectables_price": [{"cs":100,"cp":200,"cpu":25,"cm":600}, {"cs":999,"cp":999,"cpu":999,"cm":999}],
          "lottery_price": [{"cs":7,"cp":8}, {"cs":13,"cp":15}],
          "skillup_rewards": [{"cs":100,"a":"0"}, {"cs":5,"cp":6,"f":7,"a":"unl_cus"}, {"a":"unl_bst"}, {"a":"unl_oc"}],
          "carup_rewards": [{}, {"cs":70,"f":2}],
          "iap2": [{"pid":"iap_prem_02","usd":"4.99"}, {"pid":"iap_soft_01","usd":5}],
          "economy_settings": [{"value":3},{"value":4},{"value":5},{"value":2}]
        }
        """;

    readonly Economy economy;

    public EconomyTests()
    {
        // Has to come before the instance is fetched, since most tests use it without calling Init
        // themselves.
        WriteData("economy2.json", Table);
        economy = Economy.Instance;
    }

    [Fact]
    public void Rows_are_read_into_their_fields()
    {
        // The row gives p1 and x1 once, yet each fills two places; the fields it lacks are 0.
        Assert.Equal(new(10, 20, 3, 3, 0, 0, 50, 50), economy.GetCurrencyRewardsPve(0));
        // Lottery levels count from 1: level 1 takes 7 from the first row, level 2 takes 15 from
        // the second.
        Assert.Equal((7, 15), (economy.GetLotteryCost(1, false), economy.GetLotteryCost(2, true)));
        // A price in quotes is expected to read as 0, and a bare number as itself.
        Assert.Equal(
            (0f, 5f),
            (economy.GetIap(IapPacks.iap_prem_02).usd, economy.GetIap(IapPacks.iap_soft_01).usd)
        );
    }

    /// <summary>
    /// A bare number is tried too, because parsing an enum by itself would accept it as a value.
    /// </summary>
    [Theory]
    [InlineData("iap_gold")]
    [InlineData("3")]
    public void An_unknown_store_product_fails_the_read(string id)
    {
        WriteData("economy2.json", Table.Replace("iap_prem_02", id));
        Assert.Throws<InvalidDataException>(economy.Init);
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 2 * 5 + 3 * 50)]
    public void A_stage_costs_credits_only_from_the_set_stage_on(int stageIndex, int credits)
    {
        // Two common and three rare materials: 2 * 4 + 3 * 40 = 128 in cash, and from stage 2 on
        // also 2 * 5 + 3 * 50 = 160 credits.
        var stage = new StageData();
        stage.AddSlotInfo(0, "70_2");
        stage.AddSlotInfo(1, "76_3");
        Assert.Equal(new(0, 2 * 4 + 3 * 40, credits), economy.GetStageUpCost(stage, stageIndex));
    }

    [Fact]
    public void Materials_are_priced_by_rarity_and_blueprints_all_alike()
    {
        Item[] stock =
        [
            new() { type = "m", name = Rare },
            new() { type = "c", rarity = 1 },
            new() { type = "b" },
        ];
        // The rare material adds 10 and the first collectables row 100. The 999s in the second row
        // would show if rarity chose the row there too.
        Assert.Equal(new(0, 110, 0), economy.GetJunkyardItemCost(stock, true));
        Assert.Equal(new(0, 0, 220), economy.GetJunkyardItemCost(stock, false));
        Assert.Equal(660, economy.GetOnlineCupStoreItemCost(stock).medals);
        // Import takes 3 for each of two materials, and the unlock 25 for each of four pieces.
        Assert.Equal((6, 100), (economy.GetImportCost(Common, 2).prem, economy.GetUnlockCost(4).prem));
    }

    [Fact]
    public void A_level_up_lists_currencies_then_unlocks_then_its_own_card()
    {
        // The "0" in this row stands for no unlock, so only the cash and the level's card are
        // listed.
        Assert.Equal([Currencies.Cash, "lvl_pve"], economy.GenerateSkillUpItems(0).Select(item => item.name));
        var items = economy.GenerateSkillUpItems(1);
        Assert.Equal(
            [Currencies.Credits, Currencies.Cash, Currencies.Fuel, "unl_cus", "lvl_pve"],
            items.Select(item => item.name)
        );
        Assert.Equal([6, 5, 7], items.Take(3).Select(item => item.amount));
        // The argument counts from 0 but the cards show the level from 1, so 1 gives 2.
        Assert.All(items, item => Assert.Equal(2, item.shirtIndex));
    }

    [Fact]
    public void A_car_level_gives_its_fuel_and_its_own_card()
    {
        // Only the card carries the level; the currencies leave it at 0.
        Assert.Equal(
            [(Currencies.Cash, 70, 0), (Currencies.Fuel, 2, 0), ("lvl_car", 1, 1)],
            economy.GenerateCarUpItems(1).Select(item => (item.name, item.amount, item.level))
        );
    }

    [Fact]
    public void Features_unlock_by_their_row_unless_locked_or_set_by_the_server()
    {
        FeatureUnlock[] features =
        [
            FeatureUnlock.Customize,
            FeatureUnlock.Crates,
            FeatureUnlock.Boosters,
            FeatureUnlock.OnlineCup,
        ];
        // Customize and OnlineCup get the index of the skillup_rewards row that names them, 1 and
        // 3. Crates has no row and gives 0. Boosters has row 2 but is locked, so it gives the
        // locked level, 1000.
        Assert.Equal([1, 0, 1000, 3], features.Select(economy.GetFeatureUnlockLevel));

        Economy.lockedFeatureLevel = 0;
        // The server's requirement of 9 takes the place of the row's 3.
        OnlineEventsManager.Instance.onlineCup.SetLevelRequirement(9);
        Assert.Equal([1, 0, 0, 9], features.Select(economy.GetFeatureUnlockLevel));
    }
}
