namespace Darodo.Tables;

/// <summary>The nine weapons.</summary>
static class Arsenal
{
    /// <param name="Damage">Per hit at level 0, when a car has 1000 health and 500 shield. Up to 40, a stage would add less than 1.</param>
    /// <param name="PiecesFrom">The campaign event from which crates hold its pieces; none for a weapon that is bought.</param>
    public sealed record Weapon(int Type, string Name, double Damage, int? PiecesFrom = null)
    {
        /// <summary>How the tables tell its collection and its chain from a car's.</summary>
        public int ParentId => 100 + Type;
    }

    public static readonly Weapon[] All =
    [
        new(4, "machinegun", Damage: 41),
        new(5, "mortar", Damage: 100, PiecesFrom: 15),
        new(7, "laser", Damage: 190, PiecesFrom: 35),
        new(8, "mines", Damage: 360),
        new(9, "exploder", Damage: 400, PiecesFrom: 45),
        new(10, "draingun", Damage: 450, PiecesFrom: 60),
        new(11, "missile", Damage: 310),
        new(12, "bombs", Damage: 240),
        new(13, "oil", Damage: 130, PiecesFrom: 25),
    ];
}
