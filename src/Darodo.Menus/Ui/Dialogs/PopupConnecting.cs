namespace Darodo.Menus;

/// <summary>Shown while a request to the server is under way.</summary>
public sealed class PopupConnecting() : MessageDialog<PopupConnecting>("_connecting");
