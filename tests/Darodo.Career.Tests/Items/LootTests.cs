/*
 * Follows crate contents from the pool to the draw. DataLocal builds the list of materials and
 * pieces allowed for a crate type, level and progress; ItemGenerator picks a rarity and an item
 * from it; Lottery assembles whole crates, the featured items and the showcase reel. Lottery keeps
 * its state between calls, so tests that change the level or the owned items call Initialize
 * before looking again. Random results are checked by bounds or by share, not by exact draws.
 */
namespace Darodo.Career.Tests.Items;

public class LootTests : SmallCatalogueTest
{
    static string Names(IEnumerable<ReferenceItem> entries) =>
        string.Join(' ', entries.Select(entry => entry.name));

    /// <summary>
    /// m_5 has a level window that depends on the crate: Classic admits it at 11 but not at 10,
    /// while Vip has it at 10 and has lost it by 201. m_13 is missing from Classic at both levels.
    /// </summary>
    [Theory]
    [InlineData(DropType.Classic, 10, "m_1 m_2 m_3 m_4 m_12 m_51")]
    [InlineData(DropType.Classic, 11, "m_1 m_2 m_3 m_4 m_5 m_12 m_51")]
    [InlineData(DropType.Vip, 10, "m_1 m_2 m_3 m_4 m_5 m_12 m_13 m_51")]
    [InlineData(DropType.Vip, 201, "m_1 m_2 m_3 m_4 m_12 m_13 m_51")]
    [InlineData(DropType.Seasons, 0, "m_1 m_2 m_3 m_4 m_5 m_12 m_13 m_51")]
    public void Crates_hold_materials_back_by_level_and_rarity(DropType type, int level, string expected) =>
        Assert.Equal(expected, Names(new DataLocal(type, level, 0).materialItems));

    [Fact]
    public void Pools_leave_out_pieces_that_are_held_owned_or_not_yet_due()
    {
        Give("c_oscar_3");
        Assert.Equal("c_oscar_2", Names(new DataLocal(DropType.Classic, 0, 14).collectableItems));
        Assert.Equal(
            "c_oscar_2 c_oscar_pro_2 c_oil_2",
            Names(new DataLocal(DropType.Vip, 0, 30).collectableItems)
        );

        Profile.CarAdded(CarIDs.Oscar);
        // The extra list counts as already held, so c_oil_2 drops out although the inventory lacks
        // it, and owning the car removes the rest of c_oscar. Seasons offers first pieces, and
        // does so even at progress 0.
        var pool = new DataLocal(
            DropType.Seasons,
            0,
            0,
            [ItemGenerator.HelperGenerateCollectableItem("c_oil_2")]
        );
        Assert.Equal("c_oscar_pro_1 c_oscar_pro_2 c_oil_1", Names(pool.collectableItems));
    }

    /// <summary>
    /// Chances add up on a scale of 10000 with inclusive upper bounds: 5000, 7500, 7500, 8750,
    /// 8750. Roll 7501 passes over index 2, whose chance is zero, and lands on 3; 8751 lies beyond
    /// every bound and gives 5, the length of the list, meaning no rarity.
    /// </summary>
    [Theory]
    [InlineData(5000, 0)]
    [InlineData(5001, 1)]
    [InlineData(7500, 1)]
    [InlineData(7501, 3)]
    [InlineData(8750, 3)]
    [InlineData(8751, 5)]
    public void A_roll_falls_into_its_rarity_or_into_nothing(int roll, int rarity) =>
        Assert.Equal(rarity, ItemGenerator.RarityAt(roll, [0.5, 0.25, 0, 0.125, 0]));

    [Fact]
    public void A_favoured_material_gets_extra_picks()
    {
        var pool = new DataLocal(DropType.Classic, 0, 0);
        ItemGenerator.SetElevationData("m_2", -1, 2.9f);

        double share =
            Enumerable
                .Range(0, 4000)
                .Count(_ => ItemGenerator.GenerateRandomItem(pool, false, false)!.name == "m_2") / 4000.0;

        // An amplifier of 2.9 gives two whole extra picks, three in all. Each misses m_2 with a
        // chance of 3/4, so the share is 1 - 0.42 = 0.58. Over 4000 draws the standard deviation
        // is about 0.008, so the tolerance leaves about five of them.
        Assert.Equal(1 - Math.Pow(0.75, 3), share, 0.04);
    }

    [Fact]
    public void Draws_end_when_there_is_nothing_else_to_draw()
    {
        var pool = new DataLocal();
        Assert.Null(ItemGenerator.GenerateRandomItem(pool, false, false));
        Assert.Null(pool.GetRandomMaterialItem("none"));

        // With m_1 the sole entry, passing its own name must still return it; a search that
        // insisted on a different item would never end.
        pool.materialItems.Add(new() { name = "m_1", type = "m" });
        Assert.Equal("m_1", pool.GetRandomMaterialItem("m_1")?.name);
    }

