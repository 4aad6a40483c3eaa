/*
 * Answers a purchase request with new balances and delivered goods, or with a code that says why
 * nothing was sold. Make has Price turn each entry into a Deal, compares their summed price with
 * the balance, and only then runs the deals' Deliver functions. Price picks a rule by category and
 * takes amounts from the game's own tables, not from the request. A Refusal thrown while pricing
 * ends the request before Deliver has run for any entry, so a new rule should hand out its goods
 * in Deliver and not while it prices.
 */
using static Darodo.Career.EnumHandler;

namespace Darodo.Offline;

/// <summary>Prices the game's purchases from its own tables, and carries them out whole or not at all.</summary>
static class Purchases
{
    /// <summary>
    /// Upper bound for the number in extra0, both for a material's count and for the unlock cost's
    /// argument.
    /// </summary>
    const int MostOfAKind = 999;
    const int NoLongerOnSale = 0;

    static Economy Prices => Economy.Instance;

    public static Json Make(Player player, Json body)
    {
        var entries = body["requests"];
        // An empty list would leave no first deal to read the balance from. The category must be
        // "booster" on each entry of a longer list; an empty category passes only when alone.
        if (
            entries.Count == 0
            || (entries.Count > 1 && entries.Any(entry => entry["category"].Text != "booster"))
        )
            throw new Refusal("A purchase is one deal, or several boosters.");
        // OfType drops the nulls that Price gives for slots no longer on sale, so a shorter list
        // than the request means that something was missing.
        List<Deal> deals = [.. entries.Select(entry => Price(player, entry)).OfType<Deal>()];
        if (deals.Count < entries.Count)
            return new() { ["response_code"] = NoLongerOnSale };

        var answer = Accounts.Balances();
        // One balance serves the whole request, as several deals can only be boosters, which share
        // the default balance.
        string balance = deals[0].Balance;
        long left = answer[balance].Long - deals.Sum(deal => deal.Price);
        // The shortfall itself is the code: a balance of 300 against a price of 500 answers -200.
        if (left < 0)
            return new() { ["response_code"] = left };

        answer[balance] = left;
        answer["response_code"] = CloudCustomRequests.PurchaseDone;
        // Deliver runs here, after the balance check. Deals without one, such as fuel, add no
        // items to the transaction.
        var items = Json.Array(deals.SelectMany(deal => deal.Deliver?.Invoke() ?? []), goods => goods.ToJson());
        answer["transactions"] = Json.Array(new Json { ["i"] = 0, ["items"] = items });
        return answer;
    }

    /// <summary>None for a market's slot that is sold or has been restocked.</summary>
    static Deal? Price(Player player, Json entry)
    {
        string name = entry["name"].Text;
        return entry["category"].Text switch
        {
            "install" => Install(entry),
            "importm" => Import(name, Refusal.Number(entry, "extra0", 1, MostOfAKind)),
            "levelup" => LevelUp(name),
            "car" => new(Prices.GetCarPrice(CarIn(entry, "name")).prem),
            "unlockc" => new(Prices.GetUnlockCost(Refusal.Number(entry, "extra0", 0, MostOfAKind)).prem),
            "fuel" => new((int)GlobalClass.Instance.globals.fuelRefillCost),
            "tickets" => new(GlobalClass.Instance.globals.ticketRefillCost.RowAt(entry["extra1"].Int)),
            "customization" => Paint(name),
            "ocstore" => Markets.CupStoreDeal(player, entry),
            "jkstore" => Markets.JunkyardDeal(player, entry),
            "lottery" => Crates.Deal(player, entry),
            "" when name.StartsWith("weapon_") => new(Prices.GetWeaponPrice(WeaponIn(name)).prem),
            "" or "booster" => Booster(name),
            _ => throw NotSold(entry["category"].Text),
        };
    }

    static Deal Install(Json entry)
    {
        string name = entry["name"].Text;
        int stage = Refusal.Number(entry, "upgrade_level", 0, HardcodedBalance._PRODUCTION_MAX_WEAPON_STAGE);
        var part = Get_CarPart_ByNamePart(name);
        // A name that is no car part is taken for a weapon, and WeaponIn refuses it if it is not
        // that either. Only a car part needs the car in extra0.
        var materials =
            part == CarParts.None
                ? Items.Instance.GetWeaponStageData(WeaponIn(name), stage)
                : Items.Instance.GetCarPartStageData(part, CarIn(entry, "extra0"), stage);
        return new(Prices.GetStageUpCost(materials, stage).prem);
    }

    static Deal Import(string material, int count) =>
        Markets.IsMaterial(material)
            ? new(
                Prices.GetImportCost(material, count).prem,
                () => Enumerable.Repeat(Goods.Material(material), count)
            )
            : throw NotSold(material);

    /// <summary>
    /// The price is the experience still missing, paid from the experience balance: 400 of 1000
    /// costs 600. A car already past its maximum costs 0 rather than a negative price.
    /// </summary>
    static Deal LevelUp(string carName) =>
        UserSettings.Instance.GetCarInfoByID(Get_CarID_ByNamePart(carName)) is { } car
            ? new(Math.Max(car.MaxExp - car.Exp, 0), Balance: Deal.Experience)
            : throw NotSold(carName);

    static Deal Paint(string assetName)
    {
        var asset = Get_CustomizationAssetType_ByNamePart(assetName) switch
        {
            CustomizationAssetType.None => throw NotSold(assetName),
            CustomizationAssetType.PaintWindows => CustomizationAssetType.PaintRims, // as the screen prices it
            var other => other,
        };
        return new(Customization.Instance.GetCustomizationAssetCost(asset, softCost: false));
    }

    /// <summary>
    /// The name must equal the one that the found booster maps back to, so a name that merely
    /// contains a booster's is refused.
    /// </summary>
    static Deal Booster(string name) =>
        Get_BoosterType_ByNamePart(name) is not BoosterType.None and var booster
        && name == Get_BoosterName_ByID(booster)
            ? new(
                Prices.GetBoosterPrice(booster, premium: true),
                () => [Goods.Of(ItemGenerator.HelperGenerateBoosterItem(name))]
            )
            : throw NotSold(name);

    /// <summary>
    /// Bounds the number to existing cars before the cast, since a cast to an enum checks nothing
    /// itself.
    /// </summary>
    static CarIDs CarIn(Json entry, string key) =>
        (CarIDs)Refusal.Number(entry, key, 0, EnumHandler.CarCount - 1);

    static WeaponType WeaponIn(string name) =>
        Get_WeaponType_ByNamePart(name) is not WeaponType.None and var weapon ? weapon : throw NotSold(name);

    static Refusal NotSold(string what) => new($"\"{what}\" is not for sale.");
}
