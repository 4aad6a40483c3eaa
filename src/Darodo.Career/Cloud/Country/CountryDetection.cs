/*
 * Settles a country code in a routine that tries its sources in turn: a given or saved code, then
 * the device's position, then the network address. The steps share countryCode: empty means that
 * nothing has answered yet, and "XX" that a source failed, and each look-up runs only if the code
 * still calls for it. Begin clears the former result, and Finish fills in the names, writes the
 * profile and sets done and success. Callers that need the result have to wait for done, as Locate
 * merely starts the routine.
 */
using System.Text.Json;
using static Darodo.Career.CountryData;

namespace Darodo.Career;

/// <summary>Finds the player's country, by the device's position or else by its network address, and puts it in the profile.</summary>
public sealed partial class CountryDetection : Component
{
    const string SavedCodeKey = "CountryCode";
    const int LocationChecks = 20;
    const float LookupSeconds = 8;
    const float PollSeconds = 0.2f;

    public CountryData countryData = null!;
    public string lookupUserName = "";
    public bool autoStart;
    public bool saveCountryCode;

    public string countryCode = "";
    public string countryName = "";
    public string continentName = "";
    public float lng;
    public float lat;
    public string statusMessage = "";
    public bool done;
    public bool success;

    /// <summary>
    /// Empty and "XX" both count as no code, so a position look-up that failed is still followed by
    /// the one by network.
    /// </summary>
    bool HasCode => countryCode is not ("" or UnknownCode);

    public void Locate() => StartRoutine(Locate("", loadSavedData: true));

    public IEnumerable<Wait> Locate(string code, bool loadSavedData)
    {
        Begin(code, loadSavedData);
        // The order of the operands matters: the saved code is loaded even when no code was given.
        // With "FR" given and "DE" saved, countryCode becomes "DE" and both look-ups are skipped.
        // With none given, a saved "DE" skips them too, because countryCode is then filled.
        bool overruled = loadSavedData && LoadSavedCountryCode() && code != "";
        if (!overruled && countryCode == "")
            yield return Wait.For(StartRoutine(GetCountryCodeViaGPS()));
        // Reached with "" when the position was not allowed or not found, and with "XX" when its
        // look-up failed. A given "XX" comes straight here, past the position.
        if (!overruled && !HasCode)
            yield return Wait.For(StartRoutine(GetCountryCodeViaIP()));
        Finish();
    }

    public bool LoadSavedCountryCode()
    {
        if (!saveCountryCode || !LocalSettings.Has(SavedCodeKey))
            return false;
        // Overwrites whatever Begin put there, so this has to run after it.
        countryCode = LocalSettings.Text(SavedCodeKey);
        return true;
    }

    public bool LoadData(string code)
    {
        countryName = countryData.GetCountryName(code);
        continentName = countryData.GetContinentName(code);
        done = true;
        return success = code is not ("" or UnknownCode);
    }

    protected override void OnStart()
    {
        // "XX" is tried again at the next start, because Finish stores it in the profile after a
        // failure.
        if (autoStart && UserSettings.Instance.Country is UserSettings.Unset or UnknownCode)
            Locate();
    }

    void Begin(string code, bool loadSavedData)
    {
        string what = countryCode == "" ? "Current Location" : countryCode;
        TqDebug.Log(
            $"Locate: {what}, {(loadSavedData ? "allowed to load saved location" : "ignoring saved data")}"
        );
        // The standard code for the United Kingdom is GB, so "UK" is turned into it before the
        // table is searched.
        countryCode = code == "UK" ? "GB" : code;
        statusMessage = countryName = continentName = "";
        done = success = false;
        // Starts from the centre of a known country. A code without a row, such as the empty one,
        // leaves lng and lat as they were.
        if (countryData.countryInfo.ElementAtOrDefault(countryData.GetCountryID(countryCode)) is { } country)
            (lng, lat) = (country.lng, country.lat);
    }

