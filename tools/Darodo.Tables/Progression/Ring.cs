using System.Text.Json;
using Darodo.Career;

namespace Darodo.Tables;

/// <summary>A track in one direction, with the lap times measured on it at a few upgrade levels.</summary>
sealed record Ring(int Track, int Direction, int[] Levels, double[] LapSeconds)
{
    const string Source = "campaign/rings.json";
    const double RaceSeconds = 140;
    const double StandingStartSeconds = 3;
    const int FirstTrialLevels = 4; // the first chapter forgives a crash

    public static Ring[] ReadAll(TableSet tables)
    {
        var file = tables.ReadSource(Source);
        int[] levels = file["levels"].Deserialize<int[]>() ?? [];
        return [.. (file["rings"]?.AsArray() ?? []).Select(row => Read(row!, levels))];
    }

    public int LapsFor(int level) => Math.Clamp((int)Math.Round(RaceSeconds / Lap(level)), 2, 4);

    /// <summary>Five eliminations, about half a lap apart.</summary>
    public int EliminationSeconds(int level) => (int)Math.Clamp(Lap(level) / 2, 24, 30);

    /// <summary>The times of the first five places. The best allows for a car some levels behind, and for slips, which cost more at speed.</summary>
    public int[] TargetTimes(int level, int laps)
    {
        double clean = StandingStartSeconds + laps * Lap(level - 3);
        double slack = level < FirstTrialLevels ? 1.12 : 1.05 + 0.0009 * level;
        return [.. Enumerable.Range(0, 5).Select(place => (int)Math.Ceiling(clean * (slack + 0.04 * place)))];
    }

    double Lap(int level)
    {
        int upper = Array.FindIndex(Levels, measured => measured >= level);
        if (upper <= 0)
            return upper == 0 ? LapSeconds[0] : LapSeconds[^1];
        double share = (double)(level - Levels[upper - 1]) / (Levels[upper] - Levels[upper - 1]);
        return double.Lerp(LapSeconds[upper - 1], LapSeconds[upper], share);
    }

    static Ring Read(JsonNode row, int[] levels)
    {
        int track = EnumHandler.GetTrackIDByName((string?)row["track"]);
        double[] laps = row["lapSeconds"].Deserialize<double[]>() ?? [];
        if (track < 0 || laps.Length == 0 || laps.Length != levels.Length || laps.Min() <= 0)
            throw new InvalidDataException(
                $"data/{Source}: {row.ToJsonString()} needs a track code and a lap time for each level"
            );
        return new(track, (int?)row["direction"] ?? 1, levels, laps);
    }
}
