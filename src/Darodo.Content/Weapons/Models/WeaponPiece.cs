namespace Darodo.Content;

/// <summary>One rigid piece of a weapon, modelled finely for close up and roughly for afar.</summary>
sealed class WeaponPiece(string title, Color accent, Action<Workpiece> model)
{
    const float FineReach = 14; // metres

    static readonly Material Metal = new Material(ShaderFiles.Define("Weapons/Metal", "weapon-metal"))
    {
        Texture = new Painting(128, 128, Color.White)
            .Mottle(0.1f, 5)
            .Stain(Color.Hex(0x6a625a, 0.3f), 0.2f, 7)
            .Grain(0.04f)
            .ToTexture("Worn metal"),
    }.Set("_Emission", new Color(0.12f, 0.12f, 0.13f));

    static readonly Material Glow = new(ShaderFiles.Define("Weapons/Lamp", "weapon-lamp"));

    public WeaponPiece(WeaponType type, Action<Workpiece> model)
        : this($"{type}", WeaponPalette.Of(type), model) { }

    /// <summary>The same piece for the other side of a car.</summary>
    public WeaponPiece MirrorImage =>
        field ??= new(title, accent, w => w.Fit(model, shape => shape.Scaled(-1, 1, 1)));

    Mesh[] FineMeshes =>
        field ??= Modelled(fine: true) is var fine
            ? Meshes(fine.Metal.Occluded(0.12f, darkest: 0.55f, rays: 8), fine.Glow)
            : [];
    Mesh[] RoughMeshes => field ??= Modelled(fine: false) is var rough ? Meshes(rough.Metal, rough.Glow) : [];

    /// <summary>All of it as one shape.</summary>
    public Shape Whole => Modelled(fine: true) is var fine ? fine.Metal + fine.Glow : new();

    /// <summary>Adds the piece as a new child.</summary>
    /// <param name="reach">Metres beyond which it is not drawn. At infinity it is always drawn finely.</param>
    public Node AddTo(Node parent, string name, Vector3 place = default, float reach = 150)
    {
        var node = parent.AddChild(name, place);
        var fine = Renderers(node, FineMeshes);
        if (float.IsFinite(reach))
            node.Add(
                new DetailLevels { Levels = [new(FineReach, fine), new(reach, Renderers(node, RoughMeshes))] }
            );
        return node;
    }

    /// <summary>Adds the rough model alone, for what is only ever seen in passing.</summary>
    public void AddRoughly(Node node) => Renderers(node, RoughMeshes);

    Workpiece Modelled(bool fine)
    {
        var piece = new Workpiece(accent, fine);
        model(piece);
        return piece;
    }

    Mesh[] Meshes(Shape metal, Shape glow) =>
        [
            .. new[] { metal.BoxMapped(0.7f), glow }
                .Where(shape => shape.TriangleCount > 0)
                .Select(shape => shape.ToMesh(title)),
        ];

    static Renderer[] Renderers(Node node, Mesh[] meshes) =>
        [.. meshes.Select((mesh, i) => node.Add(new DrawnMesh(mesh, i == 0 ? Metal : Glow)))];
}
