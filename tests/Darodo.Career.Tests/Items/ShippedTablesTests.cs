/*
 * Checks that the data tables agree with each other and with the code that reads them. The first
 * tests run the lints, either on the tables as they come or after EditData has taken something out
 * of one, and then look for the exact complaint. The edit has to precede the lint, which reads the
 * changed table. The later tests ask the game's own upgrade, economy and drop code for numbers and
 * compare them across levels and stages.
 */
using Darodo.Playtest;

namespace Darodo.Career.Tests.Items;

public class ShippedTablesTests : GameTest
{
    [Fact]
    public void No_row_is_missing_and_no_name_leads_nowhere()
    {
        var problems = new TableLint().Problems();

        // The joined list is the failure message, so one run shows the distinct problems together.
        Assert.True(problems.Count == 0, string.Join('\n', problems.Distinct()));
    }

    [Fact]
    public void A_material_taken_out_of_the_catalogue_is_reported_wherever_it_is_used()
    {
        // The material's name is "m_" plus the part of the cell before its first underscore, so a
        // cell such as 73_2 would give m_73.
        string needed = "m_" + ReadData("items12.json")["materials0"][0]["j"].Text.Split('_')[0];
        EditData(
            "items12.json",
            file =>
                file["item_list_materials"] = Json.Array(
                    file["item_list_materials"].Where(row => row["n"].Text != needed)
                )
        );

        var problems = new TableLint().Problems();

        Assert.Contains(
            $"Stage 0 of Health in chain 0 needs {needed}, which is not in the catalogue",
            problems
        );
        // The same material must also be a reward of event 0, or this second complaint would not
        // appear.
        Assert.Contains($"Event 0 gives {needed}, which cannot drop", problems);
    }

    [Theory]
    [InlineData("ai2.json", "ai", "Event 0 names the unknown drivers")]
    [InlineData("weapons2.json", "weapons", "weapons2 has no usable row for Mortar")]
    [InlineData("physics2.json", "physics", "physics2 has no row for Stephanie")]
    [InlineData("storyline_popups2.json", "cutscenes", "The story has no intro")]
    [InlineData("fallbackresponse.json", "pvp_races", "The fallback answer has no OnlineCup race")]
    [InlineData(Strings.LocalFile, "storyline", "No text \"necrolancer_beaten\"")]
    public void A_table_that_has_lost_its_rows_is_reported(string table, string rows, string problem)
    {
        EditData(table, file => file.Remove(rows));

        // Only the start of a message is compared, and other complaints may stand beside it, since
        // one lost member can break several rules.
        Assert.Contains(new TableLint().Problems(), found => found.StartsWith(problem));
    }

    [Fact]
    public void A_missing_text_is_traced_to_the_code_that_hands_its_key_on()
    {
        EditData(
            Strings.LocalFile,
            file =>
                file["strings"] = Json.Array(file["strings"].Where(text => text["id"].Text != "_signing_in"))
        );

        // Assert.Single returns the only element, so a second complaint fails the test before the
        // pattern is tried.
        Assert.Matches("^GoogleLogin.*\"_signing_in\"$", Assert.Single(LiteralCheck.Problems()));
    }

    [Fact]
    public void Every_stage_of_its_engine_makes_a_car_faster()
    {
        // Goes the way of a real upgrade: one Speed item of the given stage is totalled for the
        // car, and the total picks the row that holds the top speed.
        static int TopSpeed(CarIDs car, int stage) =>
            Career
                .Items.Instance.speedEffectSettings.ReadBySpeed(
                    UpgradeClass
                        .Instance.GetTotalCarPartsUpgrade(
                            car,
                            [Profile.GenerateUpgradeItemForCar(car, CarParts.Speed, stage)]
                        )
                        .GetQuantity(CarParts.Speed)
                )
                .maxSpeed;

        for (var car = CarIDs.Necrolancer; (int)car < EnumHandler.CarCount; car++)
        {
            int stages = new UserSettings.Car { carID = car }.GetMaxFakeLevel();
            // Stage 0 is the baseline, so the loop starts at 1; an equal speed fails as well as a
            // lower one.
            for (int stage = 1; stage <= stages; stage++)
                Assert.True(TopSpeed(car, stage) > TopSpeed(car, stage - 1), $"{car} at stage {stage}");
        }
    }

    [Fact]
    public void The_first_win_pays_for_the_upgrade_that_the_tutorial_teaches()
    {
        // Exactly one slot may be in use, otherwise a single reward could not pay for the stage.
        var slot = Assert.Single(
            Career.Items.Instance.GetCarPartStageData(CarParts.Health, CarIDs.Stephanie, 0).UsedSlots
        );

        Assert.Equal(
            (SeasonController.Instance.GetEvent(0).reward[0], 1),
            (slot.materialId, slot.materialCount)
        );
        Assert.False(Career.Items.Instance.GetCarIsCollectable(CarIDs.Stephanie));
    }

    [Fact]
    public void Whatever_a_level_up_card_calls_new_was_not_there_a_level_before()
    {
        var economy = Economy.Instance;
        // The position of a row is its level, and an unlock of "0" marks a row that announces
        // nothing.
        var cards = economy
            .skillUpRewards.Index()
            .Where(row => row.Item.unlock != "0")
            .Select(row => (row.Index, EnumHandler.Get_FeatureUnlock_ByNamePart(row.Item.unlock)))
            .ToList();

        // Assert.All passes on an empty list, so the count has to be checked first.
        Assert.Equal(7, cards.Count);
        Assert.All(
            cards,
            card =>
            {
                var (level, feature) = card;
                // New crates are judged by their contents: the best rarity must rise at this very
                // level. The other features are compared with their unlock level.
                if (feature == FeatureUnlock.CratesRefresh)
                    Assert.True(BestMaterialAt(level) > BestMaterialAt(level - 1));
                else
                {
                    Assert.True(
                        feature is FeatureUnlock.Customize or FeatureUnlock.OnlineCup or FeatureUnlock.AutoPilot
                    );
                    Assert.Equal(level, economy.GetFeatureUnlockLevel(feature));
                }
            }
        );

        static int BestMaterialAt(int level) =>
            new DataLocal(DropType.Classic, level, 0).GetMaxMaterialRarity();
    }

    [Theory]
    [InlineData(5, 0)]
    [InlineData(25, 1)]
    [InlineData(45, 2)]
    [InlineData(65, 3)]
    public void Most_cash_crates_hold_the_rarity_that_a_player_of_that_level_needs(int playerLevel, int rarity)
    {
        _ = UserSettings.Instance;
        // Integer division drops the half: level 5 gives 7, and level 25 gives 37.
        var pool = new DataLocal(DropType.Classic, playerLevel, playerLevel * 3 / 2);

        var prizes = Enumerable
            .Range(0, 2000)
            .Select(_ => ItemGenerator.GenerateRandomItem(pool, false, false)!);

        // The draw is random, so the test asks only that at least half of the 2000 prizes are
        // materials of the expected rarity.
        Assert.InRange(prizes.Count(item => item.type == "m" && item.rarity == rarity), 1000, 2000);
    }
}
