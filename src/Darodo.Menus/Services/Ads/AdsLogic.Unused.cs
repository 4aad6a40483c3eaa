namespace Darodo.Menus;

public sealed partial class AdsLogic
{
    public static void SetPrivacyConsent(bool consent)
    {
        Service.SetMetadata("gdpr", "consent", consent ? "true" : "false");
        Service.SetMetadata("privacy", "consent", consent ? "true" : "false");
    }
}
