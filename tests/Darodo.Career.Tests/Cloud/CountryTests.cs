/*
 * Checks that a country code is found, stored in UserSettings and looked up in a fixed table.
 * Detection builds a CountryDetection on a node beside its CountryData, and Answer points both
 * lookup addresses at one handler that replies and records what was asked. The nested Location
 * supplies a device position in a chosen state. Answer has to come before the detection runs,
 * because a detection without it ends in XX.
 */
using static Darodo.Career.ILocationService;

namespace Darodo.Career.Tests.Cloud;

public sealed class CountryTests : GameTest
{
    const string Lookups = "https://lookups.invalid";

    /// <summary>
    /// Paths and queries in order of arrival. The handler reads the newest to tell the two lookups
    /// apart, and tests read the list to see whether a lookup was made.
    /// </summary>
    readonly List<string> asked = [];

    /// <summary>
    /// A usable position answer is trimmed and wins. Otherwise the network answer counts if it has
    /// two letters in either case, so "de" becomes DE while "DEU" ends in XX.
    /// </summary>
    [Theory]
    [InlineData(State.Running, "FR\r\n", "{}", "FR")]
    [InlineData(State.Running, "ERR:15", """{"country":"de"}""", "DE")]
    [InlineData(State.Running, "<!DOCTYPE html>", """{"country":"DEU"}""", "XX")]
    [InlineData(State.Initializing, "FR", """{"country":"BL"}""", "BL")]
    [InlineData(State.Failed, "FR", "garbled", "XX")]
    public void The_position_is_tried_first_and_then_the_network(
        State location,
        string byPosition,
        string byNetwork,
        string country
    )
    {
        PlatformServices.Location = new Location(location);
        Answer(byPosition, byNetwork);
        var detection = Detection(autoStart: true);
        RunUntil(() => detection.done);
        Assert.Equal((country, country != "XX"), (UserSettings.Instance.Country, detection.success));
        // The fix has longitude 200 but the request carries 180: the value is clamped, not wrapped
        // to -160.
        Assert.Equal(location == State.Running, asked.Contains("/countryCode?lat=48.5&lng=180"));
    }

    [Fact]
    public void A_given_or_saved_code_needs_no_service()
    {
        Answer("", "");
        var detection = Detection(autoStart: false);
        detection.Locate("UK");
        Assert.Equal(
            ("GB", "United Kingdom", "Europe", -2, 54),
            (
                UserSettings.Instance.Country,
                detection.countryName,
                detection.continentName,
                detection.lng,
                detection.lat
            )
        );
        // The stored country is spoilt on purpose. GB can then only come back from the code saved
        // by the first detection.
        UserSettings.Instance.Country = "XX";
        Detection(autoStart: true);
        Run(1);
        Assert.Equal("GB", UserSettings.Instance.Country);
        Assert.Empty(asked);
    }

    [Fact]
    public void Without_services_the_country_is_unknown_and_the_short_way_finds_it_with_one()
    {
        var detection = Detection(autoStart: true);
        RunUntil(() => detection.done);
        Assert.Equal("XX", UserSettings.Instance.Country);

        Answer("", """{"country":"NO"}""");
        UserSettings.Instance.Country = "-1";
        new Node("Short way").Add<GetMyLocation>();
        Run(1);
        Assert.Equal("NO", UserSettings.Instance.Country);
    }

    [Fact]
    public void The_table_is_whole_and_in_order()
    {
        var table = new CountryData();
        string[] codes = table.countryInfo.Select(country => country.countryCode).ToArray();
        // XX must stay last, after distinct codes in ordinal order. With 251 entries the last
        // index is 250, so 251 is one past the end, and the code lookup is case-sensitive.
        Assert.Equal([.. codes[..^1].Distinct().Order(StringComparer.Ordinal), "XX"], codes);
        Assert.Equal((251, -1, "Unknown"), (codes.Length, table.GetCountryID("gb"), table.GetCountryName(251)));
        Assert.Equal(
            "XX",
            Assert.Single(table.countryInfo, country => country.continentName == "Unknown").countryCode
        );
    }

    static CountryDetection Detection(bool autoStart)
    {
        var node = new Node("Country");
        return node.Add(
            new CountryDetection
            {
                countryData = node.Add<CountryData>(),
                autoStart = autoStart,
                saveCountryCode = true,
            }
        );
    }

    void Answer(string byPosition, string byNetwork)
    {
        CountryLookups.positionAddress = CountryLookups.networkAddress = Lookups;
        Http.Serve(
            Lookups,
            request =>
            {
                asked.Add(request.RequestUri!.PathAndQuery);
                return new() { Content = new StringContent(asked[^1] == "/json" ? byNetwork : byPosition) };
            }
        );
    }

    sealed record Location(State Status) : ILocationService
    {
        public bool IsAllowed => true;
        public Fix LastFix => new(48.5f, 200, 0, 10, 0);

        public void Start() { }

        public void Stop() { }
    }
}
