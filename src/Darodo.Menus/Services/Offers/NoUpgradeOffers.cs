namespace Darodo.Menus;

/// <summary>Says that no upgrade packs are on offer.</summary>
public sealed class NoUpgradeOffers : MenuPanel<NoUpgradeOffers>;
