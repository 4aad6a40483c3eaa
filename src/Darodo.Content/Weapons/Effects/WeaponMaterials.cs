namespace Darodo.Content;

/// <summary>The materials that the weapons' effects share. Clone one before changing it.</summary>
public static class WeaponMaterials
{
    static readonly Shader Field = ShaderFiles.Define("Weapons/Field", "energy-field");

    /// <summary>Lays the colours of vertices or particles over the picture: they stay true in daylight.</summary>
    public static Material Tint => field ??= new(Shader.AlphaBlended, "Tint");

    /// <summary>Gives off the colours of the mesh's vertices.</summary>
    public static Material Light => field ??= new(Shader.Additive, "Light");

    public static Material Hologram => field ??= EnergyField(Color.Hex(0x35c8ff, 0.75f)).Set("_Lines", 1);

    /// <summary>Its line draws itself by "_RayPropagation", and "_ClotOpacity" sends pulses back along it.</summary>
    public static Material Lightning => field ??= new(ShaderFiles.Define("Weapons/Lightning", "lightning"));

    /// <summary>A band along u with a white-hot core, whatever its colour.</summary>
    public static Material Beam => field ??= Lightning.Clone("Beam");

    static Mesh ShadowMesh => field ??= Shapes.Quad(1, 1).InsideOut().ToMesh("Shadow");

    static Material Shadow =>
        field ??= new(Shader.Mark, "Shadow")
        {
            Texture = Texture.Paint(
                32,
                32,
                (u, v) =>
                    Color.Black.WithAlpha(0.6f * Maths.Ease(1, 0, 2 * Vector2.Distance(new(u, v), new(0.5f))))
            ),
        };

    static Mesh RingMesh => field ??= Shapes.Floor(2, 2).ToMesh("Ring");

    /// <summary>A new material for a shell of light that is brightest at its rim.</summary>
    public static Material EnergyField(Color color) => new(Field) { Color = color };

    /// <summary>A level ring of light, one metre in radius.</summary>
    public static DrawnMesh GroundRing(Color color) =>
        new(RingMesh, EffectTextures.Ring.Clone().Set("_TintColor", color));

    /// <summary>Has a projectile throw a round shadow on the road below it.</summary>
    /// <param name="width">Metres, when it touches the road.</param>
    public static Node Shaded(this Node projectile, float width)
    {
        var shadow = new Node("Shadow") { LocalScale = new(width) };
        return projectile.With(shadow.With(new DrawnMesh(ShadowMesh, Shadow), new ShadowController()));
    }
}
