namespace Darodo.Content;

/// <summary>One kind of prop, standing on the origin. A model of several pieces breaks into them.</summary>
/// <param name="name">With "cone" or "bar" in it, the prop sounds light when hit.</param>
/// <param name="mass">Kilograms: light, so that a car ploughs through.</param>
sealed class PropModel(string name, float mass, Material material, params Shape[] pieces)
{
    readonly Mesh[] meshes =
    [
        .. pieces.Select(piece =>
            piece.BoxMapped(1).Shaded(v => Maths.Lerp(0.6f, 1, v.Position.Y / 0.3f)).ToMesh(name)
        ),
    ];
    readonly Bounds extent = new Shape(pieces).Extent;

    /// <summary>Set for a barrel that explodes.</summary>
    public ObstacleBehavior.ObstacleType? Charge { get; init; }

    public Node Build()
    {
        var prop = new Node(name) { Layer = Layers.DamageableProps }.With(
            new RigidBody
            {
                Mass = mass,
                Drag = 0.3f,
                AngularDrag = 0.5f,
                SpinLimit = 14,
            },
            BoxAround(extent)
        );
        if (Charge is { } charge)
            return Explosives.Arm(prop, meshes[0], material, charge);
        if (meshes is [var whole])
            return prop.With(new DrawnMesh(whole, material), new BaseInfo(), new HitDetector());
        return prop.With(
            new BaseInfo(),
            new HitDetector
            {
                destroyWhole = true,
                force = 2200,
                destructables = [.. meshes.Select(mesh => AddPiece(prop, mesh))],
            }
        );
    }

    Node AddPiece(Node prop, Mesh mesh)
    {
        var collider = BoxAround(mesh.Bounds);
        collider.Enabled = false;
        return new Node("Piece", prop) { Layer = Layers.SmallProps }.With(
            new DrawnMesh(mesh, material),
            collider
        );
    }

    static CollisionBox BoxAround(Bounds bounds) => new() { Centre = bounds.Centre, Size = bounds.Size };
}
