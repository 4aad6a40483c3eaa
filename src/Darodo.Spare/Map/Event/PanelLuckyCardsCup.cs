namespace Darodo.Spare;

/// <summary>Announces the notice about the cup's rewards.</summary>
public sealed class PanelLuckyCardsCup : MenuPanel<PanelLuckyCardsCup>;
