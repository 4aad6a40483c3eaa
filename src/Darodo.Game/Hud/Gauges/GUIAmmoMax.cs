namespace Darodo.Game;

/// <summary>An unbound counter for a magazine's size.</summary>
public sealed class GUIAmmoMax : GUIAmmo;