    void Finish()
    {
        if (!HasCode)
        {
            statusMessage = "Could not determine Location";
            countryCode = UnknownCode;
        }
        // Runs after the code has been settled, so a failure gets the names that belong to "XX"
        // and success becomes false.
        LoadData(countryCode);
        UserSettings.Instance.Country = countryCode;
        TqDebug.Log(
            $"CountryDetection.Locate: {(success ? "Located!" : "Could not locate.")} - {countryCode}, {countryName}, {continentName}"
        );
        // A failure is not saved, so it cannot replace a code saved earlier.
        if (success && saveCountryCode)
            LocalSettings.Set(SavedCodeKey, countryCode);
    }

    IEnumerable<Wait> GetCountryCodeViaGPS()
    {
        var location = PlatformServices.Location;
        if (!location.IsAllowed)
            yield break;
        location.Start();
        // Waits about 20 seconds at most, in 20 checks a second apart, and ends sooner once the
        // service leaves its initial state.
        for (
            int check = 0;
            check < LocationChecks && location.Status == ILocationService.State.Initializing;
            check++
        )
            yield return Wait.Seconds(1);
        // The fix is read while the service still runs; the stop then follows whether or not there
        // was one.
        bool found = TakeFix(location);
        location.Stop();
        if (!found)
            yield break;

        using var call = CountryLookups.ByPosition(
            Math.Clamp(lat, -90, 90),
            Math.Clamp(lng, -180, 180),
            lookupUserName,
            LookupSeconds
        );
        // Without a service address call is null, and null == false is false, so the loop ends at
        // once and the code becomes "XX".
        while (call?.Poll() == false)
            yield return Wait.Seconds(PollSeconds);
        countryCode = call == null ? UnknownCode : ReadPositionAnswer(call);
    }

    bool TakeFix(ILocationService location)
    {
        if (location.Status != ILocationService.State.Running)
        {
            TqDebug.Log(
                location.Status == ILocationService.State.Initializing
                    ? "LocationService timed out"
                    : "Unable to determine device location"
            );
            return false;
        }
        var fix = location.LastFix;
        TqDebug.Log(
            $"Location found: {fix.Latitude} {fix.Longitude} {fix.Altitude} {fix.Accuracy} {fix.Timestamp}"
        );
        (lng, lat) = (fix.Longitude, fix.Latitude);
        // Exactly 0, 0 is taken for a missing fix. countryCode then stays empty, which leads on to
        // the network look-up.
        if (lng == 0 && lat == 0)
            return false;
        TqDebug.Log($"lng: {lng}, lat: {lat}");
        return true;
    }

    /// <summary>
    /// Uses the first two characters alone, so "DE" with a line break after it still gives "DE". A
    /// page that begins with "&lt;!" gives "XX", as CodeOf accepts letters only.
    /// </summary>
    static string ReadPositionAnswer(HttpCall call)
    {
        if (!call.Succeeded || call.Text.StartsWith("<!"))
            TqDebug.Log(call.Error ?? call.Text);
        // The service's error texts begin with "ER", so Eritrea is left to the other look-up.
        return call is { Succeeded: true, Text.Length: > 1 } && !call.Text.StartsWith("ER")
            ? CountryLookups.CodeOf(call.Text[..2])
            : UnknownCode;
    }

    IEnumerable<Wait> GetCountryCodeViaIP()
    {
        using var call = CountryLookups.ByNetwork(LookupSeconds);
        while (call?.Poll() == false)
            yield return Wait.Frame;
        // Set before the answer is read, so a failed call or text that is not JSON leaves "XX".
        countryCode = UnknownCode;
        if (call is { Succeeded: true })
            ReadNetworkAnswer(call.Text);
        else
            TqDebug.Log($"CountryDetection IP lookup failed: {call?.Error ?? "no service is set"}");
    }

    void ReadNetworkAnswer(string text)
    {
        try
        {
            var answer = Json.Parse(text);
            countryCode = CountryLookups.CodeOf(answer["country"].Text);
            TqDebug.Log($"CountryCode from IP: {countryCode}");
            // "52.5,13.4" gives lat 52.5 and lng 13.4. With any other number of parts the
            // coordinates stay as they were.
            if (answer["loc"].Text.Split(',') is [var north, var east])
                (lat, lng) = (((Json)north).Float, ((Json)east).Float);
        }
        catch (JsonException error)
        {
            TqDebug.Log($"CountryDetection IP parse failed: {error.Message}");
        }
    }
}
