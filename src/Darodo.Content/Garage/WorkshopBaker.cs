/*
 * Computes the workshop's light once, so that its pieces can be drawn with cheap unlit materials.
 * The constructor gathers what casts shadows, and Bake then works on all pieces side by side.
 * Furnishings get light from LightAt at each vertex and a mirrored copy below the floor, the floor
 * gets it as a texture, and the turntable has its light painted by formula. The pieces share the
 * room and the shadow tree, which must only be read while Bake runs.
 */
namespace Darodo.Content;

/// <summary>Turns the workshop's plan into meshes with their light baked in.</summary>
sealed class WorkshopBaker
{
    /// <summary>
    /// The floor is a square that reaches equally far to each side of the middle.
    /// </summary>
    const float Side = 2 * WorkshopPlan.Reach;
    const int FloorSamples = 96;
    const float Radius = WorkshopPlan.TurntableRadius;
    /// <summary>
    /// The floor lies below the showroom's origin, so its level negated is the height of the deck
    /// above it.
    /// </summary>
    const float Top = -WorkshopPlan.FloorLevel;

    static readonly Shader FloorShader = ShaderFiles.Define("Workshop floor", "workshop-floor");
    static readonly Color Ambient = new(0.13f, 0.17f, 0.26f);

    readonly Model room = WorkshopPlan.Room();
    readonly TriangleTree blockers;

    /// <summary>
    /// Glowing parts are left out, or a lamp's own body would shut in its light. The room is set by
    /// its initialiser before this runs.
    /// </summary>
    public WorkshopBaker() =>
        blockers = new(new Shape(room.Parts.Where(part => !part.Key.Glows).Select(part => part.Value)));

    public IEnumerable<Lamp> Lamps => room.Lamps;

    public (Mesh Mesh, Material Material)[] Bake()
    {
        Func<(Shape Shape, Material Material)>[] pieces =
        [
            .. room.Parts.Select(part => Furnishing(part.Key, part.Value)),
            Floor,
            Turntable,
            TurntableRim,
        ];
        // Each piece writes only to its own slot, so the threads need no lock and the order of the
        // list is kept.
        var baked = new (Mesh, Material)[pieces.Length];
        // Not a parallel query: one within another leaves the pool's threads all waiting for each other.
        Parallel.For(
            0,
            pieces.Length,
            i =>
            {
                var (shape, material) = pieces[i]();
                baked[i] = (shape.ToMesh("Workshop", onlyDrawn: true), material);
            }
        );
        return baked;
    }

    /// <summary>
    /// Returns the work undone, so that the lighting happens on Bake's threads and not while the
    /// list is put together.
    /// </summary>
    Func<(Shape, Material)> Furnishing(Finish finish, Shape shape) =>
        () => (WithReflection(Lit(finish, shape)), Unlit(finish.Texture));

    static Material Unlit(Texture? texture) => new(Shader.Unlit) { Texture = texture };

    /// <summary>
    /// The copy fades with height, from full at the floor to 0.2 at 4.4, above which faces are
    /// dropped. Shading must come before the flip: at height 2 it gives 0.64, but at -2 it would
    /// brighten to 1.36.
    /// </summary>
    static Shape WithReflection(Shape shape) =>
        shape
        + shape
            .Where((centre, _) => centre.Y < 4.4f)
            .Shaded(vertex => 1 - vertex.Position.Y / 5.5f)
            .Scaled(1, -1, 1);

    /// <summary>
    /// The divisor is a little more than the foot's full width of 2 * Radius + 0.12, so the whole
    /// turntable stays inside the picture.
    /// </summary>
    static (Shape, Material) Turntable()
    {
        var deck = new Painting(1024, 1024, (u, v) => DeckColor(new Vector2(u, v) * 2 - Vector2.One));
        return (
            Kit.Turned(72, Radius + 0.06f, 0, Radius, Top, 0, Top)
                .Mapped(vertex =>
                    new Vector2(vertex.Position.X, vertex.Position.Z) / (2 * Radius + 0.14f) + new Vector2(0.5f)
                ),
            Unlit(deck.ToTexture("Turntable"))
        );
    }

