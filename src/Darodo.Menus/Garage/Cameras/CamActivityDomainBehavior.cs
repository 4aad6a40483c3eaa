namespace Darodo.Menus;

/// <summary>Marks the part of a screen in which dragging turns the camera.</summary>
public sealed class CamActivityDomainBehavior : Component;
