/*
 * Holds a table of which of the 32 layers meet, filled once by the constructor. Filter unwraps the
 * pieces that the library pairs and hands their colliders to Meet, the full test. CanEverCollide
 * compares owners alone, so two colliders without a body count as equal there.
 */
using Jitter2.Collision;

namespace Darodo.Engine;

/// <summary>Decides which colliders notice each other.</summary>
sealed class CollisionRules : IBroadPhaseFilter
{
    /// <summary>
    /// Bit b of partners[a] is set when the two layers meet. SetLayersMeet writes both directions,
    /// so the order of arguments never matters.
    /// </summary>
    readonly int[] partners = new int[32];

    public CollisionRules()
    {
        Array.Fill(partners, ~0);
        MeetOnly(Layers.PassThrough, Layers.Default, Layers.Road);
        MeetOnly(Layers.Sensors, Layers.Player, Layers.Opponents, Layers.DamageableProps);
    }

    bool LayersMeet(int a, int b) => Layers.Holds(partners[a], b);

    void SetLayersMeet(int a, int b, bool meet)
    {
        partners[a] = meet ? partners[a] | (1 << b) : partners[a] & ~(1 << b);
        partners[b] = meet ? partners[b] | (1 << a) : partners[b] & ~(1 << a);
    }

    public bool Meet(Collider a, Collider b) =>
        a != b && LayersMeet(a.Layer, b.Layer) && (a.Owner == null || a.Owner != b.Owner);

    public bool Filter(IDynamicTreeProxy a, IDynamicTreeProxy b) =>
        Meet(((ConvexPiece)a).Collider, ((ConvexPiece)b).Collider);

    /// <summary>The part of the rules that cannot change while two shapes exist; such pairs are never listed.</summary>
    public static bool CanEverCollide(IDynamicTreeProxy a, IDynamicTreeProxy b) =>
        ((ConvexPiece)a).Collider.Owner != ((ConvexPiece)b).Collider.Owner;

    void MeetOnly(int layer, params ReadOnlySpan<int> others)
    {
        // Covers the layer itself too: sensors do not list themselves, so they ignore each other.
        for (int other = 0; other < partners.Length; other++)
            SetLayersMeet(layer, other, others.Contains(other));
    }
}
