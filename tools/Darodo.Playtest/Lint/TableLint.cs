/*
 * Runs the checks of this class over the game's tables and collects what is wrong as sentences.
 * Problems empties the list, calls the checks one after another, and each adds its findings
 * through Require, RequireText or directly. A failed requirement does not stop the run, so one
 * pass can report many problems. The checks in this part cover table lengths, the default profile
 * and the texts, and the car, part and booster lists here also set what the other checks loop
 * over.
 */
namespace Darodo.Playtest;

/// <summary>Loads the tables through the game's own readers, and reports missing rows and names that lead nowhere.</summary>
public sealed partial class TableLint : ILintCheck
{
    const int OpponentLevels = 100;

    static readonly CarIDs[] Cars = [.. Enum.GetValues<CarIDs>().Where(car => car != CarIDs.None)];
    static readonly CarParts[] Parts = [.. Enum.GetValues<CarParts>().Where(part => part != CarParts.None)];
    static readonly BoosterType[] Boosters =
    [
        BoosterType.Nitro,
        BoosterType.Health,
        BoosterType.Shield,
        BoosterType.Damage,
    ];

    /// <summary>
    /// The detail texts follow the number of detail labels in the weapon view: three labels would
    /// ask for _bp0, _bp1 and _bp2.
    /// </summary>
    static readonly string[] WeaponTexts =
    [
        "_name",
        "_desc",
        .. Enumerable.Range(0, new WeaponInfoView().l_details.Length).Select(i => $"_bp{i}"),
    ];

    readonly List<string> problems = [];

    static Items Items => Items.Instance;
    static Economy Economy => Economy.Instance;
    /// <summary>
    /// Fetched anew at each use, like the two properties above, so a replaced instance is picked up
    /// without rebuilding this object.
    /// </summary>
    static List<SeasonController.RaceEvent> Events => SeasonController.Instance.events;

    public IEnumerable<string> Problems(Playtester game) => Problems();

    /// <summary>Checks the tables in the current data folder.</summary>
    public List<string> Problems()
    {
        problems.Clear();
        CheckCatalogue();
        CheckCollections();
        CheckCars();
        CheckWeapons();
        CheckChipTables();
        CheckRowCounts();
        CheckCampaign();
        CheckDrivers();
        CheckGuns();
        CheckPhysics();
        CheckStory();
        CheckFallbackAnswer();
        CheckFreshProfile();
        CheckTexts();
        // Hands out the field itself, not a copy. A caller that wants to keep the result must copy
        // it before the next run clears it.
        return problems;
    }

    /// <summary>
    /// The message is built before the call, even when the condition holds, so the expressions
    /// inside it must also work for good rows.
    /// </summary>
    void Require(bool holds, string problem)
    {
        if (!holds)
            problems.Add(problem);
    }

    void RequireText(TextSection section, string id) => Require(section.Find(id) != null, $"No text \"{id}\"");

