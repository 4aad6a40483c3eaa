using System.Runtime.CompilerServices;

namespace Darodo.Engine;

/// <summary>The six planes around what a view-projection matrix shows, facing inwards.</summary>
readonly struct Frustum
{
    readonly InlineArray6<Vector4> planes;

    public Frustum(in Matrix4x4 viewProjection)
    {
        var columns = Matrix4x4.Transpose(viewProjection);
        for (int axis = 0; axis < 3; axis++)
        {
            planes[axis * 2] = columns.W + columns.GetRow(axis);
            planes[axis * 2 + 1] = columns.W - columns.GetRow(axis);
        }
    }

    /// <summary>May be true for a box just outside a corner; never false for one inside.</summary>
    public bool Touches(in Bounds bounds)
    {
        if (bounds.IsEmpty)
            return false;
        var (centre, half) = (new Vector4(bounds.Centre, 1), new Vector4(bounds.HalfSize, 0));
        foreach (var plane in planes)
            if (Vector4.Dot(plane, centre) + Vector4.Dot(Vector4.Abs(plane), half) < 0)
                return false;
        return true;
    }
}
