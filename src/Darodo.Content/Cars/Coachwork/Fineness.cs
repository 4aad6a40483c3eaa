namespace Darodo.Content;

/// <summary>What a level of detail means in numbers.</summary>
/// <param name="Step">Metres between a body's cross-sections.</param>
/// <param name="Rounding">Steps in a rounded corner; 0 leaves it sharp.</param>
/// <param name="SmallestPart">Parts that measure less from corner to corner are left off.</param>
readonly record struct Fineness(float Step, int Rounding, float SideShare, float SmallestPart)
{
    public float Crease => Rounding > 1 ? 38 : 46;

    /// <summary>Whether interiors, bevels and recesses are worth their triangles.</summary>
    public bool Close => Rounding > 1;

    /// <summary>Whether seams, rivets and handles are.</summary>
    public bool Finest => Rounding > 2;

    /// <summary>In metres. A finer line would be lost between the pixels.</summary>
    public float ThinnestLine =>
        Finest ? 0
        : Close ? 0.01f
        : 0.04f;

    public static Fineness Of(CarDetail detail) =>
        detail switch
        {
            CarDetail.Showroom => new(0.09f, 4, 1, 0),
            CarDetail.Player => new(0.34f, 2, 0.4f, 0.09f),
            CarDetail.Near => new(0.8f, 1, 0.3f, 0.32f),
            CarDetail.Middle => new(0.9f, 0, 0.25f, 0.55f),
            _ => new(9, 0, 0.15f, 1.1f),
        };

    /// <summary>Sides of something round that has <paramref name="most"/> in the showroom.</summary>
    public int Sides(int most) => Math.Max(Close ? 5 : 4, Maths.Round(most * SideShare));
}
