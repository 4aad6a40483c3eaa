namespace Darodo.Game;

/// <summary>Says that no upgrade packs are on offer.</summary>
public sealed class NoUpgradeOffers : MenuPanel<NoUpgradeOffers>;
