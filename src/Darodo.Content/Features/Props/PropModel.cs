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

    Mesh Shadow =>
        field ??= Shapes
            .Floor(extent.Size.X * 1.3f + 0.7f, extent.Size.Z * 1.3f + 0.7f)
            .Moved(extent.Centre with { Y = 0.04f })
            .ToMesh("Shadow");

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
        if (meshes.Length == 1)
            AddShadow(prop);
        if (Charge is { } charge)
            return Explosives.Arm(prop, meshes[0], material, charge);
        if (meshes is [var whole])
            return prop.With(new DrawnMesh(whole, material), new BaseInfo(), new HitDetector());
        Node[] parts = [.. meshes.Select(mesh => AddPiece(prop, mesh))];
        AddShadow(parts[0]); // the prop itself stays standing, unseen, when its pieces fly
        return prop.With(
            new BaseInfo(),
            new HitDetector
            {
                destroyWhole = true,
                force = 2200,
                destructables = parts,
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

    void AddShadow(Node owner) =>
        new Node("Shadow", owner) { Layer = owner.Layer }.Add(new DrawnMesh(Shadow, PropLooks.Shadow));

    static CollisionBox BoxAround(Bounds bounds) => new() { Centre = bounds.Centre, Size = bounds.Size };
}
