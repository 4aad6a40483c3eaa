namespace Darodo.Content;

/// <summary>The right half of a body volume, lofted through cross-sections. Stations run from nose to tail.</summary>
sealed record Hull(params (float Z, float HalfWidth, float Sill, float Belt)[] Stations)
{
    /// <summary>How much higher the deck is on the centre line than at its edge.</summary>
    public float Crown { get; init; } = 0.06f;

    /// <summary>Radius of the edge between flank and deck.</summary>
    public float Shoulder { get; init; } = 0.07f;

    /// <summary>How far the flank leans in above its widest line.</summary>
    public float Tumble { get; init; } = 0.07f;

    /// <summary>Height of the widest line, as a share of the flank.</summary>
    public float Waist { get; init; } = 0.72f;

    /// <summary>How far the flank is drawn in below its widest line.</summary>
    public float Tuck { get; init; } = 0.05f;

    /// <summary>Swelling over the wheels, outwards and upwards.</summary>
    public (float Out, float Up) Haunch { get; init; } = (0.04f, 0.03f);

    /// <summary>How far the corners lie behind the middle of the nose, and how far its top leans out for each metre of height.</summary>
    public (float Bow, float Lean) Nose { get; init; } = (0.15f, 0);

    public (float Bow, float Lean) Tail { get; init; } = (0.1f, 0);

    /// <summary>Straight lines and hard edges, as if folded from plate.</summary>
    public bool Folded { get; init; }

    /// <summary>Distance of the volume's own centre line from the car's, for wings and pods.</summary>
    public float Offset { get; init; }

    public Shape Build(Stance stance, Fineness fine)
    {
        // A pod is lofted whole where a body is lofted by halves, so in a race it makes do with fewer steps.
        if (Offset != 0 && fine.Rounding == 2)
            fine = fine with { Rounding = 1, Step = 0.2f };
        var width = Line(s => s.HalfWidth);
        var sill = Line(s => s.Sill);
        var belt = Line(s => s.Belt);
        float edge = Folded ? 0.02f : MathF.Min(Shoulder * 0.7f, 0.12f);
        var (nose, tail) = (Stations[0].Z, Stations[^1].Z);
        Vector3[][] sections = [.. Cuts(nose - edge, tail + edge, Folded ? 9 : fine.Step).Select(Section)];
        var half = Shapes.Sheet(
            [.. End(sections[0], edge, fine).Reverse(), .. sections, .. End(sections[^1], -edge, fine)],
            0
        );
        var whole = half.Warped(Bend, 0).Mirrored().Smoothed(Folded ? 12 : fine.Crease);
        return Offset == 0 ? whole.Where((centre, _) => centre.X > 0) : whole.Moved(Offset, 0, 0);

        Vector3[] Section(float z)
        {
            float swell = Folded
                ? 0
                : Noise.Ramp(
                    0.95f,
                    0.1f,
                    MathF.Min(MathF.Abs(z - stance.FrontAxle), MathF.Abs(z - stance.RearAxle))
                );
            float rise = Haunch.Up * swell * Noise.Ramp(0, 0.5f, MathF.Min(nose - z, z - tail));
            return Outline.At(Profile(width.At(z) + Haunch.Out * swell, sill.At(z), belt.At(z), rise, fine), z);
        }

        Vector3 Bend(Vector3 point)
        {
            float reach = MathF.Min(0.8f, (nose - tail) / 2);
            return point
                + Direction.Forward
                    * (
                        Lead(point, Stations[0], Nose) * Maths.Unlerp(nose - reach, nose - edge, point.Z)
                        - Lead(point, Stations[^1], Tail) * Maths.Unlerp(tail + reach, tail + edge, point.Z)
                    );
        }
    }

    Curve Line(Func<(float Z, float HalfWidth, float Sill, float Belt), float> value)
    {
        (float, float)[] points = [.. Stations.Reverse().Select(station => (station.Z, value(station)))];
        return Folded ? Curve.Lines(points) : Curve.Smooth(points);
    }

