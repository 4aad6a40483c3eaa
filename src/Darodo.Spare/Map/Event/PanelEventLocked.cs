namespace Darodo.Spare;

/// <summary>Announces the notice that an event is locked.</summary>
public sealed class PanelEventLocked : MenuPanel<PanelEventLocked>;
