namespace Darodo.Career;

/// <summary>A country or territory, with its centre in degrees east and north.</summary>
public sealed class CountryInfo(
    string countryCode,
    string countryName,
    string continentName,
    float lng = 0,
    float lat = 0,
    IEnumerable<string>? tags = null
)
{
    public readonly string countryCode = countryCode;
    public readonly string countryName = countryName;
    public readonly string continentName = continentName;
    public readonly float lng = lng;
    public readonly float lat = lat;
    public readonly List<string> languages = [.. tags ?? []];
}
