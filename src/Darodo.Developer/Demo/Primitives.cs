namespace Darodo.Developer;

/// <summary>Gives a node the plain look of a unit cube or ball.</summary>
public static class Primitives
{
    static readonly Mesh CubeMesh = Shapes.Box(1, 1, 1).ToMesh("Cube");
    static readonly Mesh BallMesh = Shapes.Sphere(0.5f, 16).ToMesh("Ball");
    static readonly Material Plain = new(Shader.Lit);

    public static Node Cube(Node node, Material? material = null) =>
        node.With(new DrawnMesh(CubeMesh, material ?? Plain));

    public static Node Ball(Node node, Material? material = null) =>
        node.With(new DrawnMesh(BallMesh, material ?? Plain));
}
