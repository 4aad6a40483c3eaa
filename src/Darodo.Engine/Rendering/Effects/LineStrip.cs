using System.Runtime.InteropServices;

namespace Darodo.Engine;

/// <summary>A ribbon through points that are given: beams, lightning, tracers.</summary>
public sealed class LineStrip : Ribbon
{
    public List<Vector3> Points { get; set; } = [default, default];

    /// <summary>Whether the points are in the world, rather than in the node's space.</summary>
    public bool InWorldSpace { get; set; } = true;

    /// <summary>Setting it drops points from the end, or adds points at the origin.</summary>
    public int Count
    {
        get => Points.Count;
        set
        {
            int before = Points.Count;
            CollectionsMarshal.SetCount(Points, value);
            CollectionsMarshal.AsSpan(Points)[Math.Min(before, value)..].Clear();
        }
    }

    private protected override void Trace(List<Vector3> points, in Matrix4x4 localToWorld)
    {
        foreach (var point in Points)
            points.Add(InWorldSpace ? point : Vector3.Transform(point, localToWorld));
    }
}
