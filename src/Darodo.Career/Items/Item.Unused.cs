/*
 * Wraps the fields of Item in plain accessors that check nothing. DecrementAmount differs: it goes
 * through IncrementAmount and so stops at the int limits.
 */
namespace Darodo.Career;

public partial class Item
{
    public string GetID() => id;

    public void SetID(string value) => id = value;

    public void SetName(string value) => name = value;

    public string GetItemType() => type;

    public void SetType(string value) => type = value;

    public int GetRarity() => rarity;

    public int GetLevel() => level;

    public void SetLevel(int value) => level = value;

    public int GetAmount() => amount;

    public void SetAmount(int value) => amount = value;

    public void DecrementAmount(int by) => IncrementAmount(-by);

    public bool IsPending() => isPending;

    public void SetPending(bool value) => isPending = value;

    public bool IsFeatured() => isFeatured;

    public void SetFeatured(bool value) => isFeatured = value;

    public int GetShirtIndex() => shirtIndex;

    public void SetShirtIndex(int value) => shirtIndex = value;

    public int GetItemEffectCount() => itemEffectsCount;

    /// <summary>
    /// Returns the item's own array with all five slots; just the first GetItemEffectCount of them
    /// are in use.
    /// </summary>
    public ItemEffect[] GetItemEffects() => itemEffects;
}
