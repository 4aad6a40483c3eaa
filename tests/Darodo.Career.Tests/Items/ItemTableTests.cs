/*
 * Checks the lookups that turn the item tables into game values: materials per stage, collection
 * sizes and progress gates, the levels a rarity adds, chip and weapon bonuses, and power
 * thresholds. Most tests read the small catalogue through Career.Items.Instance, and the upgrade
 * tests combine it with UpgradeClass. The expected numbers therefore depend on rows of that
 * catalogue, and changing a row can move several of them at once.
 */
namespace Darodo.Career.Tests.Items;

public class ItemTableTests : SmallCatalogueTest
{
    [Fact]
    public void Stages_name_their_materials_and_what_a_chain_lacks_needs_nothing()
    {
        // A stage with no used slots joins to an empty string, which is how the checks below
        // recognise a part, car or weapon without a chain; a null stage would throw here instead.
        static string Needs(StageData stage) =>
            string.Join(' ', stage.UsedSlots.Select(slot => $"{slot.materialCount}x{slot.materialId}"));
        var items = Career.Items.Instance;

        Assert.Equal("5xm_1", Needs(items.GetCarPartStageData(CarParts.Nitro, Stock, 0)));
        Assert.Equal("1xm_2 1xm_3", Needs(items.GetCarPartStageData(CarParts.Speed, Stock, 0)));
        Assert.Equal("2xm_4", Needs(items.GetWeaponStageData(WeaponType.RocketLauncher, 0)));
        Assert.Equal("", Needs(items.GetCarPartStageData(CarParts.Ram, Stock, 0)));
        Assert.Equal("", Needs(items.GetCarPartStageData(CarParts.None, Stock, 0)));
        Assert.Equal("", Needs(items.GetCarPartStageData(CarParts.Nitro, CarIDs.None, 9)));
        Assert.Equal("", Needs(items.GetWeaponStageData(WeaponType.Homing, 0)));
    }

    [Theory]
    [InlineData("materials3", """[{"a":"twelve"}]""", "twelve")]
    [InlineData("item_list_materials", """[{"n":"m_100"}]""", "m_100")]
    [InlineData("car_classes", """[{"c":99}]""", "99")]
    public void A_row_that_cannot_be_used_is_named(string list, string rows, string named)
    {
        // The edit has to come before Instance is read, because loading the tables is what throws;
        // the message must name the offending value so that the bad row can be found.
        EditData("items12.json", file => file[list] = Json.Parse(rows));

        Assert.Contains(named, Assert.Throws<InvalidDataException>(() => Career.Items.Instance).Message);
    }

    [Fact]
    public void Collections_are_counted_apart_from_their_Pro_versions_and_open_with_progress()
    {
        var items = Career.Items.Instance;

        // The name c_oscar is also the start of c_oscar_pro, so a count by bare prefix would give
        // 5 for the first instead of 3.
        Assert.Equal(
            (3, 2, 1),
            (
                items.GetMaxCollectables("c_oscar"),
                items.GetMaxCollectables("c_oscar_pro"),
                items.GetMaxCollectablesFirstRarity("c_oscar_pro")
            )
        );
        Assert.Equal(
            (true, false, false),
            (
                items.IsCarCollectable("c_oscar_1"),
                items.IsCarCollectable("c_oil_1"),
                items.IsCarCollectable("c_none")
            )
        );
        // The progress bound is inclusive: 29 is refused and 30 is accepted.
        Assert.Equal(
            (false, true),
            (items.CanCollectCarGivenPveProgress(24, 1, 29), items.CanCollectCarGivenPveProgress(24, 1, 30))
        );
        Assert.Equal(
            (true, false),
            (
                items.CanCollectWeaponGivenPveProgress(13, 0, 15),
                items.CanCollectWeaponGivenPveProgress(5, 0, 999)
            )
        );
    }

