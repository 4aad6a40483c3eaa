namespace Darodo.Tables;

/// <summary>The virtual points of a stock car's parts at an upgrade level, base and chip together.</summary>
static class UpgradeCurves
{
    public const int TopLevel = 99;

    /// <summary>The game's rarity rule assumes this base for health, shield, ram and weapons.</summary>
    public const int BasePoints = 100;
    public const int BaseSpeed = 130;
    public const int TopSpeed = 240;

    // The campaign ends about here. Speed then rises more slowly, but by a whole km/h a level: a car's top speed knows no less.
    const int SpeedKneeLevel = 60;
    const int SpeedAtKnee = 225;

    /// <summary>Health, shield, ram and damage grow alike, so a fight between equals lasts as long at every level.</summary>
    public static double Generic(int level) => BasePoints * Math.Pow(1.025, level);

    /// <summary>A point of speed is a km/h.</summary>
    public static double Speed(int level) =>
        level <= SpeedKneeLevel
            ? double.Lerp(BaseSpeed, SpeedAtKnee, (double)level / SpeedKneeLevel)
            : Math.Min(SpeedAtKnee + level - SpeedKneeLevel, TopSpeed);

    public static double Nitro(int level) => BasePoints + 2 * level;
}
