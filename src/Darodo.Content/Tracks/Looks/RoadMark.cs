namespace Darodo.Content;

/// <summary>A strip of paint or iron on the lap. It moves <paramref name="Slant"/> metres to the right over its length.</summary>
readonly record struct RoadMark(Stretch Stretch, float Lane, float Width, Color Color, float Slant = 0)
{
    public static IEnumerable<RoadMark> Crossing(float distance) =>
        Enumerable
            .Range(-6, 13)
            .Select(i => new RoadMark(
                new Stretch(distance, distance).Grown(2.5f),
                i * 1.4f,
                0.7f,
                Color.White
            ));

    /// <summary>A pair of grooved rails, let into the road.</summary>
    public static IEnumerable<RoadMark> Rails(Stretch stretch, float lane) =>
        from piece in Scenery.Pieces(stretch)
        from side in Scenery.Sides
        from strip in (RoadMark[])
            [
                new(piece, lane + side * 0.9f, 0.13f, Color.Hex(0xfff0e0)),
                new(piece, lane + side * 0.74f, 0.19f, Color.Hex(0x241c1c)),
            ]
        select strip;

    /// <summary>A box of crossed lines.</summary>
    public static IEnumerable<RoadMark> KeepClear(Stretch stretch, Color color)
    {
        const float Bay = 4.5f;

        var lines =
            from row in stretch.Cut(7)
            from column in Enumerable.Range(-2, 4)
            from way in Scenery.Sides
            select new RoadMark(row, (column + 0.5f - way / 2f) * Bay, 0.26f, color, way * Bay);
        return lines.Concat([Bar(stretch.From, 0.5f, color), Bar(stretch.To, 0.5f, color)]);
    }

    /// <summary>Bars across the road that crowd towards a bend from both its ends.</summary>
    public static IEnumerable<RoadMark> Warning(Stretch bend, Color color) =>
        from gap in (float[])[0, 4, 9, 15, 22]
        from distance in (float[])[bend.From - gap, bend.To + gap]
        select Bar(distance, 0.9f, color);

    public static IEnumerable<RoadMark> DoubleLine(Stretch stretch, Color color) =>
        from piece in Scenery.Pieces(stretch)
        from side in Scenery.Sides
        select new RoadMark(piece, side * 0.26f, 0.22f, color);

    static RoadMark Bar(float distance, float length, Color color) =>
        new(new(distance, distance + length), 0, 18, color);
}
