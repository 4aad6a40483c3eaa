/*
 * Reads and writes a catalogue entry's fields directly.
 */
namespace Darodo.Career;

public sealed partial class ReferenceItem
{
    public string GetName() => name;

    public void SetName(string value) => name = value;

    public string GetItemType() => type;

    public void SetType(string value) => type = value;

    public int GetSubType() => subType;

    public void SetSubType(int value) => subType = value;

    public int GetRarity() => rarity;

    public void SetRarity(int value) => rarity = value;

    public int GetParentItemId() => parentItemId;

    public void SetParentItemId(int value) => parentItemId = value;

    /// <summary>
    /// Hands out the entry's own array of five, not a copy. Only the first
    /// referenceItemEffectsCount elements are registered; the rest keep their defaults.
    /// </summary>
    public ReferenceItemEffect[] GetReferenceItemEffects() => referenceItemEffects;

    public int GetReferenceItemEffectsCount() => referenceItemEffectsCount;
}
