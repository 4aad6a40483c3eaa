namespace Darodo.Career;

/// <summary>A car, and its Pro version if it has one.</summary>
/// <param name="Name">The part that its ids in data files, profiles and texts share.</param>
/// <param name="Grade">0 to 7, for C, C+, B, B+, A, A+, S and S+. The Pro version is one above.</param>
/// <param name="Paint">What it is sold in.</param>
public sealed record CarRow(
    CarIDs Id,
    string Name,
    int Grade,
    CarBuild Build,
    CarParts PartBonus,
    WeaponType WeaponBonus,
    (int Colour, ColorPreset Finish) Paint
)
{
    public (int Colour, ColorPreset Finish)? ProPaint { get; init; }

    /// <summary>In the shop, where the Pro version's name has "_pro" added.</summary>
    public string Picture { get; init; } = Name;

    public string CardPicture { get; init; } = Name;

    /// <summary>The folder of the paints that it can have.</summary>
    public string Paints { get; init; } = Id.ToString();

    public bool IsSold { get; init; } = true;

    public bool HasPro => ProPaint is not null;

    /// <summary>Its ids: its own, and its Pro version's.</summary>
    public IEnumerable<CarIDs> Versions => HasPro ? [Id, Id + EnumHandler.ProOffset] : [Id];
}
