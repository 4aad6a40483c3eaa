namespace Darodo.Content;

/// <summary>
/// The workshop in which a <see cref="CarDesign"/> is carried out at one level of detail. Only the right half is
/// described; the left is its mirror image. Parts find their own place on the panels made before them.
/// </summary>
sealed partial class Coachwork(Stance stance, CarDetail detail)
{
    readonly CarShell shell = new();
    readonly (Shape Body, Shape Kit, Shape Glass) made = (new(), new(), new());
    readonly Fineness fine = Fineness.Of(detail);

    /// <summary>The panels as they were before any opening was cut.</summary>
    readonly Shape solid = new();
    Shape skin = new();
    TriangleTree? tree;

    /// <summary>Set while the Pro version's extras are being fitted.</summary>
    public bool FittingKit { get; set; }

    public void Body(Hull hull, Trim? trim = null)
    {
        var volume = hull.Build(stance, fine);
        var panels = (trim ?? Trim.Paint).On(volume);
        skin.Add(panels);
        AddSolid(panels);
        shell.Panels = shell.Panels.Including(volume.Mirrored().Extent);
    }

    /// <summary>Opens the panels over both wheels, lines the wells, and rims them with a lip that stands out by <paramref name="flare"/>.</summary>
    public void Arches(Trim lip, float flare = 0.025f, bool squared = false, float gap = 0.055f)
    {
        Arch(0, lip, flare, squared, gap);
        Arch(2, lip, flare, squared, gap);
    }

    public void Arch(int wheel, Trim lip, float flare = 0.025f, bool squared = false, float gap = 0.055f)
    {
        var hub = new Vector2(stance.Hub(wheel).Z, stance.Hub(wheel).Y);
        float radius = stance.Radius(wheel) + gap;
        float inner = stance.HalfTrack - stance.TyreWidth * 0.5f - 0.1f;
        float sill = solid
            .Vertices.Where(v => v.Position.X > inner && MathF.Abs(v.Position.Z - hub.X) < 1.2f)
            .Min(v => v.Position.Y);
        float below = MathF.Max(-0.6f, (sill - hub.Y) / radius);
        float start = MathF.Asin(MathF.Min(below, 0.7f)) * Maths.RadiansToDegrees;
        var directions = squared
            ? Round(
                Outline.Of(
                    1.12f,
                    below,
                    1.02f,
                    MathF.Max(0.5f, below + 0.1f),
                    0.55f,
                    1,
                    -0.55f,
                    1,
                    -1.02f,
                    MathF.Max(0.5f, below + 0.1f),
                    -1.12f,
                    below
                ),
                0
            )
            : Outline.Arc(default, 1, start, 180 - start, fine.Sides(22));
        Vector2[] edge = [.. directions.Select(direction => hub + direction * radius)];
        Vector2[] opening = [.. edge, edge[^1] with { Y = -1 }, edge[0] with { Y = -1 }];
        skin = skin.Split([
            .. Outline.Limits(
                squared
                    ? opening
                    : edge.Concat([new(edge[^1].X + 0.2f, sill - 0.25f), new(edge[0].X - 0.2f, sill - 0.25f)])
                        .ToArray(),
                Aspect.Side.Flatten
            ),
            v => v.Position.X - inner,
        ]).Outside;

        Vector3[] rim =
        [
            .. edge.Select(point =>
                OnSide(point.X, MathF.Max(point.Y, sill + 0.03f)) with
                {
                    Y = MathF.Max(point.Y, MathF.Min(hub.Y, Underside(inner + 0.1f, point.X) ?? sill)),
                    Z = point.X,
                }
            ),
        ];
        Vector3[] back =
        [
            .. rim.Select(point => new Vector3(
                inner,
                MathF.Min(point.Y, OnTop(inner, point.Z).Y - 0.03f),
                point.Z
            )),
        ];
        Fit(
            Shapes.Sheet([rim, back, [.. back.Select(point => point with { Y = sill })]]),
            Trim.Void,
            always: true
        );
        if (fine.Rounding > 0)
            Fit(Lip(rim, directions, flare), lip);
    }

    /// <summary>Adds a part and its mirror image, unless it is too small to be seen at this level of detail.</summary>
    public void Fit(Shape part, Trim trim, bool always = false) => FitOne(part, trim, always, mirrored: true);

    /// <summary>Adds a part on the centre line, or on one side only.</summary>
    public void FitOne(Shape part, Trim trim, bool always = false, bool mirrored = false)
    {
        if (!always && !IsWorthFitting(part))
            return;
        var group =
            trim.Kind == Trim.Stuff.Glass ? made.Glass
            : FittingKit && trim.Kind != Trim.Stuff.Paint ? made.Kit
            : made.Body;
        var dressed = trim.On(part).Compacted();
        group.Add(mirrored ? dressed.Mirrored() : dressed);
    }

