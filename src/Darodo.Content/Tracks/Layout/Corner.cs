namespace Darodo.Content;

/// <summary>Where two straights would meet on the map, and the bend that rounds it off. All in metres.</summary>
public readonly record struct Corner(float X, float Z, float Radius, float Height = 0, float Width = 20)
{
    public Vector3 Point => new(X, 0, Z);
}
