namespace Darodo.Game;

/// <summary>The races map of the main menu.</summary>
public sealed class RacesMap : Component
{
    /// <summary>The last campaign race was lost or left.</summary>
    public static bool raceLost;

    // TODO
}
