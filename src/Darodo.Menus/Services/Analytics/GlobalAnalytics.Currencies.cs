namespace Darodo.Menus;

public sealed partial class GlobalAnalytics
{
    const string InstallSuffix = "_install";

    /// <summary>By currency code.</summary>
    static readonly string[] CurrencyCategories =
    [
        "currency_soft",
        "currency_prem",
        "currency_xp",
        "currency_medals",
    ];

    /// <summary>A charge is of the first of these kinds that its category contains.</summary>
    static readonly string[] ChargeKinds =
    [
        "install",
        "upgrade",
        "weapon",
        "booster",
        "wearout",
        "lottery",
        "ocstore",
        "jkstore",
        "car",
        "levelup",
        "fuel",
        "customization",
    ];

    static string WithoutInstall(string name) =>
        name.EndsWith(InstallSuffix) ? name[..^InstallSuffix.Length] : name;

    void CurrencyGiven(int amount, int currency, string name, string category)
    {
        if (category.Contains("tutorial"))
        {
            SendEvent("currency_soft", "given", category, amount);
            return;
        }
        SendCurrency(currency, "given", WithoutInstall(name), amount);
        if (category.Contains("inventory"))
            SendEvent("sell", "material", name, amount);
    }

    void CurrencyTaken(int amount, int currency, string name, string category)
    {
        bool premium = currency == UserSettings.CreditsCode;
        string label =
            category.Contains("install") && !name.Contains("install") ? name + InstallSuffix
            : category.Contains("customization") ? $"customization_{name}"
            : category.Contains("lottery") ? $"lottery_{name}"
            : name;
        SendCurrency(currency, "spent", label, amount);
        SendPurchase(ChargeKinds.FirstOrDefault(category.Contains), name, premium, amount);
        if (!GlobalClass.isDevFlagOn)
            CheckForFirstPurchase(premium, name.Contains(category) ? name : $"{category}_{name}", amount);
    }

    void SendCurrency(int currency, string action, string label, int amount)
    {
        if (CurrencyCategories.ElementAtOrDefault(currency) is { } category)
            SendEvent(category, action, label, amount);
    }

    void SendPurchase(string? kind, string name, bool premium, int amount)
    {
        switch (kind)
        {
            case "install":
                SendEvent(
                    "upgrade",
                    premium ? "installed_prem" : "installed_soft",
                    WithoutInstall(name),
                    amount
                );
                break;
            case "weapon" or "booster" or "car" or "fuel":
                SendEvent("purchase", kind, name, amount);
                break;
            case "lottery" or "customization":
                SendEvent("purchase", kind, $"{kind}_{name}", amount);
                break;
            case "ocstore" or "jkstore":
                SendEvent("purchase", kind == "ocstore" ? "black_market" : "junkyard", name, amount);
                break;
            case "levelup":
                SendCarLevel("levelup_freexp");
                break;
        }
    }

    void CheckForFirstPurchase(bool premium, string source, int amount)
    {
        string key = premium ? "InGamePurchasePrem" : "InGamePurchaseSoft";
        if (SignedSettings.Int(key) != 1)
            return;
        SendEvent("first_purchase", premium ? "prem" : "soft", source, amount);
        LocalSettings.Set(key, 0);
    }
}
