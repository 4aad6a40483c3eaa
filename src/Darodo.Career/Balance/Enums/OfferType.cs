namespace Darodo.Career;

/// <summary>What a special offer sells.</summary>
public enum OfferType
{
    Iap,
    Car,
    Weapon,
    UpgradePack,
    UpgradeBonus,
    Reserved1,
    Reserved2,
    Reserved3,
    Reserved4,
    None,
}
