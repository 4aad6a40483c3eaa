namespace Darodo.Game;

/// <summary>The map's page of the online series.</summary>
public sealed class OnlineSeriesManager
{
    // TODO(map)
    public static bool seriesWon;
}
