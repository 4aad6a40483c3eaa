namespace Darodo.Content;

/// <summary>A piece of a weapon being modelled, in metres with +z ahead: its metal, and the parts that glow.</summary>
sealed class Workpiece(Color accent, bool fine)
{
    public static readonly Color Soot = Color.Hex(0x15171b);
    public static readonly Color Iron = Color.Hex(0x3b414b);
    public static readonly Color Steel = Color.Hex(0x7d8794);
    public static readonly Color Chrome = Color.Hex(0xc9d0d8);
    public static readonly Color Brass = Color.Hex(0xd2a441);
    public static readonly Color Enamel = Color.Hex(0xe6e8ea);

    public Shape Metal { get; } = new();
    public Shape Glow { get; } = new();

    /// <summary>The weapon's colour, as paint.</summary>
    public Color Paint => accent.Shaded(0.88f);
    public int Sides => fine ? 20 : 7;
    public int FewSides => fine ? 8 : 4;

    public void Add(Color color, params IEnumerable<Shape> shapes) =>
        Metal.Add(new Shape(shapes).Painted(color));

    /// <summary>Adds what is too small to be seen from afar.</summary>
    public void Detail(Color color, params IEnumerable<Shape> shapes)
    {
        if (fine)
            Add(color, shapes);
    }

    public void Light(params IEnumerable<Shape> shapes) => Glow.Add(new Shape(shapes).Painted(accent));

    /// <summary>Adds another piece, once at each of its placings.</summary>
    public void Fit(Action<Workpiece> model, Func<Shape, Shape> place)
    {
        var piece = new Workpiece(accent, fine);
        model(piece);
        Metal.Add(place(piece.Metal));
        Glow.Add(place(piece.Glow));
    }

    public Shape Block(float width, float height, float depth, float bevel = 0.015f) =>
        fine ? Shapes.BevelledBox(width, height, depth, bevel) : Shapes.Box(width, height, depth);

    /// <summary>A side view of (z, y) pairs, given a width.</summary>
    public Shape Slab(float width, params float[] side) =>
        Shapes.Extrude(Outline.Of(side), width, fine ? MathF.Min(0.015f, width / 4) : 0).Turned(yaw: -90);

    /// <summary>Turned about y, from (radius, y) pairs.</summary>
    public Shape Post(params float[] profile) => Shapes.Lathe(Outline.Of(profile), Sides, fine ? 32 : 60);

    /// <summary>Turned about z, from (radius, z) pairs listed back to front.</summary>
    public Shape Barrel(params float[] profile) => Post(profile).Turned(pitch: 90);

    /// <summary>A collar about z.</summary>
    public Shape Band(float radius, float z, float width) =>
        Barrel(
            radius * 0.7f,
            z - width / 2,
            radius,
            z - width / 2,
            radius,
            z + width / 2,
            radius * 0.7f,
            z + width / 2
        );

    /// <summary>A disc across z that is seen from both sides.</summary>
    public Shape Lid(float radius, float z) =>
        Shapes.Disc(radius, Sides).TwoSided().Turned(pitch: 90).Moved(0, 0, z);

    public Shape Hose(float radius, params Vector3[] points) =>
        Shapes.Tube(points, radius, FewSides, fine ? 0.07f : 0);

    /// <summary>A bolt head that stands along y.</summary>
    public static Shape Bolt(float radius = 0.016f) => Shapes.Cone(radius, radius * 0.8f, radius, 6).Grounded();

    /// <summary>Slanting warning stripes on a plate that faces -z.</summary>
    public void Stripes(float width, float height, Func<Shape, Shape> place)
    {
        Add(Soot, place(Shapes.Box(width, height, 0.012f)));
        int count = (int)((width - height) / (height * 1.3f));
        var stripe = Shapes.Polygon(Outline.Of(0, -0.5f, 0.7f, -0.5f, 1.4f, 0.5f, 0.7f, 0.5f)).Scaled(height);
        Add(
            Paint,
            place(
                stripe
                    .Repeated(count, new(height * 1.3f, 0, 0))
                    .Moved(-(count * 1.3f + 0.1f) * height / 2, 0, -0.008f)
            )
        );
    }
}