    /// <summary>
    /// The expected value is the adjusted level itself, not the gain: Speed at level 10 gains 2 and
    /// gives 12. Near the top of the tables the result turns negative and differs by type, so
    /// callers can't treat every result as a row number.
    /// </summary>
    [Theory]
    [InlineData(UpgradeType.Speed, 10, 1, 12)] // 2.5 rounds to even
    [InlineData(UpgradeType.Nitro, 10, 1, 14)]
    [InlineData(UpgradeType.Speed, 198, 1, -1)]
    [InlineData(UpgradeType.Ram, 11, 1, 17)] // 165 points
    [InlineData(UpgradeType.Ram, 199, 1, -3)] // above every row
    [InlineData(UpgradeType.Health, 201, 1, -2)]
    [InlineData(UpgradeType.Health, -1, 0, 0)]
    public void Rarity_is_worth_levels(UpgradeType type, int level, int rarity, int expected) =>
        Assert.Equal(expected, Career.Items.Instance.GetAdjustedUpgradeLevelGivenRarity(type, level, rarity));

    /// <summary>
    /// A part's own value and the chip's are averaged. For Health the part brings 200, so a chip
    /// worth 100 gives 150 and one worth 200 gives 200, while a mortar chip adds nothing and leaves
    /// (200 + 0) / 2 = 100. The null ahead of the chip stands for an empty slot and must be
    /// skipped.
    /// </summary>
    [Theory]
    [InlineData("upgrade_health", CarParts.Health, 0, 150)] // (200 + 100) / 2
    [InlineData("upgrade_health", CarParts.Health, 1, 200)] // the chip is (100 + 100) x 1.5 - 100
    [InlineData("upgrade_ram", CarParts.Ram, 0, 100)] // 2 x (100 + 100) / 4
    [InlineData("upgrade_speed", CarParts.Speed, 1, 124)] // row 12
    [InlineData("upgrade_nitro", CarParts.Nitro, 1, 142)] // row 14
    [InlineData("upgrade_mortar", CarParts.Health, 0, 100)]
    public void A_level_10_chip_adds_to_its_own_part(string chip, CarParts part, int rarity, float expected) =>
        Assert.Equal(
            expected,
            UpgradeClass
                .Instance.GetTotalCarPartsUpgrade(Stock, [null, Chip(chip, 10, rarity)])
                .GetQuantity(part)
        );

    [Fact]
    public void A_weapon_takes_only_its_own_chip()
    {
        static float Damage(string chip) =>
            UpgradeClass
                .Instance.GetTotalWeaponPartsUpgrade(WeaponType.Mortar, Chip(chip, 5))
                .GetQuantity(WeaponParts.Damage);

        // A missile chip leaves the mortar at its bare 20, and the matching chip adds 10.
        Assert.Equal((30, 20), (Damage("upgrade_mortar"), Damage("upgrade_missile")));
        Assert.Equal(10, UpgradeClass.Instance.TranslateVirtualToReal_Weapon(WeaponType.Mortar, 50));
        Assert.Equal(0, UpgradeClass.Instance.TranslateVirtualToReal_Weapon(WeaponType.Oil, 50));
        Assert.Equal(0.25f, Career.Items.Instance.bonusClass.GetWeaponBonus(Stock, WeaponType.Mortar));
    }

    /// <summary>
    /// Each table has its own thresholds: a power of 19 already reaches the second speed used here
    /// while the wall damage is still 0.5. A power of -1 must still find a row rather than fail.
    /// </summary>
    [Theory]
    [InlineData(-1, 130, 0.5f)]
    [InlineData(19, 140, 0.5f)]
    [InlineData(150, 150, 0.25f)]
    [InlineData(200, 160, 0.25f)]
    public void Power_picks_the_last_row_it_reaches(float power, int topSpeed, float wallDamage)
    {
        Assert.Equal(topSpeed, Career.Items.Instance.speedEffectSettings.ReadBySpeed(power).maxSpeed);
        Assert.Equal(wallDamage, Career.Items.Instance.staticRamClass.Read(power).dmgPercent);
    }
}
