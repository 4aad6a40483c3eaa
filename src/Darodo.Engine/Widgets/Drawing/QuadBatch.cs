namespace Darodo.Engine;

/// <summary>
/// Gathers sprites and text into one mesh and as few draw calls as it can, in the order in which they are added. Clipping is done here, on
/// the geometry, so that it never costs a draw call.
/// </summary>
public sealed partial class QuadBatch
{
    public readonly record struct Vertex(Vector3 Position, Vector2 Uv, Color Color);

    const int MostCorners = 8; // of a quad cut by four lines

    readonly FanMesh polygons = new();
    readonly List<(Texture Texture, int FirstIndex)> calls = [];
    readonly List<Material> materials = [];
    bool callIsOpen;
    Matrix4x4 transform = Matrix4x4.Identity;
    float zoom = 1;

    /// <summary>How many window pixels a unit of the batch's space covers.</summary>
    public float PixelsPerUnit { get; private set; } = 1;

    /// <summary>From the space of what is added to that of the batch.</summary>
    public Matrix4x4 Transform
    {
        get => transform;
        set
        {
            transform = value;
            zoom = Maths.Clamp(
                StepUp(MathF.Max(value.X.AsVector3().Length(), value.Y.AsVector3().Length())),
                0.25f,
                2
            );
        }
    }

    /// <summary>In the batch's space.</summary>
    public Edges? Clip { get; set; }
    public float Alpha { get; set; } = 1;

    /// <summary>Pixels per unit of what is added now.</summary>
    public float Density => PixelsPerUnit * zoom;
    public int CallCount => calls.Count;

    /// <summary>Rounds a scale up to a half octave, so that a growing picture is not rasterised anew in every frame.</summary>
    public static float StepUp(float scale) => MathF.Pow(2, MathF.Ceiling(2 * MathF.Log2(scale) - 0.2f) / 2);

    /// <summary>Empties the batch for a new frame.</summary>
    public void Begin(float pixelsPerUnit)
    {
        polygons.Clear();
        calls.Clear();
        PixelsPerUnit = pixelsPerUnit;
        callIsOpen = false;
        Transform = Matrix4x4.Identity;
        Clip = null;
        Alpha = 1;
    }

    /// <summary>Whatever is added next goes into a new draw call.</summary>
    public void EndCall() => callIsOpen = false;

    public void Add(SheetRegion region, Edges area, in Tint tint)
    {
        Span<Vertex> quad = stackalloc Vertex[4];
        for (int i = 0; i < 4; i++)
            quad[i] = new(new(area.Corner(i), 0), region.Uvs.Corner(i), tint.At(area.Corner(i)));
        AddPolygon(region.Page, quad);
    }

    public void AddSolid(Edges area, in Tint tint) => Add(PaintedPicture.Solid.RegionAt(1), area, tint);

    /// <summary>Adds a convex shape of up to four corners. The texture's colours must be premultiplied, or opaque.</summary>
    public void AddPolygon(Texture texture, ReadOnlySpan<Vertex> corners)
    {
        Span<Vertex> shape = stackalloc Vertex[MostCorners];
        int count = corners.Length;
        for (int i = 0; i < count; i++)
            shape[i] = new(
                Vector3.Transform(corners[i].Position, transform),
                corners[i].Uv,
                corners[i].Color.WithAlpha(corners[i].Color.A * Alpha)
            );
        if (Clip is { } clip)
            count = Cut(shape, count, clip);
        if (count < 3)
            return;
        if (!callIsOpen || calls[^1].Texture != texture)
            calls.Add((texture, polygons.IndexCount));
        callIsOpen = true;
        polygons.Add(shape[..count]);
    }

    /// <summary>The queue of a draw call. The one after it is left free, for a model that lies among widgets.</summary>
    public static int QueueOf(int call) => DrawQueue.Transparent + 2 * call;

    public void Submit(DrawList list, in Matrix4x4 localToWorld)
    {
        var mesh = polygons.Finish();
        for (int i = 0; i < calls.Count; i++)
        {
            int first = calls[i].FirstIndex;
            int end = i + 1 < calls.Count ? calls[i + 1].FirstIndex : mesh.IndexCount;
            list.Add(mesh, MaterialOf(i), localToWorld, indices: (first, end - first));
        }
    }

    Material MaterialOf(int call)
    {
        if (call == materials.Count)
            materials.Add(new(WidgetShader.Shader) { Queue = QueueOf(call) });
        var material = materials[call];
        material.Set(WidgetShader.EdgeSoftness, WidgetShader.FontMaterial.GetFloat(WidgetShader.EdgeSoftness));
        material.Set(WidgetShader.GlyphWeight, WidgetShader.FontMaterial.GetFloat(WidgetShader.GlyphWeight));
        material.Texture = calls[call].Texture;
        return material;
    }

    static int Cut(Span<Vertex> shape, int count, Edges clip)
    {
        Span<Vertex> spare = stackalloc Vertex[MostCorners];
        count = Cut(shape[..count], spare, Vector3.UnitX, clip.Left);
        count = Cut(spare[..count], shape, -Vector3.UnitX, -clip.Right);
        count = Cut(shape[..count], spare, Vector3.UnitY, clip.Bottom);
        return Cut(spare[..count], shape, -Vector3.UnitY, -clip.Top);
    }

    /// <summary>Keeps what lies at least <paramref name="limit"/> along <paramref name="inward"/>.</summary>
    static int Cut(ReadOnlySpan<Vertex> shape, Span<Vertex> kept, Vector3 inward, float limit)
    {
        int count = 0;
        for (int i = 0; i < shape.Length; i++)
        {
            var (a, b) = (shape[i], shape[(i + 1) % shape.Length]);
            var (depthA, depthB) = (
                Vector3.Dot(a.Position, inward) - limit,
                Vector3.Dot(b.Position, inward) - limit
            );
            if (depthA >= 0 && count < kept.Length)
                kept[count++] = a;
            if (depthA * depthB < 0 && count < kept.Length)
            {
                float t = depthA / (depthA - depthB);
                kept[count++] = new(
                    Vector3.Lerp(a.Position, b.Position, t),
                    Vector2.Lerp(a.Uv, b.Uv, t),
                    Color.Lerp(a.Color, b.Color, t)
                );
            }
        }
        return count;
    }
}
