/*
 * Works out the height of the land at any point round a track and turns it into meshes. The
 * constructor grades each grid point once into arrays that stay unchanged afterwards: road bed
 * close to a road, natural land farther off. HeightAt reads between those points, and outside the
 * grid hands over to Beyond, where hills rise with distance. Tiles meshes the grid and
 * Surroundings the ring, both taking their normals from the same heights.
 */
using System.Runtime.CompilerServices;

namespace Darodo.Content;

/// <summary>The land of a track: a grid cut and filled to carry the road, and a coarse ring of hills out to the horizon.</summary>
sealed class Landscape
{
    const float Cell = 13;
    const int CellsPerTile = 10;
    const float Margin = 150;
    const float BelowRoad = 0.45f;
    const float RingDepth = 1100;

    readonly Track track;
    readonly int columns,
        rows;
    readonly float[] heights;
    readonly bool[] underRoad;

    public Landscape(Track track)
    {
        this.track = track;
        var extent = track.Course.Extent.Grown(Margin);
        (columns, rows) = (CellsAcross(extent.Size.X), CellsAcross(extent.Size.Z));
        // Area has to be set before the grading below, since GridPoint counts from its corner.
        // Each index then writes only its own entries, so the points can be graded in parallel.
        Area = Bounds.Around(extent.Centre.Flat(), new(columns * Cell, 0, rows * Cell));
        heights = new float[(columns + 1) * (rows + 1)];
        underRoad = new bool[heights.Length];
        Parallel.For(
            0,
            heights.Length,
            i => (heights[i], underRoad[i]) = Graded(GridPoint(i % (columns + 1), i / (columns + 1)))
        );

        // Rounds up to whole tiles: 1000 m is 7.7 tiles of 130 m, so it gets 80 cells and covers
        // 1040 m.
        static int CellsAcross(float size) => Maths.Ceiling(size / Cell / CellsPerTile) * CellsPerTile;
    }

    /// <summary>What the grid covers on the map.</summary>
    public Bounds Area { get; }