    public Bodywork Finish()
    {
        made.Body.Add(skin.Compacted().Mirrored());
        float roof = cabin is null ? 0 : (cabin.Roof.Front + cabin.Roof.Rear) / 2;
        shell.RoofMount = OnTop(0, roof);
        shell.TailMount = OnTop(0, shell.Panels.Min.Z + 0.42f);
        shell.Bonnet = OnTop(0, stance.FrontAxle);
        shell.GunMount = GunMount();
        shell.Flank = OnSide(stance.RearAxle + 0.75f, shell.GunMount.Y - 0.12f);
        return new(made.Body, made.Kit, made.Glass, shell);
    }

    public Vector3 OnFront(float x, float y) => On(Aspect.Front, new(x, y));

    public Vector3 OnRear(float x, float y) => On(Aspect.Rear, new(x, y));

    public Vector3 OnSide(float z, float y) => On(Aspect.Side, new(z, y));

    public Vector3 OnTop(float x, float z) => On(Aspect.Top, new(x, z));

    /// <summary>The point of the panels behind a point of a drawing, or level with the nearest one if the drawing misses them.</summary>
    Vector3 On(Aspect aspect, Vector2 point)
    {
        tree ??= new(solid.Mirrored());
        if (
            tree.Cast(aspect.Raise(point, 9), -aspect.Outward) is { } hit
            && Vector3.Dot(hit.Point, aspect.Outward) > Depth(aspect)
        )
            return hit.Point;
        var nearest = solid.Vertices.MinBy(v =>
            Vector2.Distance(aspect.Flatten(v), point) - 0.4f * Vector3.Dot(v.Position, aspect.Outward)
        );
        return aspect.Raise(point, Vector3.Dot(nearest.Position, aspect.Outward));
    }

    /// <summary>How deep a drawing reaches, so that a lamp meant for the nose does not land on the cabin.</summary>
    float Depth(Aspect aspect) =>
        aspect == Aspect.Front ? shell.Panels.Max.Z - 1
        : aspect == Aspect.Rear ? -shell.Panels.Min.Z - 0.9f
        : 0;

    /// <summary>The front wing, or for want of one the nearest panel inboard or behind.</summary>
    Vector3 GunMount()
    {
        for (float z = stance.FrontAxle - 0.15f; z > 0; z -= 0.15f)
        for (float x = stance.HalfTrack - 0.2f; x > 0.3f; x -= 0.1f)
            if (tree!.Cast(new(x, 9, z), Direction.Down) is { Normal.Y: > 0.6f } hit)
                return hit.Point;
        return OnTop(0.3f, 0);
    }

    float? Underside(float x, float z) => tree!.Cast(new(x, 0, z), Direction.Up)?.Point.Y;

    bool IsWorthFitting(Shape part) => part.Extent.Size.Length() >= fine.SmallestPart;

    void AddSolid(Shape panels)
    {
        solid.Add(panels);
        tree = null;
    }

    Shape Lip(Vector3[] rim, Vector2[] directions, float flare)
    {
        float reach = 0.04f + flare * 0.8f;
        Vector3[] Ring(float outwards, float up) =>
            [
                .. rim.Select(
                    (point, i) => point + new Vector3(outwards, directions[i].Y * up, directions[i].X * up)
                ),
            ];
        Vector3 OnFlank(Vector3 point)
        {
            float y = MathF.Min(point.Y, OnTop(point.X - 0.09f, point.Z).Y - 0.015f);
            float x = OnSide(point.Z, MathF.Max(y, rim[0].Y + 0.03f)).X;
            return new(Maths.Clamp(x, point.X - 0.12f, point.X + 0.02f) - 0.004f, y, point.Z);
        }
        Vector3[] blend = [.. Ring(0, reach).Select(OnFlank)];
        return Shapes.Sheet(
            fine.Close
                ?
                [
                    blend,
                    Ring(flare * 0.85f, 0.028f),
                    Ring(flare, 0.018f),
                    Ring(flare, -0.006f),
                    Ring(-0.04f, -0.008f),
                ]
                : [blend, Ring(flare, 0.02f), Ring(flare, -0.01f)],
            42
        );
    }

    Vector2[] Round(Vector2[] figure, float radius) =>
        radius > 0 && fine.Close ? Outline.Rounded(figure, radius, fine.Rounding - 1) : figure;
}
