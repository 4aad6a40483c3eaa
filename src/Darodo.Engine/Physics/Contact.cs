using System.Runtime.CompilerServices;

namespace Darodo.Engine;

/// <summary>Two solid colliders touching, as seen from <see cref="Own"/>.</summary>
public struct Contact(Collider own, Collider other)
{
    const int MaxPoints = 4;

    Points points;
    float hardestImpulse;

    public Collider Own { get; } = own;
    public Collider Other { get; } = other;

    /// <summary>The other side's velocity minus our own, from before the collision was resolved.</summary>
    public Vector3 RelativeVelocity { readonly get; internal set; }

    public int PointCount { readonly get; private set; }

    public RigidBody? OtherBody { get; } = other.Owner;

    /// <summary>The node that was hit: the other collider's body, or the collider itself without one.</summary>
    public readonly Node OtherNode => OtherBody?.Node ?? Other.Node;

    /// <summary>The point that took the hardest blow.</summary>
    public readonly Vector3 Point => points[0].Position;

    /// <summary>The direction in which <see cref="Own"/> is pushed at <see cref="Point"/>.</summary>
    public readonly Vector3 Normal => points[0].Normal;

    public readonly ContactPoint this[int index] => points[index];

    internal void Add(ContactPoint point, float impulse)
    {
        if (PointCount == 0 || impulse > hardestImpulse)
        {
            hardestImpulse = impulse;
            (points[0], point) = (point, points[0]);
        }
        if (PointCount == 0)
            PointCount = 1;
        else if (PointCount < MaxPoints)
            points[PointCount++] = point;
    }

    internal readonly Contact FromOtherSide()
    {
        var mirrored = new Contact(Other, Own) { RelativeVelocity = -RelativeVelocity };
        for (int i = 0; i < PointCount; i++)
            mirrored.Add(points[i] with { Normal = -points[i].Normal }, 0);
        return mirrored;
    }

    [InlineArray(MaxPoints)]
    struct Points
    {
        ContactPoint first;
    }
}
