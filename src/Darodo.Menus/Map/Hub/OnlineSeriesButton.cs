namespace Darodo.Menus;

/// <summary>The online series' tab.</summary>
public sealed class OnlineSeriesButton : CountdownModeButton;
