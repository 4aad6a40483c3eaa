namespace Darodo.Career;

/// <summary>A catalogue entry as a drop pool holds it.</summary>
public sealed partial class ReferenceItem
{
    public const int _maxArraySize = Item._maxArraySize;

    public int parentItemId = -1;
    public string name = "none";
    public string type = "none";
    public int subType;
    public int rarity;
    public readonly ReferenceItemEffect[] referenceItemEffects = [new(), new(), new(), new(), new()];
    public int referenceItemEffectsCount;

    /// <summary>A chip has room for five effects; further ones are left out.</summary>
    public void RegisterReferenceItemEffect(string effectName, double cost)
    {
        if (referenceItemEffectsCount < _maxArraySize)
            referenceItemEffects[referenceItemEffectsCount++] = new() { name = effectName, cost = cost };
    }

    public Item ToItem() =>
        new()
        {
            name = name,
            type = type.ToLowerInvariant(),
            rarity = rarity,
        };
}
