using System.Globalization;

namespace Darodo.Career;

// How long the game has been installed, and on how many days it was played.
public sealed partial class GlobalClass
{
    const string FirstLaunchKey = "FirstLaunchDate";
    const string LastPlayedKey = "LastDayPlayed";
    const string DaysPlayedKey = "PlaytimeSeparateDays";

    static DateTime LocalNow => TickClock.UtcNow.ToLocalTime();
    static string NowText => LocalNow.ToString(CultureInfo.InvariantCulture);

    /// <summary>A new day counts only when 24 hours have passed since the previous call.</summary>
    public void IncrementPlaytimeSeparateDays()
    {
        NoteFirstLaunch();
        if (!LocalSettings.Has(LastPlayedKey))
            SignedSettings.Set(DaysPlayedKey, 1);
        else if (GetDaysSince(LocalSettings.Text(LastPlayedKey)) > 0)
            SignedSettings.Set(DaysPlayedKey, SignedSettings.Int(DaysPlayedKey) + 1);
        SignedSettings.Set(LastPlayedKey, NowText);
    }

    public int GetPlaytimeSeparateDays()
    {
        if (!SignedSettings.Has(DaysPlayedKey))
            SignedSettings.Set(DaysPlayedKey, 1);
        return SignedSettings.Int(DaysPlayedKey, 1);
    }

    /// <summary>Whole days; a text that is no date counts as the earliest one.</summary>
    public long GetDaysSince(string date)
    {
        var then = DateTime.TryParse(date, CultureInfo.InvariantCulture, out var parsed)
            ? parsed
            : DateTime.MinValue;
        return (LocalNow - then).Days;
    }

    static void NoteFirstLaunch()
    {
        if (!LocalSettings.Has(FirstLaunchKey))
            SignedSettings.Set(FirstLaunchKey, NowText);
    }
}
