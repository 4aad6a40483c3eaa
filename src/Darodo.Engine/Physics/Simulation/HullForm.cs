using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Darodo.Engine;

/// <summary>The convex hull of some points. Unlike the library's, it may be flat and costs nothing to make.</summary>
sealed class HullForm : RigidBodyShape
{
    readonly JVector[] points;
    readonly JVector centre;

    public HullForm(JVector[] points)
    {
        this.points = points;
        foreach (var point in points)
            centre += point * (1f / points.Length);
    }

    public override void GetCenter(out JVector point) => point = centre;

    public override void SupportMap(in JVector direction, out JVector result)
    {
        result = centre;
        float farthest = float.NegativeInfinity;
        foreach (var point in points)
        {
            float reach = JVector.Dot(point, direction);
            if (reach > farthest)
                (farthest, result) = (reach, point);
        }
    }
}
