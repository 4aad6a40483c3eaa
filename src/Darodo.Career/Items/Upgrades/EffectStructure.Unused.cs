/*
 * Turns stored amounts back into points and tells which parts are stored.
 */
namespace Darodo.Career;

public sealed partial class EffectStructure<TPart, TOwner>
{
    /// <summary>
    /// Uses the rounded quantity, so 100 points at a cost of 3 come back as about 99.99.
    /// </summary>
    public float GetPoints(TPart part) => GetQuantity(part) * GetCost(part);

    public bool ContainsEffect(TPart part) => effectSet.ContainsKey(part);
}
