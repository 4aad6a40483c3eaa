namespace Darodo.Career;

/// <summary>The store's products. Each member's name is its product id.</summary>
public enum IapPacks
{
    iap_prem_01,
    iap_prem_02,
    iap_prem_03,
    iap_prem_04,
    iap_prem_05,
    iap_prem_06,
    iap_soft_01,
    iap_soft_02,
    iap_soft_03,
    iap_soft_04,
    iap_soft_05,
    iap_soft_06,
    iap_cr_offer_01,
    iap_cr_offer_02,
    iap_cr_offer_03,
    iap_cr_offer_04,
    iap_cr_offer_05,
}
