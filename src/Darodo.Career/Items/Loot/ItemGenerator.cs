/*
 * Turns names, levels and rarities into Item objects for the crates and other sources of loot. The
 * HelperGenerate methods fill in a bare item for one type each, and the Generate methods that take
 * a pool add what depends on it: currency amounts, or a chip's points and effects. A chip request
 * runs from car part or weapon to an upgrade name, then to that name's entry in a pool, and comes
 * back null if the entry is missing. HelperGenerateItem instead picks the type from the prefix of
 * the name.
 */
namespace Darodo.Career;

/// <summary>Builds items of a given kind, and draws random ones from a pool.</summary>
public static partial class ItemGenerator
{
    /// <summary>
    /// Level-up and unlock items share this shirtIndex, so a change here alters both.
    /// </summary>
    public const int LevelUpCardBack = 2;
    const int CharacterCardBack = 3;

    /// <summary>
    /// The pool sets the amount for cash, credits and XP; a currency with another name gets an
    /// amount of 1.
    /// </summary>
    public static Item GenerateCurrencyItem(DataLocal data, string currencyName) =>
        HelperGenerateCurrencyItem(currencyName, CurrencyAmount(data, currencyName));

    /// <summary>None when the pool has no chip of that name.</summary>
    public static Item? GenerateUpgradeItem(DataLocal data, string upgrade_name, int level, int rarity)
    {
        // The name must match exactly. The entry found is needed again below, as the effects are
        // generated from it.
        var entry = data.GetAvailableReferenceUpgradeItems().Find(chip => chip.name == upgrade_name);
        if (entry == null)
            return null;

        // Speed and nitro chips have their own point formulas; every other name, weapon chips
        // included, takes the general one.
        double points = upgrade_name switch
        {
            "upgrade_speed" => data.GetVirtualPointsForSpeedUpgrade(level, rarity),
            "upgrade_nitro" => data.GetVirtualPointsForNitroUpgrade(level, rarity),
            _ => data.GetVirtualPointsForUpgrade(level, rarity),
        };
        var item = new Item
        {
            type = ItemTypes.Upgrade,
            name = upgrade_name,
            level = level,
            rarity = rarity,
        };
        // Rarity sets how many effects are asked for, while points, which come from level and
        // rarity, are passed as the budget for them.
        item.GenerateItemEffects(data.GetEffectsCountBasedOnRarity(rarity), points, entry);
        return item;
    }

    /// <summary>A chip from the shared pool, which holds those of every part and weapon.</summary>
    public static Item? GenerateChip(string upgradeName, int level, int rarity = 0) =>
        GenerateUpgradeItem(DataLocal.InstanceForManualUpgradesGeneration, upgradeName, level, rarity);

    /// <summary>
    /// Goes through the name overload, so the result is null when the shared pool has no chip under
    /// the part's upgrade name.
    /// </summary>
    public static Item? GenerateChip(CarParts part, int level, int rarity = 0) =>
        GenerateChip(EnumHandler.GetUpgradeNameByCarpart(part), level, rarity);

    /// <summary>None for a type of weapon that has no chip.</summary>
    public static Item? GenerateChip(WeaponType weapon, int level, int rarity = 0) =>
        GenerateChip(EnumHandler.Get_WeaponUpgrade_ByID(weapon), level, rarity);

    /// <summary>The rarity is left at 0.</summary>
    public static Item GenerateMaterialItem(DataLocal data, string materialItemId) =>
        HelperGenerateMaterialItem(materialItemId, 1);

    public static Item GenerateCollectableItem(DataLocal data, string collectableName) =>
        HelperGenerateCollectableItem(collectableName);

    /// <summary>
    /// Sets no rarity, so code that compares rarities can't rely on this item for it.
    /// </summary>
    public static Item HelperGenerateMaterialItem(string name, int amountIn) =>
        new()
        {
            type = ItemTypes.Material,
            name = name,
            amount = amountIn,
        };

    public static Item HelperGenerateCurrencyItem(string name, int amountIn) =>
        new()
        {
            type = ItemTypes.Currency,
            name = name,
            amount = amountIn,
        };

    public static Item HelperGenerateCollectableItem(string name) =>
        new() { type = ItemTypes.Piece, name = name };

    /// <summary>
    /// Boosters are given a rarity of 1 here, unlike the other helpers, which leave it unset.
    /// </summary>
    public static Item HelperGenerateBoosterItem(string name) =>
        new()
        {
            type = ItemTypes.Booster,
            name = name,
            rarity = 1,
        };

    public static Item HelperGenerateLevelupItem(string name, int levelIn) =>
        new()
        {
            type = ItemTypes.LevelUp,
            name = name,
            level = levelIn,
            shirtIndex = LevelUpCardBack,
        };

    /// <summary>
    /// Carries no level; only the type tells it from a level-up item, as the card back is the same.
    /// </summary>
    public static Item HelperGenerateUnlockItem(string name) =>
        new()
        {
            type = ItemTypes.Unlock,
            name = name,
            shirtIndex = LevelUpCardBack,
        };

    /// <summary>
    /// The boss index travels as text in the name, so boss 3 gives the name "3", and a reader has
    /// to parse it back.
    /// </summary>
    public static Item HelperGenerateCharacterItem(int bossIndexIn) =>
        new()
        {
            type = ItemTypes.Character,
            name = bossIndexIn.ToString(),
            shirtIndex = CharacterCardBack,
        };

    /// <summary>The item that a reward name stands for; none for a name that is no reward.</summary>
    public static Item? HelperGenerateItem(string itemName) =>
        itemName.Split('_') switch
        {
            ["m", _, ..] => HelperGenerateMaterialItem(itemName, 1),
            ["c", _, ..] => HelperGenerateCollectableItem(itemName),
            ["currency", _, ..] => HelperGenerateCurrencyItem(itemName, 1),
            ["booster", _, ..] => HelperGenerateBoosterItem(itemName),
            _ => null,
        };

    /// <summary>
    /// Pool amounts exist for three currencies only. The fallback of 1 keeps a currency item from
    /// being empty.
    /// </summary>
    static int CurrencyAmount(DataLocal data, string currencyName) =>
        currencyName switch
        {
            Currencies.Cash => data.GetSoftCurrencyRewardAmount(),
            Currencies.Credits => data.GetPremCurrencyRewardAmount(),
            Currencies.Xp => data.GetXPCurrencyRewardAmount(),
            _ => 1,
        };
}
