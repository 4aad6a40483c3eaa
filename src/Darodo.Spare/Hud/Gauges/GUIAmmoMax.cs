namespace Darodo.Spare;

/// <summary>An unbound counter for a magazine's size.</summary>
public sealed class GUIAmmoMax : GUIAmmo;