    static (Shape, Material) TurntableRim() =>
        (
            Shapes.Torus(Radius + 0.05f, 0.016f, 72, 4).Moved(0, Top / 2, 0).Painted(Color.Hex(0x9ff0ff)),
            Unlit(null)
        );

    /// <summary>Tread plate in a pool of warm light, inside a ring of lamps and one of warning stripes.</summary>
    static Color DeckColor(Vector2 at)
    {
        // Radius is 0 in the middle and 1 at the nearest edge of the picture; turn goes from 0 to
        // 1 once round.
        var (radius, turn) = (at.Length(), MathF.Atan2(at.Y, at.X) / MathF.Tau + 0.5f);
        // The deck is 72 cells across. The lean flips between -1 and 1 from cell to cell like a
        // chessboard, as cells (3, 4) and (4, 4) give 1 and -1, so neighbouring bars of the tread
        // slant opposite ways.
        var cell = (at + Vector2.One) * 36;
        var inCell = cell - Vector2.Truncate(cell) - new Vector2(0.5f);
        float lean = ((int)cell.X + (int)cell.Y) % 2 * 2 - 1;
        float tread =
            Noise.Ramp(0.22f, 0.08f, MathF.Abs(inCell.X + inCell.Y * lean))
            * Noise.Ramp(0.5f, 0.35f, inCell.Length());
        // Turn is an angle, so the width is divided by the radius to keep the twelve seams equally
        // thick: 0.006 of a turn at 0.5, 0.003 at 1. The floor of 0.1 avoids a division by zero in
        // the middle.
        float seams = MathF.Max(
            Finishes.Joint(turn, 12, 0.003f / MathF.Max(radius, 0.1f)),
            Noise.Ramp(0.006f, 0.002f, MathF.Abs(radius - 0.88f))
        );
        var plate = Color.Hex(0x5c6878).Shaded(radius < 0.88f ? 1 + 0.16f * tread : 0.4f);
        // The 60 must stay a whole number, or the stripes won't meet where turn wraps from 1 to 0.
        // The radius term makes them slant.
        if (radius is > 0.915f and < 0.95f)
            plate = Color.Lerp(
                Color.Hex(0x22252a),
                Palette.Amber,
                0.5f + 6 * MathF.Sin((turn * 60 + radius * 10) * MathF.Tau)
            );
        // The deck's material is unlit, so the pool of light has to be in the picture itself.
        Color spotlight = Color.Lerp(
            new(0.55f, 0.6f, 0.72f),
            new(1.75f, 1.62f, 1.42f),
            Noise.Ramp(0.88f, 0.3f, radius)
        );
        // Distance from the ring of lamps at 0.865. The ring breaks at the twelve seams, while its
        // glow runs on and fades to about 0.013 at 0.1 away.
        float inlay = MathF.Abs(radius - 0.865f);
        float lit =
            Noise.Ramp(0.008f, 0.004f, inlay) * (1 - Finishes.Joint(turn, 12, 0.04f))
            + 0.22f * MathF.Exp(-28 * inlay);
        return (
            (plate * (radius < 0.9f ? spotlight : Color.White)).Shaded(
                (1 - 0.55f * seams) * (0.8f + 0.36f * Noise.At(at.X * 4, at.Y * 4, 2))
            )
            + Color.Hex(0x60dcff) * lit
        ).WithAlpha(1);
    }

    static Color FloorPaint(float x, float z)
    {
        float fromMiddle = MathF.Sqrt(x * x + z * z);
        float walkway = Noise.Ramp(0.07f, 0.04f, MathF.Abs(MathF.Max(MathF.Abs(x), MathF.Abs(z)) - 6.3f));
        Color paint = Color.Lerp(Color.Hex(0x6a717c), Color.Hex(0xe8b030), walkway * 0.85f);
        // The cool spill is full up to the turntable's edge and down to 7% one unit beyond it.
        return paint
            + WorkshopProps.Cool
                * 0.5f
                * MathF.Exp(-2.6f * MathF.Max(fromMiddle - WorkshopPlan.TurntableRadius, 0));
    }

