/*
 * Keeps a triangle's corners in the mesh's coordinates, which callers pair with Pose.Origin, and
 * answers the library's support queries by comparing the three.
 */
using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Darodo.Engine;

/// <summary>A triangle in the form in which the library compares it with other shapes.</summary>
readonly struct Face(in Triangle triangle) : ISupportMappable
{
    readonly Vector3 a = triangle.A,
        b = triangle.A + triangle.ToB,
        c = triangle.A + triangle.ToC;

    public void GetCenter(out JVector point) => point = (a + b + c) / 3;

    public void SupportMap(in JVector direction, out JVector result)
    {
        var (reachA, reachB, reachC) = (
            Vector3.Dot(a, direction),
            Vector3.Dot(b, direction),
            Vector3.Dot(c, direction)
        );
        // On a tie the earlier corner wins, so equal reaches give the same answer each time.
        result =
            reachA >= reachB && reachA >= reachC ? a
            : reachB >= reachC ? b
            : c;
    }
}
