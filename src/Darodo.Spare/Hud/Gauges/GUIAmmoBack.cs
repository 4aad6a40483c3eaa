namespace Darodo.Spare;

/// <summary>An unbound counter for the back weapon.</summary>
public sealed class GUIAmmoBack : GUIAmmo;
