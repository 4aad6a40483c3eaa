namespace Darodo.Offline;

/// <summary>An item as the server keeps it.</summary>
sealed record Goods(string Name, string Type, int Rarity = 0, int Amount = 1)
{
    public static Goods Of(Item item) => new(item.name, item.type, item.rarity, item.amount);

    public static Goods Material(string name) =>
        new(name, ItemTypes.Material, Items.Instance.GetMaterialRarity(name));

    public static Goods Medals(int amount) => new("currency_medals", ItemTypes.Currency, Amount: amount);

    public static Goods Credits(int amount) => new("currency_premium", ItemTypes.Currency, Amount: amount);

    public static Goods Cash(int amount) => new("currency_soft", ItemTypes.Currency, Amount: amount);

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
