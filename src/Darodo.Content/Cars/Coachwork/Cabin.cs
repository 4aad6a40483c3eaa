namespace Darodo.Content;

/// <summary>
/// The right half of a greenhouse, between a footprint on the body and a roof. Its coordinates run round it in u
/// (0 middle of the windscreen, 1 front pillar, 2 rear pillar, 3 middle of the back) and up it in v (0 belt, 1 eaves, 2 crown).
/// </summary>
/// <param name="Foot">The front and rear pillars' feet, along the car.</param>
/// <param name="Roof">The pillars' heads, along the car.</param>
/// <param name="Height">Of the eaves, front and rear.</param>
sealed record Cabin(
    (float Front, float Rear) Foot,
    (float Front, float Rear) Roof,
    (float Front, float Rear) Height,
    (float Foot, float Roof) HalfWidth
)
{
    /// <summary>The side windows, each from and to a share of the way between the pillars.</summary>
    public (float From, float To)[] Windows { get; init; } = [(0.04f, 0.52f), (0.55f, 0.8f)];

    /// <summary>How far the windscreen's middle stands ahead of the pillars.</summary>
    public float Bow { get; init; } = 0.2f;

    /// <summary>0 is folded from plate, 1 is a bubble.</summary>
    public float Roundness { get; init; } = 0.3f;

    /// <summary>The back's width as a share of the front's.</summary>
    public float Taper { get; init; } = 0.94f;

    /// <summary>Where glass begins and ends up the wall.</summary>
    public (float Low, float High) Glazing { get; init; } = (0.13f, 0.88f);

    public bool BackLight { get; init; } = true;
    public Trim Frames { get; init; } = Trim.Black;
    public Trim Shell { get; init; } = Trim.Paint;

    float Fillet => 0.05f + Roundness * 0.22f;

    public IEnumerable<Vector2[]> Panes()
    {
        float pillar = 0.04f + Fillet * 0.55f;
        yield return Pane(-0.5f, 1 - pillar, Glazing.Low, Glazing.High);
        foreach (var (from, to) in Windows)
            yield return Pane(1 + from, 1 + to, Glazing.Low, Glazing.High - 0.02f);
        if (BackLight)
            yield return Pane(2.14f + pillar, 3.5f, Glazing.Low + 0.14f, Glazing.High);

        static Vector2[] Pane(float from, float to, float low, float high) =>
            Outline.Of(from, low, to, low, to, high, from, high);
    }

    /// <summary>The outline in x and z of the deck inside it, a little within the foot of the walls.</summary>
    public Vector2[] Floor() =>
        Outline.Mirrored([
            .. new[] { 0.05f, 0.55f, 1, 2, 2.45f, 2.95f }.Select(u =>
                Vector2.Lerp(
                    Plan(u, Foot, HalfWidth.Foot, Bow),
                    Plan(u, Roof, HalfWidth.Roof, Bow),
                    0.1f + Roundness * 0.1f
                )
            ),
        ]);

    public Shape Build(Func<float, float, float> deckHeight, Fineness fine)
    {
        var (span, corner) = Roundness == 0 ? (1, 1) : (fine.Rounding + 1, fine.Rounding);
        var (front, back) = (Plan(1, Foot, HalfWidth.Foot, Bow), Plan(2, Foot, HalfWidth.Foot, Bow));
        var feet = (deckHeight(front.X, front.Y) - 0.025f, deckHeight(back.X, back.Y) - 0.025f);
        float[] around =
        [
            .. Steps(0, 1 - Fillet, span),
            .. Steps(1 - Fillet, 1 + Fillet / 3, corner),
            .. Steps(1 + Fillet / 3, 2 - Fillet / 3, fine.Finest ? 16 : span + corner / 2),
            .. Steps(2 - Fillet / 3, 2 + Fillet, corner),
            .. Steps(2 + Fillet, 3, span),
            3,
        ];
        float[] up =
        [
            -0.2f,
            .. Steps(0, 1 - Fillet, fine.Finest ? 8 : Math.Max(1, span - 1)),
            .. Steps(1 - Fillet, 1 + Fillet, corner),
            .. Steps(1 + Fillet, 2, Math.Max(1, span - 1)),
            2,
        ];
        var half = Shapes
            .Grid(around.Length - 1, up.Length - 1, (u, v) => Point(Pick(around, u), Pick(up, v), feet), 0)
            .Mapped(v => new(Pick(around, v.Uv.X), Pick(up, v.Uv.Y)))
            .InsideOut();
        return half.Mirrored().Smoothed(Roundness == 0 ? 12 : 60).Where((centre, _) => centre.X > 0);

        static IEnumerable<float> Steps(float from, float to, int count) =>
            Enumerable.Range(0, count).Select(i => float.Lerp(from, to, i / (float)count));
        static float Pick(float[] values, float share) => values[Maths.Round(share * (values.Length - 1))];
    }

    Vector3 Point(float u, float v, (float Front, float Rear) feet) =>
        Filleted(
            v,
            1 - Fillet,
            1,
            1 + Fillet,
            height =>
                u < 1.5f
                    ? Filleted(u, 1 - Fillet, 1, 1 + Fillet / 3, round => Sharp(round, height, feet))
                    : Filleted(u, 2 - Fillet / 3, 2, 2 + Fillet, round => Sharp(round, height, feet))
        );

    Vector3 Sharp(float u, float v, (float Front, float Rear) feet)
    {
        float along = Maths.Saturate(u - 1);
        var (foot, head) = (Plan(u, Foot, HalfWidth.Foot, Bow), Plan(u, Roof, HalfWidth.Roof, Bow * 0.6f));
        float arch = Roundness * 0.4f * along * (1 - along);
        var eaves = new Vector3(head.X, float.Lerp(Height.Front, Height.Rear, along) + arch, head.Y);
        if (v > 1)
        {
            var crown = new Vector3(
                0,
                (Height.Front + Height.Rear) / 2 + 0.025f + Roundness * 0.2f,
                (Roof.Front + Roof.Rear) / 2
            );
            return Vector3.Lerp(eaves, crown, v - 1) with
            {
                Y = float.Lerp(crown.Y, eaves.Y, (2 - v) * (2 - v)),
            };
        }
        var start = new Vector3(foot.X, float.Lerp(feet.Front, feet.Rear, along), foot.Y);
        if (v < 0)
            return start + Direction.Up * v * 0.6f;
        float belly = Roundness * 0.5f * v * (1 - v);
        return Vector3.Lerp(start, eaves, v) + (start - eaves).Flat() * belly + Direction.Up * belly * 0.15f;
    }

    /// <summary>A point of the outline in x and z.</summary>
    Vector2 Plan(float u, (float Front, float Rear) ends, float halfWidth, float bow)
    {
        float Bowed(float share) => 1 - (Roundness == 0 ? share : share * share);
        return u <= 1 ? new(halfWidth * u, ends.Front + bow * Bowed(u))
            : u >= 2 ? new(halfWidth * Taper * (3 - u), ends.Rear - bow * 0.55f * Bowed(3 - u))
            : new(
                halfWidth * (float.Lerp(1, Taper, u - 1) + Roundness * 0.3f * (u - 1) * (2 - u)),
                float.Lerp(ends.Front, ends.Rear, u - 1)
            );
    }

    static Vector3 Filleted(float at, float from, float knot, float to, Func<float, Vector3> line)
    {
        if (at <= from || at >= to)
            return line(at);
        float t = (at - from) / (to - from);
        return Vector3.Lerp(Vector3.Lerp(line(from), line(knot), t), Vector3.Lerp(line(knot), line(to), t), t);
    }
}
