namespace Darodo.Menus;

/// <summary>Tells that online races cannot be reached.</summary>
public sealed class PvpServerUnavailable : MenuPanel<PvpServerUnavailable>;
