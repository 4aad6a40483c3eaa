namespace Darodo.Content;

/// <summary>
/// Where the loose ground along the walls of a road begins. There is none under a roof, on a bridge, on the grid, or where
/// cars cross from one road to the other.
/// </summary>
sealed class Verge(Track track, Course road)
{
    /// <summary>Metres by which the road's bed reaches behind the walls.</summary>
    public const float BehindWall = 1;

    const float LapWidth = 3;
    const float ShortcutWidth = 5.4f;
    const float GridReach = 62;
    const float Taper = 36;

    readonly Stretch[] paved = road.IsLap
        ? [.. track.Tunnels, .. track.Style.Bridges, new(-GridReach, GridReach)]
        : [];

    /// <summary>How far the paving reaches from the centre line. Where there is no verge, that is to behind the wall.</summary>
    public float PavedAt(float distance)
    {
        float bed = road.WallAt(distance) + BehindWall;
        if (track.Style.Verge is null)
            return bed;
        float open = paved.Select(stretch => GapTo(stretch, distance)).DefaultIfEmpty(Taper).Min();
        return bed
            - (BehindWall + (road.IsLap ? LapWidth : ShortcutWidth))
                * Noise.Ramp(0, Taper, open)
                * Noise.Ramp(12, 44, ClearanceOfOtherRoad(distance));
    }

    /// <summary>Metres from the centre line to the nearest wall of the other road.</summary>
    public float ClearanceOfOtherRoad(float distance) =>
        track
            .Roads.Where(other => other != road)
            .Select(other => other.Clearance(road.PointAt(distance)))
            .DefaultIfEmpty(100)
            .Min();

    float GapTo(Stretch stretch, float distance)
    {
        float half = road.Length / 2;
        return MathF.Abs(Maths.Wrap(distance - stretch.Middle + half, road.Length) - half) - stretch.Length / 2;
    }
}
