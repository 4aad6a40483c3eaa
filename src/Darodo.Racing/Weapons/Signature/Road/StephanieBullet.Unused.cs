namespace Darodo.Racing;

public sealed partial class StephanieBullet
{
    const float WallSearch = 20;

    /// <summary>Midway between the walls to either side; the node's own place where one of them is missing.</summary>
    public static Vector3 GetRoadCenter(Node at) =>
        WallPoint(at.Position, at.Right) is { } right && WallPoint(at.Position, -at.Right) is { } left
            ? (right + left) / 2
            : at.Position;

    static Vector3? WallPoint(Vector3 from, Vector3 way) =>
        Physics.CastRay(from, way, out var hit, WallSearch, 1 << Layers.Default)
        && hit.Node.Tag == Hits.TrackTag
            ? hit.Point
            : null;
}