    public Vector3 OnGround(Vector3 point) => point with { Y = HeightAt(point) };

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public float HeightAt(Vector3 point)
    {
        var place = (point - Area.Min) / Cell;
        // The far edges count as outside, because the blend below also reads the next column and
        // row.
        if (place.X < 0 || place.Z < 0 || place.X >= columns || place.Z >= rows)
            return Beyond(point);
        var (x, z) = (place.X % 1, place.Z % 1);
        // With 80 columns, place (2.25, 3.5) gives index 3 * 81 + 2 = 245, and the row after it
        // starts at 326.
        int at = (int)place.Z * (columns + 1) + (int)place.X;
        return float.Lerp(
            float.Lerp(heights[at], heights[at + 1], x),
            float.Lerp(heights[at + columns + 1], heights[at + columns + 2], x),
            z
        );
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public Vector3 NormalAt(Vector3 point)
    {
        var (east, north) = (Direction.Right * Cell / 2, Direction.Forward * Cell / 2);
        // The samples lie one cell apart, so Cell is the upright part: ground that climbs 1.3 m
        // eastwards gives (-1.3, 13, 0), leaning west.
        return Vector3.Normalize(
            new(
                HeightAt(point - east) - HeightAt(point + east),
                Cell,
                HeightAt(point - north) - HeightAt(point + north)
            )
        );
    }

    /// <summary>The grid in squares, with texture coordinates in metres.</summary>
    public IEnumerable<Shape> Tiles() =>
        from row in Enumerable.Range(0, rows / CellsPerTile)
        from column in Enumerable.Range(0, columns / CellsPerTile)
        select Tile(column * CellsPerTile, row * CellsPerTile);

    /// <summary>The land outside the grid, in sectors.</summary>
    public IEnumerable<Model> Surroundings()
    {
        const int Sectors = 12;
        var (across, deep) = track.Style.Hills > 200 ? (22, 10) : (12, 6);
        for (int sector = 0; sector < Sectors; sector++)
        {
            // Neighbouring sectors meet on the same bearing, and normals come from the land
            // instead of the mesh, so no seam shows in the light.
            var hills = Shapes
                .Grid(
                    across,
                    deep,
                    (u, v) => RingPoint(MathF.Tau * (sector + u) / Sectors, v),
                    creaseDegrees: 180
                )
                .Where((centre, _) => !IsSunken(centre.Y))
                .With(vertex => vertex with { Normal = NormalAt(vertex.Position) })
                .Painted(vertex => track.GroundColor(vertex.Position, vertex.Normal))
                .MappedFromAbove(track.Style.HillCover.Tile);
            if (hills.TriangleCount > 0)
                yield return new Model().Take(track.Style.HillCover, hills);
        }
    }

    Vector3 RingPoint(float bearing, float share)
    {
        var outwards = new Vector3(MathF.Sin(bearing), 0, MathF.Cos(bearing));
        // Distance from the centre to the grid's border on this bearing: due east it is just
        // HalfSize.X.
        float edge =
            1 / MathF.Max(MathF.Abs(outwards.X) / Area.HalfSize.X, MathF.Abs(outwards.Z) / Area.HalfSize.Z);
        // The ring starts two cells inside the grid and 2 m lower, which tucks its inner edge
        // under the tiles.
        var point = Area.Centre + outwards * (edge - 2 * Cell + RingDepth * share);
        return point with { Y = Beyond(point) - (share == 0 ? 2 : 0) };
    }

    float Beyond(Vector3 point)
    {
        float natural = track.LandAt(point.X, point.Z);
        // Land under water gets no hills, or they would lift the bed out of it.
        if (IsSunken(natural))
            return natural;
        float outside = (point - Area.Nearest(point)).Flat().Length();
        return natural + track.Style.Hills * Noise.Ramp(60, 900, outside) * Ridges(point / 560);
    }

    /// <summary>Sharp crests, with smaller ones on their flanks.</summary>
    float Ridges(Vector3 point)
    {
        // Noise of 0.5 gives a crest of 1, falling to 0 at noise of 0 or 1; the fold in the middle
        // makes the edge sharp.
        float Crest(float scale) =>
            1 - MathF.Abs(2 * Noise.At(point.X * scale, point.Z * scale, seed: track.Id) - 1);
        float main = Crest(1);
        return 0.12f + main * main * (0.5f + 0.3f * Crest(2.7f)) + 0.13f * Crest(6.1f);
    }

    /// <summary>
    /// Without water the comparison is with null and so false: nothing is sunken.
    /// </summary>
    bool IsSunken(float height) => height < track.Style.Water?.Level - 2;

    Vector3 GridPoint(int column, int row) => Area.Min + new Vector3(column, 0, row) * Cell;

    (float Height, bool UnderRoad) Graded(Vector3 point)
    {
        var (road, (distance, gap)) = track
            .Roads.Select(road => (road, road.Nearest(point)))
            .MinBy(found => found.Item2.Gap);
        float wall = road.WallAt(distance);
        // Takes the lower of the two road edges, so that the ground stays beneath a banked road.
        float bed = MathF.Min(road.PointAt(distance, -wall).Y, road.PointAt(distance, wall).Y) - BelowRoad;
        float natural = track.LandAt(point.X, point.Z);
        // With a wall at 8 m the bed reaches to 17 m and blends into natural land by 78 m, or by
        // 18 m where that land is sunken.
        float graded = float.Lerp(
            bed,
            natural,
            Noise.Ramp(wall + 9, wall + (IsSunken(natural) ? 10 : 70), gap)
        );
        // Under a bridge the land may be cut but not filled, and it stays visible.
        bool bridged = road.IsLap && track.Style.Bridges.Any(bridge => bridge.Holds(distance));
        return bridged ? (MathF.Min(natural, graded), false) : (graded, gap < wall - 1);
    }

    Shape Tile(int firstColumn, int firstRow)
    {
        var tile = new Shape();
        var hidden = new List<bool>();
        for (int row = 0; row <= CellsPerTile; row++)
        for (int column = 0; column <= CellsPerTile; column++)
        {
            int at = (firstRow + row) * (columns + 1) + firstColumn + column;
            var point = GridPoint(firstColumn + column, firstRow + row) with { Y = heights[at] };
            var normal = NormalAt(point);
            tile.Vertices.Add(new(point, normal, new(point.X, point.Z), track.GroundColor(point, normal)));
            hidden.Add(underRoad[at] || IsSunken(point.Y));
            if (row == 0 || column == 0)
                continue;
            // Rows hold 11 vertices, so the one below is 11 back: at row 1, column 1, here is 12
            // and below is 1.
            var (here, below) = (hidden.Count - 1, hidden.Count - CellsPerTile - 2);
            AddUnlessHidden(below - 1, here - 1, here);
            AddUnlessHidden(below - 1, here, below);
        }
        return tile;

        void AddUnlessHidden(int a, int b, int c)
        {
            // One visible corner keeps the triangle, so the land runs on a little under the road
            // and the water instead of ending short of them.
            if (!hidden[a] || !hidden[b] || !hidden[c])
                tile.AddTriangle(a, b, c);
        }
    }
}
