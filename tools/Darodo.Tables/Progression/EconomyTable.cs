using Darodo.Career;
using static Darodo.Tables.Pace;

namespace Darodo.Tables;

/// <summary>
/// Writes "economy2.json". The fourteen races driven in one grade of car earn about thirty purses:
/// most of them buy the next car, the rest pays for crates and fitting. Nothing needed costs credits.
/// </summary>
sealed class EconomyTable : ITableGenerator
{
    const int Leagues = 11;
    const int Never = 1000;

    /// <summary>What a car costs, by grade. The dearest are those that a boss's blueprints may give as a Pro car at about that time.</summary>
    static readonly int[] CarPurses = [0, 20, 22, 23, 23, 22, 21, 30, 22];

    // Below the tutorial's gift, with enough left over for the first upgrades.
    const int FirstCarPrice = 1500;

    // A boss gives the first of three. Soon after the first boss, the credits won so far complete its car.
    const int MissingPieceCredits = 16;

    /// <summary>What fitting a material costs, by rarity. It grows faster than the winnings, or cash would pile up.</summary>
    static readonly double[] FittingPurses = [0.2, 0.3, 0.45, 0.55, 0.6];

    static readonly double[] PlaceShares = [1, 0.7, 0.55, 0.45, 0.35, 0.3];

    /// <summary>What opens with a level, and is told on a card: the crates' new stock is the next rarity of materials.</summary>
    static readonly Dictionary<int, FeatureUnlock> UnlocksByLevel = new(
        Enumerable
            .Range(1, Materials.Rarities - 1)
            .Select(rarity => KeyValuePair.Create(Materials.ClassicLevel(rarity), FeatureUnlock.CratesRefresh))
    )
    {
        [4] = FeatureUnlock.Customize,
        [7] = FeatureUnlock.OnlineCup,
        [10] = FeatureUnlock.AutoPilot,
    };

    static readonly (string Asset, int Cash, int Credits)[] LookPrices =
    [
        ("paint_matte", 400, 0),
        ("paint_glossy", 700, 0),
        ("paint_metallic", 1500, 0),
        ("paint_chameleon", 0, 10),
        ("paint_rims", 250, 0),
        ("paint_windows", 250, 0),
        ("part_rims0", 1200, 0),
        ("part_rims1", 0, 8),
    ];

    public void Generate(TableSet tables) =>
        tables.Add(
            "economy2.json",
            new
            {
                seasons_finish = Rows(Events, index => Finish(EventPurse(index))),
                seasons_actions = Rows(Events, index => Actions(Purse(OpponentLevel(index)))),
                season_currency_rewards = Rows(Events, index => Drops(OpponentLevel(index))),
                level_finish = Rows(Levels, level => Finish(SidePurse(level))),
                level_actions = Rows(Levels, level => Actions(SidePurse(level))),
                level_currency_rewards = Rows(Levels, Drops),
                materials_price = Rows(Materials.Rarities, MaterialPrice),
                collectables_price = Rows(
                    Materials.Rarities,
                    rarity => new
                    {
                        cs = 4000 * (rarity + 1),
                        cp = 15 * (rarity + 1),
                        cpu = MissingPieceCredits,
                        cm = 120 * (rarity + 1),
                    }
                ),
                lottery_price = Rows(10, row => CratePrice(crates: row + 1)),
                boosters_purchase = ((string[])["nitro", "health", "shield", "damage"]).Select(name => new
                {
                    booster = "booster_" + name,
                    soft = 0,
                    prem = 2,
                }),
                car_purchase = CarLadder.All.Select(car => new
                {
                    car = "car_" + car.Name,
                    soft = CarPrice(car),
                    prem = 0,
                }),
                weapon_purchase = Arsenal
                    .All.OrderBy(weapon => weapon.Price)
                    .Select(weapon => new
                    {
                        weapon = "weapon_" + weapon.Name,
                        soft = weapon.Price,
                        prem = 0,
                    }),
                customization = LookPrices.Select(price => new
                {
                    param = price.Asset,
                    soft = price.Cash,
                    prem = price.Credits,
                }),
                skillup_rewards = Rows(TopPlayerLevel + 1, LevelUp),
                rankup_rewards = Rows(Leagues, league => new { cs = 1000 * (league + 1), cp = 5 + 2 * league }),
                carup_rewards = Rows(
                    Levels,
                    level => new
                    {
                        cs = 200 + 50 * level,
                        cp = 0,
                        f = 1,
                    }
                ),
                iap2 = Enum.GetValues<IapPacks>().Select(Pack),
                // The prize card of a cash race, in first-place purses, by difficulty; then the first stage that costs credits.
                economy_settings = new[] { 3, 4, 5, Never }.Select(value => new { value }),
            }
        );

