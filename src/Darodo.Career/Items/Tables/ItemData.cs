namespace Darodo.Career;

/// <summary>One row of the item catalogue.</summary>
public sealed class ItemData
{
    public string name = "";

    /// <summary>The number of a material; 0 for everything else.</summary>
    public int nameAsInt;
    public string type = "";

    /// <summary>For a collection piece: its car id, or 100 plus its weapon type.</summary>
    public int parentItemId;

    /// <summary>1 on a car or weapon that is won by collecting pieces.</summary>
    public int collectable;

    /// <summary>The player levels from which VIP and classic crates may hold the item.</summary>
    public int levelRequirement,
        levelRequirementClassic;
    public int rarity;

    public static ItemData Read(Json row) =>
        new()
        {
            name = row["n"].Text,
            type = row["t"].Text,
            rarity = row["r"].Int,
            parentItemId = row["p"].Int,
            collectable = row["c"].Int,
            levelRequirement = row["l"].Int,
            levelRequirementClassic = row["lc"].Int,
        };
}