    [Fact]
    public void The_first_crates_hold_what_the_car_needs_and_later_ones_at_most_two_pieces()
    {
        var crates = Lottery.Instance;
        var first = crates.GenerateRandomItems(5, true);
        // These three are what the first Nitro and Speed stages of the stock car ask for, and they
        // come in a fixed order ahead of the random rest.
        Assert.Equal(["m_1", "m_2", "m_3"], first.Take(3).Select(item => item.name));
        Assert.DoesNotContain(first, item => item.type == "c");

        // Select is lazy, so the crates are opened only while Max enumerates, and enumerating
        // twice would open forty more. Max must equal 2, so at least one crate has to reach the
        // limit and none may pass it.
        var pieceCounts = Enumerable
            .Range(0, 40)
            .Select(_ =>
            {
                crates.Initialize();
                var pieces = crates.GenerateRandomItems(5, true).FindAll(item => item.type == "c");
                Assert.Distinct(pieces.Select(piece => piece.name));
                return pieces.Count;
            });
        Assert.Equal(2, pieceCounts.Max());
        Assert.Empty(crates.GenerateRandomItems(10, false));
    }

    [Fact]
    public void A_paid_crate_holds_cash_when_its_pool_can_give_nothing()
    {
        // Without drop chances no rarity can be rolled for materials or pieces, so cash has to
        // fill the crate. The edit must precede the first use of the tables.
        EditData(
            "items12.json",
            file => file["drop_chances_material"] = file["drop_chances_collectable"] = Json.Array()
        );
        Profile.ClassicCratesOpened = 2;

        Assert.Equal(Currencies.Cash, Assert.Single(Lottery.Instance.GenerateRandomItems(1, true)).name);
        Assert.NotNull(Lottery.Instance.GenerateRandomShowcaseItem(true));
    }

    [Fact]
    public void The_two_crates_feature_different_collections_and_move_on_from_an_owned_one()
    {
        static string Featured(bool classic) => Lottery.GetFeaturedItem(classic)!.name;

        for (int level = 1; level <= 20; level++)
        {
            // Profile is read only for the effect of reading it, ahead of the level change.
            _ = Profile;
            PlayerLevel.Init(level, 0);
            Lottery.Instance.Initialize();
            Assert.Equal(level, Profile.LotteryLevel);
            // Cutting two characters turns c_oscar_1 into c_oscar, so collections are compared,
            // not pieces. Materials are exempt, since m_1 and m_2 would both shorten to m.
            Assert.False(Featured(true).StartsWith("c_") && Featured(true)[..^2] == Featured(false)[..^2]);
        }

        Profile.CarAdded(CarIDs.Oscar);
        Profile.WeaponAdded(WeaponType.Oil);
        Lottery.Instance.Initialize();
        Assert.All([Featured(true), Featured(false)], name => Assert.StartsWith("m_", name));
    }

    [Fact]
    public void The_classic_reel_opens_with_the_featured_item_and_then_shows_each_material_once()
    {
        var reel = Enumerable
            .Range(0, 5)
            .Select(_ => Lottery.Instance.GenerateRandomShowcaseItem(true)!)
            .ToList();

        Assert.Same(Lottery.GetFeaturedItem(true), reel[0]);
        // The order of the materials is left open, so the names are sorted before comparing; each
        // call moves the reel on by one.
        Assert.Equal(["m_1", "m_2", "m_3", "m_4"], reel.Skip(1).Select(item => item.name).Order());
    }

    /// <summary>
    /// The first Nitro stage needs 5 of m_1. Holding 3 gives no hint, 4 gives one, and at 5 the
    /// hint stays although the material is no longer wanted.
    /// </summary>
    [Theory]
    [InlineData(3, "m_1 m_2 m_3 m_4", "")]
    [InlineData(4, "m_1 m_2 m_3 m_4", "m_1")]
    [InlineData(5, "m_2 m_3 m_4", "m_1")]
    public void Wanted_materials_are_those_lacking_and_the_hint_those_nearly_there(
        int held,
        string wanted,
        string hinted
    )
    {
        Give("m_1", held);

        Assert.Equal(wanted, Wanted(hint: false));
        Assert.Equal(hinted, Wanted(hint: true));
    }

    [Fact]
    public void A_maxed_part_or_a_missing_car_wants_nothing()
    {
        Profile.getCurrentCar()!.SetStageForCarPart(CarParts.Nitro, 1);
        Assert.Equal("m_2 m_3 m_4", Wanted(hint: false));

        Profile.CarID = CarIDs.None;
        Profile.GetReferenceWeapon()!.stage = 8;
        PlayerLevel.Init(12, 0);
        // With no car selected the average is the weapon's 8 alone; counting the missing car as
        // zero would give 4.
        Assert.Equal(8, Lottery.Instance.GetAverageLevelOfCarAndWpnUpgrades());
        Assert.Equal(2, Lottery.Instance.GetElevatedItemsListAmplifier());
    }

    static string Wanted(bool hint) =>
        string.Join(' ', Lottery.Instance.GetMaterialsRequiredForCurrentCarAndWeaponStages(true, true, hint));
}