    static double EventPurse(int index)
    {
        double bonus =
            index == Events - 1 ? 4
            : index % ChapterLength == ChapterLength - 1 ? 2
            : 1;
        return bonus * Purse(OpponentLevel(index));
    }

    // Races outside the campaign add a prize card or materials, so their finish pays less.
    static double SidePurse(int level) => 0.6 * Purse(level);

    static Dictionary<string, int> Finish(double purse) => ByPlace(PlaceShares, share => Round(purse * share));

    static object Actions(double purse) =>
        new
        {
            lr = Round(purse * 0.1),
            pd = Round(purse * 0.1),
            k = Round(purse * 0.05),
            dk = Round(purse * 0.08),
            tk = Round(purse * 0.12),
            mk = Round(purse * 0.2),
            d = -Round(purse * 0.02),
        };

    static object Drops(int level) =>
        new
        {
            s1 = Round(Purse(level) * 1.2),
            s2 = Round(Purse(level) * 1.6),
            p1 = 3,
            x1 = 50 + 5 * level,
        };

    // A crate has one price throughout, so the fitting takes a growing share of what a stage costs.
    static object MaterialPrice(int rarity)
    {
        double purse = Purse((2 * rarity + 1) * Materials.LevelsPerRarity / 2);
        return new
        {
            cs = Round(purse * 0.6),
            cp = 2 + rarity,
            cpi = 2 + rarity,
            cssu = Round(purse * FittingPurses[rarity]),
            cpsu = 0,
            cm = 20 * (rarity + 1),
            ss = Round(purse * 0.1),
        };
    }

    static object CratePrice(int crates)
    {
        // A tenth off for each five: the crates screen shows the discount unrounded.
        double charged = crates * (1 - crates / 5 * 0.1);
        return new { cs = (int)Math.Round(350 * charged), cp = (int)Math.Round(6 * charged) };
    }

    // The price is earned while driving the grade below.
    static int CarPrice(CarModel car)
    {
        int start = CarLadder.StartLevel(car);
        return start == 0
            ? FirstCarPrice
            : Round(CarPurses[CarLadder.GradeAt(start)] * Purse(start - CarLadder.StartLevel(1) / 2));
    }

    static object LevelUp(int level) =>
        new
        {
            cs = Round(Purse(OpponentLevel(EventAtPlayerLevel(level))) * 0.6),
            cp = level % 5 == 0 ? 10 : 4,
            f = 5,
            a = UnlocksByLevel.TryGetValue(level, out var feature)
                ? EnumHandler.GetFeatureUnlockTypeNameById(feature)
                : "0",
        };

    // Six sizes of credits, six of cash, then five bundles of both. A larger pack gives more for the dollar.
    static object Pack(IapPacks pack)
    {
        var (shelf, size) = Math.DivRem((int)pack, 6);
        int usd = new[] { 1, 5, 10, 20, 50, 100 }[size];
        double worth = usd * (1 + 0.1 * size);
        return new
        {
            pid = pack.ToString(),
            is_active = 1,
            salepercent = 10 * size,
            mostpopular = size == 2 ? 1 : 0,
            soft = shelf == 0 ? 0 : (int)Math.Round(3000 * worth),
            prem = shelf == 1 ? 0 : Round(20 * worth),
            subprem = shelf == 2 ? 2 * (size + 1) : 0,
            usd,
        };
    }
}
