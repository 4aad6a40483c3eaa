/*
 * Models an item together with its effects and its JSON form. Effects sit in a fixed array whose
 * first itemEffectsCount slots are in use, filled either by AddItemEffect or by
 * GenerateItemEffects. InitFromJSONObject lays JSON over the current values, so what a missing
 * field means depends on how the item was constructed. ToJSONObject writes fields according to the
 * type, and chips get the fullest record.
 */
namespace Darodo.Career;

/// <summary>Anything the player can be given, hold or see on a reward card.</summary>
public partial class Item
{
    /// <summary>
    /// Must equal the number of slots created in itemEffects, or AddItemEffect would check against
    /// the wrong limit.
    /// </summary>
    public const int _maxArraySize = 5;

    public string id;
    public int level;
    /// <summary>
    /// Filled with objects from the start because GenerateItemEffects writes into them without
    /// creating any.
    /// </summary>
    public ItemEffect[] itemEffects = [new(), new(), new(), new(), new()];
    public int itemEffectsCount;
    public string name = "none";

    /// <summary>One of the <see cref="ItemTypes"/>.</summary>
    public string type = "none";
    public int rarity;
    public int amount = 1;
    public bool isPending;
    public bool isFeatured;

    /// <summary>The back that a closed card of this item shows.</summary>
    public int shirtIndex;

    public Item() => id = Utils.GenerateItemUUID();

    public Item(Json json)
    {
        // Remains as the id when the JSON brings none, unlike Read, which leaves a fresh one.
        id = "$$$err";
        InitFromJSONObject(json);
    }

    public string GetName() => name;

    public void SetRarity(int value) => rarity = value;

    /// <summary>
    /// Added as long and held to the int range, so a full stack stays at 2,147,483,647. The amount
    /// may fall below zero.
    /// </summary>
    public void IncrementAmount(int by) => amount = int.CreateSaturating((long)amount + by);

    /// <summary>
    /// A view onto the array, not a copy, so later changes to the slots show through it.
    /// </summary>
    public ArraySegment<ItemEffect> UsedEffects => new(itemEffects, 0, itemEffectsCount);

    /// <summary>The copy shares its effect slots with this item.</summary>
    public Item clone() => (Item)MemberwiseClone();

    /// <summary>
    /// A sixth effect is logged and dropped; the item stays as it was.
    /// </summary>
    public void AddItemEffect(ItemEffect effect)
    {
        if (itemEffectsCount == _maxArraySize)
            TqDebug.LogError("Overflow: There is no more room for another effect. Increase max size.");
        else
            itemEffects[itemEffectsCount++] = effect;
    }

    /// <summary>
    /// Looks through all five slots, ignoring case, and gives 0 when no slot has the name.
    /// </summary>
    public float GetEffectVrtPoints(string effectName) =>
        (float)(
            Array
                .Find(itemEffects, effect => effect.name.Equals(effectName, StringComparison.OrdinalIgnoreCase))
                ?.pts
            ?? 0
        );

    /// <summary>Each effect takes a random part of the points still left, and the last takes the rest.</summary>
    public void GenerateItemEffects(int number, double pts, ReferenceItem entry)
    {
        // The smallest of the request, the effects the entry offers and five wins; a negative
        // request becomes 0.
        itemEffectsCount = Math.Clamp(Math.Min(number, entry.referenceItemEffectsCount), 0, _maxArraySize);
        for (int i = 0; i < itemEffectsCount; i++)
        {
            // Drawn for the last effect too, where it goes unused; skipping it would shift the
            // random numbers that follow.
            float fraction = Utils.RandFloat();
            // With 100 points, three effects and fractions 0.4 and 0.5, the shares are 40, 30 and
            // 30. Giving the last one the rest keeps the total exact.
            double share = i == itemEffectsCount - 1 ? pts : pts * fraction;
            itemEffects[i].name = entry.referenceItemEffects[i].name;
            itemEffects[i].pts = share;
            pts -= share;
        }
    }

    /// <summary>
    /// Name and type are always taken from the JSON, while the numbers and the id keep their
    /// current value when absent.
    /// </summary>
    public void InitFromJSONObject(Json json)
    {
        id = json["id"].TextOrNull ?? id;
        name = json["name"].Text;
        type = json["type"].Text;
        rarity = json["rarity"].IntOr(rarity);
        level = json["level"].IntOr(level);
        amount = json["amount"].IntOr(amount);
        shirtIndex = json["shirt"].IntOr(shirtIndex);
        if (json.Has("pending"))
            isPending = json["pending"].Bool;
        // Effects are appended after those already present, so a second call on the same item adds
        // to them.
        foreach (var effect in json["e"])
            AddItemEffect(new() { name = effect["name"].Text, pts = effect["pts"].Double });
    }

    /// <summary>Reads an item that has a fresh id unless the JSON brings its own.</summary>
    public static Item Read(Json json)
    {
        var item = new Item();
        item.InitFromJSONObject(json);
        return item;
    }

    public static List<Item> ReadAll(Json array) => [.. array.Select(Read)];

    public Json ToJSONObject()
    {
        var json = new Json { ["name"] = name, ["type"] = type };
        // The lower-case form is for the comparisons alone; the type is written as it stands.
        string kind = type.ToLowerInvariant();
        if (kind is ItemTypes.Currency or ItemTypes.Material)
            json["amount"] = amount;
        if (kind is ItemTypes.Piece or ItemTypes.Material or ItemTypes.Upgrade)
            json["rarity"] = rarity;
        // Other items carry no id in the JSON, so Read gives them a new one each time.
        if (kind != ItemTypes.Upgrade)
            return json;

        json["level"] = level;
        json["id"] = id;
        if (itemEffectsCount > 0)
            json["e"] = Json.Array(
                UsedEffects,
                effect => new Json { ["name"] = effect.name, ["pts"] = effect.pts }
            );
        return json;
    }
}
