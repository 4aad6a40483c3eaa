namespace Darodo.Game;

public sealed partial class StephanieBullet
{
    /// <summary>Midway between the walls to either side; the node's own place where one of them is missing.</summary>
    public static Vector3 GetRoadCenter(Node at) =>
        WallPoint(at.Position, at.Right) is { } right && WallPoint(at.Position, -at.Right) is { } left
            ? (right + left) / 2
            : at.Position;
}
