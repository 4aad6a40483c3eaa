namespace Darodo.Menus;

/// <summary>Marks a button that leads to the races map.</summary>
public sealed class EventsButton : Component;