    void CheckRowCounts()
    {
        // Sets a minimum, so extra rows pass.
        void Rows(string table, Array rows, int needed) =>
            Require(rows.Length >= needed, $"{table} has {rows.Length} rows and needs {needed}");

        // One more than the highest level, so that this level is itself a valid index: a maximum
        // of 50 needs 51 rows.
        int playerLevels = HardcodedBalance._PRODUCTION_MAX_PLAYER_LEVEL + 1;
        Rows("seasons_finish", Economy.seasonFinish, Events.Count);
        Rows("seasons_actions", Economy.seasonActions, Events.Count);
        Rows("season_currency_rewards", Economy.seasonCurrencyRewards, Events.Count);
        Rows("level_finish", Economy.levelFinish, OpponentLevels);
        Rows("level_actions", Economy.levelActions, OpponentLevels);
        Rows("level_currency_rewards", Economy.levelCurrencyRewards, OpponentLevels);
        Rows("skillup_rewards", Economy.skillUpRewards, playerLevels);
        // With a highest top stage of 7 this table needs 8 rows, while car_experience below needs
        // 7.
        Rows("carup_rewards", Economy.carUpRewards, Cars.Max(TopStage) + 1);
        Rows("materials_price", Economy.materialPrices, Items.RarityCount);
        Rows("collectables_price", Economy.collectablesPrices, Items.RarityCount);
        Rows("lottery_price", Economy.lotteryPrices, 10);
        Rows("boosters_purchase", Economy.boostersPurchase, Boosters.Length);
        Rows("iap2", Economy.iap, Enum.GetValues<IapPacks>().Length);
        Rows("player_experience", Experience.Instance.playerExp, playerLevels);
        Rows("car_experience", Experience.Instance.carExp, Cars.Max(TopStage));
        Rows("level_experience", Experience.Instance.levelExp, OpponentLevels);
        Rows("boosters", BoosterController.Instance.boosters, Boosters.Length);
        Rows("event_difficulty", Difficulty.Instance.eventsDifficulty, 1);
        // The need follows from where levels turn negative: a first negative level of 12 would ask
        // for 15 rows.
        Rows("virtual_pts_per_level_2", Items.virtualPtsPerLevel, Items.FirstNegativeLevel + 3);
        Rows("virtual_pts_rarity_modifier", Items.rarityModifiers, Items.RarityCount);
        Rows("effects_number", Items.effectsCountBasedOnRarity, Items.RarityCount);
    }

    void CheckFreshProfile()
    {
        // The revision is read from the raw file, while the two ownership tests below ask the
        // loaded UserSettings.
        var profile = TableFile.Read("defaultPlayerSettings2.json");
        Require(profile["gamerev"].Text != "", "The default profile has no game revision");
        Require(UserSettings.Instance.getCurrentCar() != null, "The profile does not own its selected car");
        Require(
            UserSettings.Instance.GetReferenceWeapon() != null,
            "The profile does not own the rocket launcher, on which all weapon upgrades hang"
        );
    }

    void CheckTexts()
    {
        var texts = Strings.Instance;
        foreach (var material in CatalogueOf(ItemTypes.Material))
        {
            RequireText(texts.Materials, material.name);
            RequireText(texts.Materials_Info, material.name + "_info");
        }
        foreach (string booster in Boosters.Select(EnumHandler.Get_BoosterName_ByID))
        {
            RequireText(texts.Boosts, booster);
            RequireText(texts.Boosts, booster + "_name");
        }
        foreach (var weapon in Items.UpgradableWeapons)
        {
            foreach (string part in WeaponTexts)
                RequireText(texts.Weaponnames, EnumHandler.Get_WeaponName_ByID(weapon) + part);
            // Each upgradable weapon must be in WeaponRoster. One that is not would end the run
            // with an exception here, not with a reported problem.
            RequireText(texts.StringTexts, WeaponRoster.Find(weapon)!.BonusKey);
        }
        foreach (var pack in Enum.GetValues<IapPacks>())
            RequireText(texts.Currencystore, $"{pack}");
        foreach (var mode in Enum.GetValues<RaceType>())
        {
            RequireText(texts.Racemodes, EnumHandler.GetModeIdByType(mode));
            RequireText(texts.Racemodes, EnumHandler.GetModeDescIdByType(mode));
        }
        foreach (var car in Cars)
        foreach (bool form in new[] { false, true })
        {
            // An underscore is taken as the sign of an unresolved text id, so a real name or
            // description must not contain one. Both values of form are tried, to cover the car
            // and its driver.
            Require(!texts.get_carname(car, form).Contains('_'), $"{car} or its driver has no name");
            Require(!texts.get_cardesc(car, form).Contains('_'), $"{car} or its driver has no description");
        }
        Require(
            texts.Eventnames.Count >= Events.Count,
            $"Only {texts.Eventnames.Count} of {Events.Count} events have a name"
        );
    }
}
