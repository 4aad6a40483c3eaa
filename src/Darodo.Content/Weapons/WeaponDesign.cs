namespace Darodo.Content;

/// <summary>All that a weapon looks like.</summary>
/// <param name="Color">Of its paint, its pick-up, its shots and its blasts.</param>
/// <param name="Build">Puts it together on a node.</param>
sealed record WeaponDesign(int Color, Func<Node, WeaponClass> Build)
{
    /// <summary>The part of a roof weapon that aims, about its trunnion.</summary>
    public Action<Workpiece>? Head { get; init; }

    /// <summary>The part that stands on the car. Only the machine gun has none.</summary>
    public Action<Workpiece>? Body { get; init; }

    /// <summary>What it fires or drops; for the oil, the drum that the garage shows.</summary>
    public Action<Workpiece>? Ordnance { get; init; }
}
