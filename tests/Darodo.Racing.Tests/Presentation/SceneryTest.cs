namespace Darodo.Racing.Tests.Presentation;

/// <summary>A scene with a main camera at the origin, looking along +z.</summary>
public abstract class SceneryTest : GameTest
{
    protected SceneryTest() => Eye = new Node("Eye") { Tag = Camera.MainTag }.With(new Camera());

    protected Node Eye { get; }

    protected static Node Block(float z, Node? parent = null) =>
        new Node("Block", parent) { Position = new(0, 0, z) }.With(
            new DrawnMesh(Shapes.Box(1, 1, 1).ToMesh(), new Material(Shader.Unlit))
        );

    protected static bool IsDrawn(Node node) => node.Require<Renderer>().Enabled;

    /// <summary>Waits long enough for the rarest of checks.</summary>
    protected void MoveEye(float z)
    {
        Eye.Position = new(0, 0, z);
        RunFrames(31);
    }
}
