/*
 * Answers for a country's names, by its row or by its code, from a table that is parsed when the
 * component is created. The overloads that take a code go through GetCountryID, whose -1 for a
 * missing code lies outside the array and so ends as "Unknown" instead of an exception.
 */
using System.Globalization;

namespace Darodo.Career;

/// <summary>The table of countries, in order of their codes.</summary>
public sealed partial class CountryData : Component
{
    public const string UnknownCode = "XX";

    const string Unknown = "Unknown";

    /// <summary>
    /// Line endings are made uniform before the split, or a '\r' could stay on the last tag of a
    /// row.
    /// </summary>
    public readonly CountryInfo[] countryInfo = [.. Table.ReplaceLineEndings("\n").Split('\n').Select(ReadRow)];

    /// <summary>The row of exactly that code, or -1.</summary>
    public int GetCountryID(string code) =>
        Array.FindIndex(countryInfo, country => country.countryCode == code);

    public string GetCountryName(int row) => countryInfo.ElementAtOrDefault(row)?.countryName ?? Unknown;

    public string GetContinentName(int row) => countryInfo.ElementAtOrDefault(row)?.continentName ?? Unknown;

    public string GetCountryName(string code) => GetCountryName(GetCountryID(code));

    public string GetContinentName(string code) => GetContinentName(GetCountryID(code));

    static CountryInfo ReadRow(string line)
    {
        string[] cells = line.Split('|');
        string continent = cells[2] switch
        {
            "AF" => "Africa",
            "AN" => "Antarctica",
            "AS" => "Asia",
            "EU" => "Europe",
            "NA" => "North America",
            "OC" => "Oceania",
            "SA" => "South America",
            _ => Unknown,
        };
        // Parsed without the device's culture, since a comma locale would misread a point as in
        // "12.5".
        float Degrees(int cell) => float.Parse(cells[cell], CultureInfo.InvariantCulture);
        return new(cells[0], cells[1], continent, Degrees(3), Degrees(4), cells[5].Split(','));
    }
}
