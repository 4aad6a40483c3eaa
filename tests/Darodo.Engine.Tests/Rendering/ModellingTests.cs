/*
 * Checks generated meshes and pictures by properties that can be measured. A table pairs each
 * solid with the volume that geometry gives it; one theory takes the names, builds the solids and
 * tests volume and facing. The other tests build their own shape, path, roof or picture and
 * measure creases, joins, shade, cuts and tiling.
 */
namespace Darodo.Engine.Tests;

public class ModellingTests
{
    /// <summary>
    /// A counter-clockwise L of area 2·1 + 1·1 = 3 with an inward corner at (1, 1), so an extrusion
    /// by 2 has volume 6.
    /// </summary>
    static readonly Vector2[] Ell = Outline.Of(0, 0, 2, 0, 2, 1, 1, 1, 1, 2, 0, 2);

    /// <summary>
    /// The expected volumes come from formulas: π·1²·2 = τ for the cylinder, 4π/3 ≈ 4.189 for the
    /// sphere, 2π²·2·0.5² ≈ 9.87 for the torus.
    /// </summary>
    static readonly Dictionary<string, (Func<Shape> Make, float Volume)> Solids = new()
    {
        ["box"] = (() => Shapes.Box(1, 2, 3), 6),
        ["bevelled box"] = (() => Shapes.BevelledBox(1, 2, 3, 0.02f), 6),
        ["cylinder"] = (() => Shapes.Cylinder(1, 2, 64), MathF.Tau),
        ["sphere"] = (() => Shapes.Sphere(1, 64), 4.189f),
        ["torus"] = (() => Shapes.Torus(2, 0.5f, 64, 48), 9.87f),
        ["hollow-cornered extrusion"] = (() => Shapes.Extrude(Ell, 2), 6),
        ["clockwise bevelled extrusion"] = (() => Shapes.Extrude([.. Ell.Reverse()], 2, 0.01f), 6),
        ["upright tube"] = (() => Shapes.Tube([default, new(0, 2, 0)], 1, 64), MathF.Tau),
        ["mirrored beam"] = (() => Shapes.Beam(new(2, 0, 0), new(2, 3, 0), 1, 1).Mirrored(), 6),
    };

    public static TheoryData<string> SolidNames => [.. Solids.Keys];

    [Theory]
    [MemberData(nameof(SolidNames))]
    public void Solids_are_closed_and_face_outwards(string name)
    {
        var solid = Solids[name].Make();

        Assert.InRange(solid.Volume / Solids[name].Volume, 0.99f, 1.01f);
        foreach (var corners in solid.Indices.Select(index => solid.Vertices[index]).Chunk(3))
        {
            // The order of the corners decides where this product points, so a triangle wound
            // backwards fails below. Smoothed normals lean away from their facet, hence a positive
            // dot product is enough.
            var front = Vector3.Cross(
                corners[1].Position - corners[0].Position,
                corners[2].Position - corners[0].Position
            );
            Assert.All(corners, corner => Assert.True(Vector3.Dot(corner.Normal, front) > 0));
        }
    }

    [Fact]
    public void Creases_stay_hard_while_round_sides_blend()
    {
        var normals = Shapes.Cylinder(1, 2).Vertices.Select(v => (v.Position, v.Normal));

        // A normal averaged over the rim would have an upward and an outward part of about 0.71
        // each and pass neither half of the test.
        Assert.All(
            normals,
            v =>
                Assert.True(MathF.Abs(v.Normal.Y) > 0.999f || Vector3.Dot(v.Normal, v.Position.Flat()) > 0.999f)
        );
    }

    [Fact]
    public void A_road_swept_round_a_closed_path_faces_up_and_meets_itself()
    {
        var path = new SmoothPath(Outline.Level(Outline.Circle(50, 16), 0), closed: true);
        var frames = path.Frames(5);
        var road = Shapes.Sweep(Outline.Of(-4, 0, 4, 0), frames);

        // Straight chords between the 16 points would add up to 312.1 against 314.2 for the
        // circle, so a tolerance of 1 demands a curve.
        Assert.Equal(MathF.Tau * 50, path.Length, tolerance: 1);
        Assert.True(Vector3.Distance(frames[0].Point(new(4, 0)), frames[^1].Point(new(4, 0))) < 0.01f);
        Assert.All(road.Vertices, v => Assert.True(v.Normal.Y > 0.99f));
    }

    [Fact]
    public void Baked_shade_falls_under_a_roof_and_nowhere_else()
    {
        var roof = new TriangleTree(Shapes.Box(6, 0.1f, 6).Moved(0, 0.5f, 0));
        var floor = Shapes.Floor(20, 20, 2, 2).Occluded(2, darkest: 0, blockers: roof);

        // The roof reaches 3 from the middle and the outer vertices lie 10 away, so the vertex at
        // the origin alone is shaded.
        Assert.All(
            floor.Vertices,
            v => Assert.Equal(v.Position == default ? 0 : 1, v.Color.R, tolerance: 0.15f)
        );
        Assert.Equal(0.55f, roof.Cast(new(0, 5, 0), Direction.Down)!.Value.Point.Y, tolerance: 1e-4f);
    }

    [Fact]
    public void A_recess_cut_into_a_solid_leaves_it_closed()
    {
        var opening = Outline.Limits(Outline.Rectangle(1, 0.5f), v => new(v.Position.X, v.Position.Y));
        // The last limit picks faces by their normal; without it the back of the box would be cut
        // as well.
        var (panel, rest) = Shapes.Box(2, 2, 2).Split([.. opening, v => v.Normal.Z - 0.5f]);
        var inwards = new Vector3(0, 0, -0.4f);

        // The recess takes 1 · 0.5 · 0.4 = 0.2 out of 2³ = 8, and the walls bridge the gap that
        // moving the panel opens.
        Assert.Equal(
            8 - 0.2f,
            new Shape(rest, panel.Moved(inwards), panel.Walls(inwards)).Volume,
            tolerance: 1e-3f
        );
    }

    [Fact]
    public void Noise_and_strokes_tile()
    {
        var picture = new Painting(16, 16, Color.Black).Disc(0, 0.5f, 0.2f, Color.White);

        // The centre of pixel 15 is at 15.5 / 16 ≈ 0.97, within 0.2 of the disc's centre only if
        // the stroke wraps round the edge.
        Assert.Equal(Color.White, picture[15, 8]);
        Assert.Equal(Color.Black, picture[8, 8]);
        Assert.Equal(Noise.Tiled(0, 0.3f, 5, 3), Noise.Tiled(1, 1.3f, 5, 3), tolerance: 1e-4f);
        Assert.Equal(Noise.Cells(0, 0.3f, 5).Edge, Noise.Cells(1, 0.3f, 5).Edge, tolerance: 1e-4f);
    }
}
