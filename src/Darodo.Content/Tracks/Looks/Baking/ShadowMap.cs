/*
 * Draws the triangles of all casters into a grid laid square to the ground, sliding each point
 * along the light's direction so that all points on one ray fall on the same texel. A texel keeps
 * the greatest height drawn there, and a point is in shadow when that height is above its own. The
 * constructor does all the drawing; afterwards the grid is only read, by TopAt and LightAt.
 */
using System.Runtime.CompilerServices;

namespace Darodo.Content;

/// <summary>The scenery as seen from one direction: for each ray that meets level ground, the highest thing in its way.</summary>
sealed class ShadowMap
{
    const int RowsPerBand = 64;

    readonly Vector2 slant;
    readonly Vector2 origin;
    readonly float texel;
    readonly int columns,
        rows;
    readonly float[] tops;

    /// <param name="casters">Shapes, each with the texture whose clear parts let light through, if any.</param>
    public ShadowMap(
        Bounds area,
        Vector3 towardsLight,
        float texel,
        IReadOnlyList<(Shape Shape, Texture? Holes)> casters
    )
    {
        this.texel = texel;
        // How far a ray moves sideways for each metre it climbs, so the light must come from above
        // the horizon. With a slant of 1 along X and a texel of 0.5, a point 10 m up lands 20
        // columns before its foot.
        slant = new Vector2(towardsLight.X, towardsLight.Z) / towardsLight.Y;
        // Chosen so that the area at its middle height fills the grid from (0, 0); higher or lower
        // points slide and may fall off its edges.
        origin = new Vector2(area.Min.X, area.Min.Z) - slant * area.Centre.Y;
        (columns, rows) = ((int)(area.Size.X / texel), (int)(area.Size.Z / texel));
        tops = GC.AllocateUninitializedArray<float>(columns * rows);
        Array.Fill(tops, float.MinValue);
        // Kept in order, because spans[i] must belong to casters[i].
        var spans = casters.AsParallel().AsOrdered().Select(caster => RowsOf(caster.Shape)).ToArray();
        // Each band writes only its own rows, so DrawRow needs no lock. The extra band takes the
        // remainder: 200 rows make four, the last from 192 to 200. When nothing remains it is
        // empty.
        Parallel.For(
            0,
            rows / RowsPerBand + 1,
            band =>
            {
                var (first, end) = (band * RowsPerBand, Math.Min(rows, (band + 1) * RowsPerBand));
                for (int i = 0; i < casters.Count; i++)
                    if (spans[i].Max >= first && spans[i].Min <= end)
                        Draw(casters[i].Shape, casters[i].Holes, first, end);
            }
        );
    }

    /// <summary>The height of the highest thing on the ray through a point.</summary>
    public float TopAt(Vector3 point)
    {
        var place = Project(point);
        return Top((int)(place.X + 0.5f), (int)(place.Y + 0.5f));
    }

    /// <summary>From 0 in shadow to 1 in the light, with a soft edge.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public float LightAt(Vector3 point)
    {
        var place = Project(point);
        var (x, y) = ((int)place.X, (int)place.Y);
        // Heights are compared first and the answers blended, since a blend of heights would be
        // the height of nothing. With the left two texels in shadow and the place a quarter of the
        // way across, the light is 0.25.
        return float.Lerp(
            float.Lerp(Lit(x, y), Lit(x + 1, y), place.X - x),
            float.Lerp(Lit(x, y + 1), Lit(x + 1, y + 1), place.X - x),
            place.Y - y
        );

        float Lit(int column, int row) => Top(column, row) > point.Y ? 0 : 1;
    }

    /// <summary>
    /// As uint a negative index becomes huge, so one comparison checks both ends. Outside the grid
    /// nothing stands in the light.
    /// </summary>
    float Top(int column, int row) =>
        (uint)column < columns && (uint)row < rows ? tops[row * columns + column] : float.MinValue;

    Vector2 Project(Vector3 point) => (new Vector2(point.X, point.Z) - slant * point.Y - origin) / texel;

    (float Min, float Max) RowsOf(Shape shape)
    {
        // A shape without vertices keeps these limits, and so meets no band.
        var (min, max) = (float.MaxValue, float.MinValue);
        foreach (var vertex in shape.Vertices)
        {
            float row = Project(vertex.Position).Y;
            (min, max) = (MathF.Min(min, row), MathF.Max(max, row));
        }
        return (min, max);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Draw(Shape shape, Texture? holes, int firstRow, int endRow)
    {
        for (int i = 0; i < shape.Indices.Count; i += 3)
        {
            var (a, b, c) = (CornerAt(i), CornerAt(i + 1), CornerAt(i + 2));
            if (a.Row > b.Row)
                (a, b) = (b, a);
            if (b.Row > c.Row)
                (b, c) = (c, b);
            if (a.Row > b.Row)
                (a, b) = (b, a);
            // The corners are now sorted by row. With rows 2.3, 4.6 and 7, this draws 3 to 6,
            // turning from the edge a-b to b-c at 5. A row lies at or after its edge's start and
            // strictly before its end, so Crossing never divides by zero, and flat triangles draw
            // nothing.
            for (int row = Math.Max(firstRow, Maths.Ceiling(a.Row)); row < endRow && row < c.Row; row++)
                DrawRow(
                    row,
                    Crossing(a, c, row),
                    row < b.Row ? Crossing(a, b, row) : Crossing(b, c, row),
                    holes
                );
        }

        Corner CornerAt(int index)
        {
            var vertex = shape.Vertices[shape.Indices[index]];
            var place = Project(vertex.Position);
            return new(place.Y, new(place.X, vertex.Position.Y, vertex.Uv.X, vertex.Uv.Y));
        }

        static Vector4 Crossing(Corner from, Corner to, int row) =>
            Vector4.Lerp(from.Values, to.Values, (row - from.Row) / (to.Row - from.Row));
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void DrawRow(int row, Vector4 left, Vector4 right, Texture? holes)
    {
        if (left.X > right.X)
            (left, right) = (right, left);
        // If both ends share a column this divides by zero, but then the loop below has no steps
        // and the result goes unused.
        var step = (right - left) / (right.X - left.X);
        byte[]? pixels = holes?.Pixels;
        for (int column = Math.Max(0, Maths.Ceiling(left.X)); column < columns && column < right.X; column++)
        {
            var here = left + step * (column - left.X);
            ref float top = ref tops[row * columns + column];
            if (here.Y > top && (pixels is null || pixels[PixelOf(holes!, here.Z, here.W) * 4 + 3] > 100))
                top = here.Y;
        }
    }

    /// <summary>
    /// Only the fraction of u and v counts, so textures repeat: -0.25 reads at 0.75. Scaling by the
    /// size less one keeps the index inside even if the fraction rounds up to 1.
    /// </summary>
    static int PixelOf(Texture texture, float u, float v) =>
        (int)((v - MathF.Floor(v)) * (texture.Height - 1)) * texture.Width
        + (int)((u - MathF.Floor(u)) * (texture.Width - 1));

    /// <summary>The values are the column, the height and the texture coordinates.</summary>
    readonly record struct Corner(float Row, Vector4 Values);
}
