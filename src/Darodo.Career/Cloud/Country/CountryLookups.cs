namespace Darodo.Career;

/// <summary>The two outside services that name a country. One whose address is empty is not asked.</summary>
public static class CountryLookups
{
    public static string positionAddress = BuildSettings.PositionLookupAddress;
    public static string networkAddress = BuildSettings.NetworkLookupAddress;

    /// <summary>The answer is a text that begins with the code.</summary>
    public static HttpCall? ByPosition(float lat, float lng, string userName, float timeoutSeconds)
    {
        string user = userName == "" ? "" : $"&username={Uri.EscapeDataString(userName)}";
        string query = FormattableString.Invariant($"lat={lat}&lng={lng}{user}");
        return positionAddress == ""
            ? null
            : Http.Get($"{positionAddress}/countryCode?{query}", timeoutSeconds);
    }

    /// <summary>The answer is an object with "country" and "loc".</summary>
    public static HttpCall? ByNetwork(float timeoutSeconds) =>
        networkAddress == "" ? null : Http.Get($"{networkAddress}/json", timeoutSeconds);

    /// <summary>Two letters in upper case; the unknown country for anything else.</summary>
    public static string CodeOf(string text) =>
        text.Length == 2 && text.All(char.IsAsciiLetter) ? text.ToUpperInvariant() : CountryData.UnknownCode;
}
