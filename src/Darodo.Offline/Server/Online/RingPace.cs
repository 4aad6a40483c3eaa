namespace Darodo.Offline;

/// <summary>How a computer driver gets round one track in one direction, from the measured laps and the recorded runs.</summary>
sealed class RingPace
{
    readonly int[] levels;
    readonly float[] speeds;
    readonly float[][] points; // distance (m), speed (km/h), deviation (m)

    public RingPace(int track, bool forward, Player player)
    {
        var table = RivalLaps.Instance.laps;
        var ring = table["rings"].First(ring => IsOn(ring, track) && ring["direction"].Int > 0 == forward);
        levels = table["levels"].Rows(level => level.Int);
        speeds = ring["lapSeconds"].Rows(seconds => ring["metres"].Float / seconds.Float);

        float[] recorded = table["runs"][Key(track, forward)].Rows(number => number.Float);
        points =
        [
            .. (recorded.Length > 0 ? recorded : player.Runs.GetValueOrDefault(Key(track, forward), [])).Chunk(
                3
            ),
        ];
    }

    public static string Key(int track, bool forward) => $"{track}{(forward ? '+' : '-')}";

    public static bool IsMeasured(int track) => RivalLaps.Instance.laps["rings"].Any(ring => IsOn(ring, track));

    /// <summary>The average over a lap, in metres a second, of a car with upgrades of that level.</summary>
    public float SpeedAt(int level)
    {
        int below = Math.Clamp(
            Array.FindLastIndex(levels, measured => measured <= level),
            0,
            levels.Length - 2
        );
        float share = (float)(level - levels[below]) / (levels[below + 1] - levels[below]);
        return float.Lerp(speeds[below], speeds[below + 1], Maths.Saturate(share));
    }

    /// <summary>The recorded run, quickened or slowed to that average speed.</summary>
    public Json RunAt(float metresASecond)
    {
        // The points are evenly spaced along the road, so it is the time between them that averages.
        float factor =
            metresASecond * Maths.KmhPerMps * points.Sum(point => 1 / point[1]) / Math.Max(points.Length, 1);
        return Json.Array(
            points.SelectMany(point => new Json[] { point[0], MathF.Round(point[1] * factor), point[2] })
        );
    }

    static bool IsOn(Json ring, int track) => ring["track"].Text == EnumHandler.GetTrackNameByID(track);
}
