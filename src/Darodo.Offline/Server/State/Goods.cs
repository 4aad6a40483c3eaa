/*
 * Holds an item as an immutable value, with factories that set type and rarity, and converts it to
 * the game's Item and from there to JSON.
 */
namespace Darodo.Offline;

/// <summary>An item as the server keeps it.</summary>
sealed record Goods(string Name, string Type, int Rarity = 0, int Amount = 1)
{
    public static Goods Of(Item item) => new(item.name, item.type, item.rarity, item.amount);

    /// <summary>
    /// The amount stays 1; Purchases.Import expresses a count by repeating the record.
    /// </summary>
    public static Goods Material(string name) =>
        new(name, ItemTypes.Material, Items.Instance.GetMaterialRarity(name));

    public static Goods Medals(int amount) => new(Currencies.Medals, ItemTypes.Currency, Amount: amount);

    public static Goods Credits(int amount) => new(Currencies.Credits, ItemTypes.Currency, Amount: amount);

    public static Goods Cash(int amount) => new(Currencies.Cash, ItemTypes.Currency, Amount: amount);

    public Item ToItem() =>
        new()
        {
            name = Name,
            type = Type,
            rarity = Rarity,
            amount = Amount,
        };

    public Json ToJson() => ToItem().ToJSONObject();
}
