namespace Darodo.Spare;

/// <summary>Announces the notice about the campaign's reward cards.</summary>
public sealed class PanelLuckyCardsCampaign : MenuPanel<PanelLuckyCardsCampaign>;
