namespace Darodo.Tables;

/// <summary>Thirty materials: one for each car part and one for weapons, in each of five rarities.</summary>
static class Materials
{
    /// <summary>The first five are in the order of the car parts.</summary>
    public enum Family
    {
        Nitro,
        Speed,
        Ram,
        Health,
        Shield,
        Weapon,
    }

    public const int Rarities = 5;
    public const int LevelsPerRarity = 14;

    // From 50 up, classic crates may hold a material of any rarity, so none of them needs credits.
    const int FirstNumber = 70;

    public static readonly Family[] Families = Enum.GetValues<Family>();

    public static int Number(Family family, int rarity) => FirstNumber + rarity * Families.Length + (int)family;

    /// <summary>The player's level from which classic crates hold a rarity: just before it is needed.</summary>
    public static int ClassicLevel(int rarity) => Math.Max(0, PlayerLevelAt(rarity) - 1);

    public static int VipLevel(int rarity) => Math.Max(0, PlayerLevelAt(rarity) - 4);

    // The player's level runs a third ahead of the upgrades.
    static int PlayerLevelAt(int rarity) => rarity * LevelsPerRarity * 4 / 3;

    /// <summary>The rarity of the material that raises an upgrade from this level.</summary>
    public static int RarityAt(int level) => Math.Min(level / LevelsPerRarity, Rarities - 1);
}