    Shape Lit(Finish finish, Shape shape)
    {
        if (finish.Glows)
            return shape;
        // Light is worked out by index on many threads, then multiplied in with a running counter.
        // That holds only as long as Painted visits each vertex once and in order.
        var light = new Color[shape.Vertices.Count];
        Parallel.For(
            0,
            light.Length,
            i => light[i] = LightAt(shape.Vertices[i].Position, shape.Vertices[i].Normal)
        );
        int next = 0;
        return shape.Painted(vertex => vertex.Color * light[next++]);
    }

    (Shape, Material) Floor()
    {
        // Rays are costly, so light is taken on a coarse grid, blurred to hide its steps and then
        // stretched over the finer map.
        var light = new Painting(
            FloorSamples,
            FloorSamples,
            (u, v) => LightAt(new((u - 0.5f) * Side, 0, (v - 0.5f) * Side), Direction.Up)
        ).Blur(1);
        var map = new Painting(512, 512)
            .Stamp(light, 0, 0, 1, 1)
            .Change(
                (u, v, lit) => (lit * FloorPaint((u - 0.5f) * Side, (v - 0.5f) * Side) * 0.5f).WithAlpha(1)
            );
        var slab = Finishes
            .Grey(512, 0.9f)
            .Mottle(0.3f)
            .Grain(0.06f)
            .Stain(new(0.1f, 0.09f, 0.08f, 0.35f), 0.14f, 5)
            .Shade((u, v) => 1 - 0.45f * MathF.Max(Finishes.Joint(u, 3, 0.007f), Finishes.Joint(v, 3, 0.007f)))
            .Change((u, v, color) => color.WithAlpha(0.45f + 0.55f * Noise.Tiled(u, v, 5, 3, seed: 2)));
        // The mapping undoes (u - 0.5) * Side from above, so each spot of floor shows the light
        // computed for it.
        return (
            Shapes
                .Floor(Side, Side)
                .Mapped(vertex => new Vector2(vertex.Position.X, vertex.Position.Z) / Side + new Vector2(0.5f)),
            new Material(FloorShader) { Texture = slab.ToTexture("Workshop floor") }.Set(
                "_LightMap",
                map.ToTexture("Workshop light")
            )
        );
    }

    Color LightAt(Vector3 point, Vector3 normal)
    {
        // Lifted off the surface, or the rays would hit the very face they start from.
        var lifted = point + normal * 0.04f;
        var sum = Ambient * (0.35f + 0.65f * blockers.Openness(lifted, normal, 1, 6));
        foreach (var lamp in room.Lamps)
        {
            var offset = lamp.Position - lifted;
            // Falls from 1 at the lamp to 0 at its range; squared below, half the range gives
            // 0.56. The test for share > 0 matters, since squaring would turn a negative share
            // into light beyond the range.
            float share = 1 - offset.LengthSquared() / (lamp.Range * lamp.Range);
            // The added 0.2 lets light creep round edges: a face side-on to the lamp still gets a
            // fifth. A blocked lamp keeps a quarter of its light, so shadows aren't black, and the
            // ray stops 0.1 short of the lamp.
            float facing = Vector3.Dot(offset.Unit(), normal) * 0.8f + 0.2f;
            if (share > 0 && facing > 0)
                sum +=
                    lamp.Color
                    * (
                        share
                        * share
                        * facing
                        * (blockers.Blocks(lifted, offset.Unit(), offset.Length() - 0.1f) ? 0.25f : 1)
                    );
        }
        // A little from the middle of the room, so that no front is left black.
        sum +=
            new Color(0.2f, 0.2f, 0.22f)
            * MathF.Max(0, Vector3.Dot((Direction.Up * 3 - point).Unit(), normal))
            * Noise.Ramp(5, 1, point.Y);
        return sum.WithAlpha(1);
    }
}
