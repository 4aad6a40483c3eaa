namespace Darodo.Career;

/// <summary>The real amount of each part of a car or weapon, with the virtual points that a unit of it costs.</summary>
public sealed partial class EffectStructure<TPart, TOwner>(TOwner owner)
    where TPart : struct, Enum
{
    readonly record struct QuanCost(float quantity, float cost);

    readonly Dictionary<TPart, QuanCost> effectSet = [];

    public TOwner OwnerType { get; set; } = owner;

    /// <summary>The first cost stored for a part stays.</summary>
    public void AddEffect(TPart part, float points, float cost)
    {
        float added = cost == 0 ? 0 : points / cost;
        effectSet[part] = effectSet.TryGetValue(part, out var held)
            ? held with
            {
                quantity = held.quantity + added,
            }
            : new(added, cost);
    }

    public void SetEffect(TPart part, float points, float cost) =>
        effectSet[part] = new(cost > 0 ? points / cost : 0, cost);

    /// <summary>To the hundredth. Screens show whole numbers, rounded down, and a division can give 359.99997 for 360.</summary>
    public float GetQuantity(TPart part) => MathF.Round(effectSet.GetValueOrDefault(part).quantity, 2);

    public float GetCost(TPart part) => effectSet.GetValueOrDefault(part).cost;
}
