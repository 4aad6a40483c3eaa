namespace Darodo.Game;

/// <summary>The online series' tab.</summary>
public sealed class OnlineSeriesButton : CountdownModeButton;
