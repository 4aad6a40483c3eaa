namespace Darodo.Content;

/// <summary>What a part of a car is made of. It travels in the vertices, so a whole car needs one material.</summary>
readonly record struct Trim(Trim.Stuff Kind, Color Color)
{
    /// <summary>In the order of the table in car.glsl.</summary>
    public enum Stuff
    {
        Paint,
        Enamel,
        Plastic,
        Steel,
        Chrome,
        Glass,
        Lamp,
        Mesh,
        Rust,
    }

    /// <summary>The colour that the owner chose, for the body or for the rims.</summary>
    public static readonly Trim Paint = new(Stuff.Paint, Color.White);
    public static readonly Trim DarkPaint = new(Stuff.Paint, Color.Hex(0xa4a4a4));
    public static readonly Trim Black = Enamel(0x121316);
    public static readonly Trim White = Enamel(0xe9e7df);
    public static readonly Trim Red = Enamel(0xc4201a);
    public static readonly Trim Yellow = Enamel(0xf5b41c);
    public static readonly Trim Plastic = Matt(0x26282c);
    public static readonly Trim Rubber = Matt(0x2b2b2d);
    public static readonly Trim Void = Matt(0x08080a);
    public static readonly Trim Bone = Matt(0xe2d8bc);
    public static readonly Trim Steel = new(Stuff.Steel, Color.Hex(0x8b9199));
    public static readonly Trim Gunmetal = new(Stuff.Steel, Color.Hex(0x464b54));
    public static readonly Trim Chrome = new(Stuff.Chrome, Color.Hex(0xe8ecf2));
    public static readonly Trim Brass = new(Stuff.Chrome, Color.Hex(0xe6b558));
    public static readonly Trim Rust = new(Stuff.Rust, Color.Hex(0x4a4848));
    public static readonly Trim Mesh = new(Stuff.Mesh, Color.Hex(0x45484e));
    public static readonly Trim Glass = new(Stuff.Glass, Color.White);
    public static readonly Trim WarmLamp = Lamp(0xfff0c4);
    public static readonly Trim ColdLamp = Lamp(0xd2ecff);
    public static readonly Trim AmberLamp = Lamp(0xff9a1c);
    public static readonly Trim RedLamp = Lamp(0xe8140c);

    public static Trim Enamel(int rgb) => new(Stuff.Enamel, Color.Hex(rgb));

    public static Trim Matt(int rgb) => new(Stuff.Plastic, Color.Hex(rgb));

    /// <summary>Evenly lit, like the bright ring of a lens.</summary>
    public static Trim Lamp(int rgb) => new(Stuff.Lamp, Color.Hex(rgb)) { OffCentre = static _ => 0.72f };

    /// <summary>For a lens: how far a point lies from its hot middle, where 1 or -1 is its edge.</summary>
    public Func<Vector3, float>? OffCentre { get; init; }

    public Shape On(Shape shape)
    {
        var trim = this;
        return shape.With(v =>
            v with
            {
                Color = trim.Color,
                Uv = new((int)trim.Kind, trim.OffCentre?.Invoke(v.Position) ?? 0),
            }
        );
    }
}
