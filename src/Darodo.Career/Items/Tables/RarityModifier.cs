namespace Darodo.Career;

/// <summary>What a rarity adds to a chip: a factor on ordinary chips, extra levels on speed and nitro chips.</summary>
public readonly record struct RarityModifier(double modifier, double modifierspeed, double modifiernitro)
{
    public int SpeedLevels => (int)MathF.Round((float)modifierspeed);
    public int NitroLevels => (int)MathF.Round((float)modifiernitro);
}
