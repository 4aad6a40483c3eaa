namespace Darodo.Game;

/// <summary>The boss revenge page of the races map.</summary>
public sealed class RevengeManagerGrouped : Component
{
    /// <summary>A revenge race was won, and the map has not shown that yet.</summary>
    public static bool revengeWon;

    // TODO
}
