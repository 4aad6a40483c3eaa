namespace Darodo.Engine.Tests;

/// <summary>A camera at the origin that looks along z, and flat cards to put before it.</summary>
public abstract class Stage : EngineTest
{
    /// <summary>A square of side 1 that faces the camera.</summary>
    protected static readonly Mesh Square = new()
    {
        Positions = [new(-0.5f, -0.5f, 0), new(-0.5f, 0.5f, 0), new(0.5f, 0.5f, 0), new(0.5f, -0.5f, 0)],
        Normals = [Direction.Back, Direction.Back, Direction.Back, Direction.Back],
        Uvs = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
        Indices = [0, 1, 2, 0, 2, 3],
    };

    protected Stage() => Eye = new Node("Eye").Add(new Camera { FieldOfView = 90 });

    protected Camera Eye { get; }

    protected static Material Flat(Color color, Shader? shader = null) =>
        new(shader ?? Shader.Unlit) { Color = color };

    protected static DrawnMesh Card(Vector3 position, Material material, float size = 1, Node? parent = null) =>
        new Node("Card", parent) { LocalPosition = position, LocalScale = new(size) }.Add(
            new DrawnMesh(Square, material)
        );

    protected static Texture Picture(bool polished = false) => Snapshot.OfWorld(192, 108, polished);

    protected static void AssertColor(Color expected, Color actual) =>
        Assert.True((expected - actual).ToVector().Length() < 0.04f, $"Expected {expected}, saw {actual}.");

    /// <summary>The colour drawn where the camera says that a place in the world is seen.</summary>
    protected Color SeenAt(Vector3 world, bool polished = false)
    {
        var point = Eye.WorldToScreen(world) / 10;
        return Picture(polished).GetPixel((int)point.X, (int)point.Y);
    }
}
