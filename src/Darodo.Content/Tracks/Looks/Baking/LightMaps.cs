/*
 * Bakes the light on the road and the land into textures, so that the ground materials look it up
 * and need not work it out. ForRoad and ForLand each choose a grid, have Paint fill it row by row
 * from BakedLight, and hand the map to Material with the scale and offset that lead from metres to
 * the map. ForVerge paints nothing and copies a finished road material, so ForRoad has to come
 * first. Every pixel goes through Pack, with light in the colour channels and drift in alpha.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Darodo.Content;

/// <summary>Paints the large maps of the ground shader, and makes the materials that use them.</summary>
/// <param name="coarseness">1 for a race; more for a picture that is wanted quickly.</param>
sealed class LightMaps(Track track, BakedLight light, float coarseness)
{
    const float RoadSpan = 28;
    const int RoadColumns = 168;
    /// <summary>
    /// Light is looked up every fourth column, about 0.67 m apart, and blended between; wear is
    /// still worked out for each column of 0.17 m.
    /// </summary>
    const int ColumnsPerLightSample = 4;
    const int MostRoadRows = 4096;
    const float RoadRowLength = 0.6f;
    const float RoadStretch = 1.35f; // the grain is drawn out along the road, which is always seen foreshortened
    const float LandTexel = 1.9f;

    public Material ForRoad(Course road)
    {
        // A 1200 m road gets 2000 rows, or 1000 at a coarseness of 2. Beyond about 2458 m the cap
        // holds at full quality and the rows grow longer instead.
        int rows = Math.Min(MostRoadRows, (int)(road.Length / RoadRowLength / coarseness));
        var wear = new RoadWear(track, road);
        var map = Paint(
            RoadColumns,
            rows,
            (row, pixels) => PaintRoadRow(road, wear, (row + 0.5f) / rows * road.Length, pixels)
        );
        var bed = track.Style.Roadbed;
        // Scale, then offset: lanes from -14 to 14 m run from 0 to 1 across the map, and one
        // length of the road fills it the other way.
        return Material(bed, RoadTile(road, bed, RoadStretch), map, new(1 / RoadSpan, 1 / road.Length, 0.5f, 0))
            .Set("_Drift", track.Style.Drift.WithAlpha(1))
            .Set("_Sheen", track.Style.Sheen)
            .Set("_Ripples", Finishes.Ripples.Texture)
            .Set("_Puddles", track.Style.Puddles);
    }

    /// <summary>The loose ground beside a road, which shares the road's map.</summary>
    public Material ForVerge(Course road, Material paving)
    {
        // A clone, so that the settings below leave the paving as it is while the light map is
        // kept.
        var verge = paving.Clone("Verge");
        var finish = track.Style.VergeFinish;
        verge.Texture = finish.Texture;
        verge.TextureScale = Vector2.One / RoadTile(road, finish, 1);
        return verge.Set("_Drift", Color.Clear).Set("_Sheen", 0).Set("_Puddles", 0);
    }

    public Material ForLand(Landscape land)
    {
        var (corner, size) = (land.Area.Min, land.Area.Size);
        var (columns, rows) = ((int)(size.X / LandTexel / coarseness), (int)(size.Z / LandTexel / coarseness));
        var map = Paint(
            columns,
            rows,
            (row, pixels) =>
            {
                for (int column = 0; column < columns; column++)
                {
                    var point = land.OnGround(
                        corner + size * new Vector3((column + 0.5f) / columns, 0, (row + 0.5f) / rows)
                    );
                    float patches = 0.9f + 0.2f * Noise.Tiled(point.X / 900, point.Z / 900, 130);
                    pixels[column] = Pack(light.At(point, land.NormalAt(point), 0.7f) * patches, 0);
                }
            }
        );
        // Keeps filtering at the rim from blending in the opposite edge of the land.
        map.Wrap = TextureWrap.Clamp;
        var ground = track.Style.Ground;
        return Material(
            ground,
            new(ground.Tile),
            map,
            new(1 / size.X, 1 / size.Z, -corner.X / size.X, -corner.Z / size.Z)
        );
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void PaintRoadRow(Course road, RoadWear wear, float distance, Span<uint> pixels)
    {
        var frame = road.FrameAt(distance);
        // 168 / 4 + 1 = 43 samples. The extra one lies just past the last column, so that column
        // 167 can blend samples 41 and 42 by 0.75.
        Span<Vector3> lights = stackalloc Vector3[RoadColumns / ColumnsPerLightSample + 1];
        for (int i = 0; i < lights.Length; i++)
            lights[i] = light.At(frame.Point(new(LaneOf(i * ColumnsPerLightSample), 0)), frame.Up, 0.15f);

        var row = wear.RowAt(distance);
        for (int column = 0; column < RoadColumns; column++)
        {
            var (sample, between) = Math.DivRem(column, ColumnsPerLightSample);
            var lit = Vector3.Lerp(lights[sample], lights[sample + 1], (float)between / ColumnsPerLightSample);
            var (brightness, drift) = row.At(LaneOf(column));
            pixels[column] = Pack(lit * brightness, drift);
        }

        static float LaneOf(int column) => ((column + 0.5f) / RoadColumns - 0.5f) * RoadSpan;
    }

    /// <summary>A whole number of tiles, so that the lap has no seam.</summary>
    static Vector2 RoadTile(Course road, Finish finish, float stretch) =>
        new(finish.Tile, road.Length / MathF.Round(road.Length / finish.Tile / stretch));

    Material Material(Finish grain, Vector2 tile, Texture map, Vector4 mapTiling) =>
        TrackShaders
            .InHaze(
                new(TrackShaders.Ground, grain.Name)
                {
                    Texture = grain.Texture,
                    TextureScale = Vector2.One / tile,
                },
                track.Atmosphere
            )
            .Set("_LightMap", map)
            .Set("_LightTiling", mapTiling);

    /// <summary>
    /// Light is halved to leave room above full brightness: 1 is stored as 0.5, and a reader must
    /// double it.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static uint Pack(Vector3 light, float drift) => Color.FromVector(new(light / 2, drift)).Pack();

    static Texture Paint(int columns, int rows, Action<int, Span<uint>> paintRow)
    {
        byte[] bytes = new byte[columns * rows * 4];
        // Rows are painted at once on several threads. Each call gets only its own slice of the
        // bytes, so paintRow must change nothing that the rows share.
        Parallel.For(
            0,
            rows,
            row => paintRow(row, MemoryMarshal.Cast<byte, uint>(bytes.AsSpan(row * columns * 4, columns * 4)))
        );
        return new(columns, rows, bytes)
        {
            Name = "Light map",
            Filter = TextureFilter.Linear,
            IsOnlyDrawn = true,
        };
    }
}
