namespace Darodo.Content;

/// <summary>One person: the parts of "Art/Portraits/parts.svg" that they are made of, and the colours of those.</summary>
/// <param name="Glow">For the light from behind, and for lenses and lamps.</param>
sealed record Face(string Parts, int Skin, int Hair, int Cloth, int Trim, int Glow)
{
    public int Hat { get; init; } = Cloth;
    public int Eye { get; init; } = 0x5b7f8c;
    public int Lip { get; init; } = 0xa23a44;
}
