namespace Darodo.Menus;

/// <summary>The online cup's tab.</summary>
public sealed class OnlineCupButton : CountdownModeButton;
