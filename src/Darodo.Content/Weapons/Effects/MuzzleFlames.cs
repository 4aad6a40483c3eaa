namespace Darodo.Content;

/// <summary>Flames that leave a barrel. They are open cones, so that they also show from straight behind.</summary>
public static class MuzzleFlames
{
    const int Frames = 4;

    static Mesh Cone =>
        field ??= Shapes.Grid(10, 3, ConeAt).MappedInto(new(0, 0.03f), new(1, 0.9f)).ToMesh("Flame");

    static Material Sheet =>
        field ??= new(Shader.Additive, "Muzzle flame")
        {
            Texture = Texture.Paint(64 * Frames, 48, FlameAt),
            TextureScale = new(1f / Frames, 1),
        };

    /// <summary>Adds a still flame about a metre long, along +z.</summary>
    public static Node AddFlash(Node parent, Vector3 place) =>
        new Node("Flash", parent) { Tag = CarVisual.EffectTag, LocalPosition = place }.With(
            new DrawnMesh(Cone, Sheet)
        );

    /// <summary>Adds a flame that flares and dies in a quarter of a second.</summary>
    public static SpriteSheet Add(Node parent, Vector3 place, Vector3 direction, float length)
    {
        var node = AddFlash(parent, place);
        node.LocalRotation = Rotations.Facing(direction);
        node.LocalScale = new(length);
        return node.Add(
            new SpriteSheet
            {
                uvTileX = Frames,
                framesPerSecond = 16,
                _typeAnimation = SpriteSheet.TypeAnimation.Once,
            }
        );
    }

    static Vector3 ConeAt(float around, float along)
    {
        var (sin, cos) = MathF.SinCos(around * MathF.Tau);
        float radius = 0.04f + 0.3f * MathF.Sqrt(along);
        return new(cos * radius, sin * radius, along);
    }

    static Color FlameAt(float u, float along)
    {
        int frame = (int)(u * Frames);
        float around = u * Frames - frame;
        float tongue = 1 - MathF.Abs(around * 5 % 1 * 2 - 1);
        float reach = 0.3f + 0.35f * tongue + 0.25f * Noise.Tiled(around, along, 5, 2, frame);
        float heat = Maths.Saturate(1 - along / reach) * (1 - 0.22f * frame);
        return Color
            .Lerp(Color.Hex(0xff5a10), Color.Hex(0xffe8a0), heat * 1.1f)
            .WithAlpha(Noise.Ramp(0, 0.35f, heat));
    }
}
