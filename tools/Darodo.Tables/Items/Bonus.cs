namespace Darodo.Tables;

/// <summary>What a car's bonus can apply to, in the order of the bonus table's columns.</summary>
enum Bonus
{
    Shield,
    Health,
    Ram,
    Nitro,
    Speed,
    Machinegun,
    Missile,
    Mortar,
    Laser,
    Exploder,
    Mines,
    Bombs,
    Draingun,
    Oil,
}