    IEnumerable<float> Cuts(float first, float last, float step)
    {
        float[] fixedCuts = [first, .. Stations[1..^1].Select(station => station.Z), last];
        foreach (var (from, to) in fixedCuts.Zip(fixedCuts.Skip(1)))
            for (int i = 0, count = Maths.Ceiling((from - to) / step); i < count; i++)
                yield return float.Lerp(from, to, i / (float)count);
        yield return last;
    }

    Vector2[] Profile(float width, float sill, float belt, float rise, Fineness fine)
    {
        float flank = belt + rise - sill;
        float deck = width - Tumble;
        Vector2 waist = new(width, sill + flank * Waist),
            shoulder = new(deck, belt + rise),
            foot = new(width - Tuck, sill);
        Vector2 Deck(float share) =>
            new(deck * share, belt + Crown * (1 - share * share) + rise * Noise.Ramp(0.35f, 0.85f, share));

        if (Folded || fine.Rounding == 0)
            return [new(0, sill), foot, waist, shoulder, Deck(0.55f), Deck(0)];
        Vector2 rocker = new(width - Tuck * 0.7f, sill + flank * 0.13f),
            hollow = new(width - Tuck, sill + flank * 0.22f);
        Vector2 belly = new(width - Tuck * 0.3f, sill + flank * Waist * 0.7f);
        Vector2[] lower = fine.Rounding > 1 ? [rocker, hollow, belly] : [];
        Vector2[] across =
            fine.Rounding > 1 ? [Deck(0.58f), Deck(0.45f), Deck(0.3f), Deck(0.15f)] : [Deck(0.45f)];
        return
        [
            new(0, sill),
            foot,
            .. lower,
            .. Outline.Rounded(
                [belly, waist, shoulder],
                Shoulder * 0.25f,
                fine.Rounding > 1 ? 2 : 1,
                closed: false
            )[1..^1],
            .. Outline.Rounded(
                [waist + (waist - shoulder) * 0.45f, shoulder, Deck(0.4f)],
                Shoulder,
                fine.Rounding,
                closed: false
            )[1..^1],
            .. across,
            Deck(0),
        ];
    }

    /// <summary>Rounds a section off by <paramref name="edge"/> and closes it towards the centre line.</summary>
    IEnumerable<Vector3[]> End(Vector3[] section, float edge, Fineness fine)
    {
        float width = section.Max(p => p.X);
        float low = section[0].Y;
        float high = section.Max(p => p.Y);
        int steps = Folded ? 1 : Math.Max(1, fine.Rounding);
        for (int i = 1; i <= steps; i++)
            yield return Shrunk(float.SinCosPi(0.5f * i / steps), 1);
        int columns =
            Folded ? 2
            : Offset != 0 ? 1 + fine.Rounding / 2
            : 1 + fine.Rounding * 3 / 2;
        for (int i = 1; i <= columns; i++)
            yield return Shrunk((1, 0), 1 - i / (float)columns);

        Vector3[] Shrunk((float Sin, float Cos) turn, float share)
        {
            float inset = MathF.Abs(edge) * (1 - turn.Cos);
            float squeeze = MathF.Max(0.2f, 1 - 1.4f * inset / (high - low));
            float pivot = float.Lerp(low, high, 0.3f);
            return
            [
                .. section.Select(p => new Vector3(
                    p.X * (1 - inset / width) * share,
                    pivot + (p.Y - pivot) * squeeze,
                    p.Z + edge * turn.Sin
                )),
            ];
        }
    }

    float Lead(
        Vector3 point,
        (float Z, float HalfWidth, float Sill, float Belt) end,
        (float Bow, float Lean) face
    )
    {
        float across = MathF.Min(point.X / end.HalfWidth, 1.1f);
        float height = Maths.Clamp(point.Y, end.Sill, end.Belt + Crown) - (face.Lean > 0 ? end.Belt : end.Sill);
        return face.Lean * height - face.Bow * (Folded ? across : across * across);
    }
}
