namespace Darodo.Menus;

/// <summary>One thing that a purchase asks of the server.</summary>
/// <param name="textKey">What the connecting popup says meanwhile.</param>
public sealed class PurchaseEntry(string name, string category = "", string textKey = "_delivering_goods")
{
    readonly Json fields = new() { ["name"] = name };

    public string TextKey => textKey;

    /// <summary>A further member. Numbers are sent as text.</summary>
    public Json this[string key]
    {
        get => fields[key];
        set => fields[key] = value.TextOrNull is { } text ? text : value;
    }

    /// <summary>The request's body. Several entries are always boosters, and are named as a pack.</summary>
    public static Json Body(IReadOnlyList<PurchaseEntry> entries)
    {
        Json requests = Json.Array(entries, entry => entry.ToJson());
        return new()
        {
            ["id"] = UserSettings.Instance.Id,
            ["requests"] = requests,
            ["name"] = entries.Count == 1 ? requests[0]["name"] : $"booster_pack{entries.Count}",
            ["category"] = requests[0]["category"],
        };
    }

    public PurchaseEntry WithProfile()
    {
        fields["client_profile"] = UserSettings.Instance.GetPlayerProfileJSON(
            encodeSensitiveDataToBase64: true
        );
        return this;
    }

    Json ToJson()
    {
        fields["category"] = category;
        return fields;
    }
}
