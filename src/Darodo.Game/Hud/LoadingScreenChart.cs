namespace Darodo.Game;

/// <summary>The loader's table of rewards.</summary>
public sealed class LoadingScreenChart
{
    // TODO(hud): everything but what the race hub needs.
    public LoadingScreenChart(
        SeasonController.RaceEvent race,
        Template line,
        Template timedLine,
        Node container
    ) { }
}
