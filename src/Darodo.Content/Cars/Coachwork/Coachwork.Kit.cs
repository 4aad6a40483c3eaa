/*
 * Adds bolt-on fittings to a car, such as guards, spikes, a roof cage, lamps, gas bottles, a jet
 * engine and ornaments. Methods that mount on the body measure it with OnFront, OnTop, OnSide or
 * On, build shapes from the answer and hand them to Fit or FitOne. Fit takes the part for the side
 * where X is positive and adds its mirror image, so its shapes may stop at the centre line; FitOne
 * takes a part that is already whole. The detail level in fine sets side counts and leaves out
 * small pieces. RollCage and DoorArmour need cabin to be set first.
 */
namespace Darodo.Content;

// Parts that only this league's cars have.
sealed partial class Coachwork
{
    public void BullBar(float low, float high, float halfWidth, Trim trim)
    {
        // The nose is measured halfway up the bar, so the hoop stands 0.15 ahead of the panel
        // there; a nose that bulges more at another height comes closer.
        float z = OnFront(0, (low + high) / 2).Z + 0.15f;
        FitOne(
            Pipe(0.035f, new(-0.32f, low, z), new(-0.32f, high, z), new(0.32f, high, z), new(0.32f, low, z)),
            trim
        );
        // The two cross bars start at the centre line and are closed by their mirror images. Their
        // outer ends go 0.05 inside the panel, so that no gap shows where they meet it.
        foreach (float y in (float[])[low + 0.04f, float.Lerp(low, high, 0.62f)])
            Fit(
                Pipe(
                    0.03f,
                    new(0, y, z),
                    new(halfWidth * 0.6f, y, z),
                    new(halfWidth, y, z - 0.12f),
                    OnFront(halfWidth, y) + Direction.Back * 0.05f
                ),
                trim
            );
        Fit(
            Slab(
                0.32f,
                0.04f,
                z + 0.04f,
                low,
                z + 0.05f,
                high - 0.12f,
                z - 0.3f,
                low + 0.1f,
                z - 0.3f,
                low - 0.06f
            ),
            trim
        );
    }

    /// <summary>A ribbed wedge with teeth along its foot.</summary>
    public void Plough(float low, float high, float halfWidth, Trim trim, Trim ribs)
    {
        float z = OnFront(0, high).Z + 0.2f;
        // Maps a share of the half width and of the height to a point on the blade. The squared
        // term throws the foot forward: on the centre line the foot is at z + 0.4 and the top at z
        // + 0.1, while the outer edge lies 0.3 further back.
        Vector3 Face(float across, float up) =>
            new(
                across * halfWidth,
                float.Lerp(low, high, up),
                z + 0.1f - across * 0.3f + 0.3f * (1 - up) * (1 - up)
            );
        var blade = Shapes.Grid(1, 3, Face).InsideOut();
        // The blade gets its thickness from a copy 0.04 further back, turned to face the other
        // way, and from walls that join the two edges.
        Fit(blade + blade.Moved(0, 0, -0.04f).InsideOut() + blade.Walls(new(0, 0, -0.04f)).InsideOut(), trim);
        // Gives four ribs, at 0.12, 0.40, 0.68 and 0.96 of the half width, each with a tooth at
        // its foot. The ribs call Face with 1.08 to stand slightly above the blade's top edge.
        for (float across = 0.12f; across < 1; across += 0.28f)
        {
            Fit(
                Shapes.SweepSolid(
                    Outline.Rectangle(0.04f, 0.06f),
                    PathFrame.Along([
                        Face(across, 0),
                        Face(across, 0.33f),
                        Face(across, 0.67f),
                        Face(across, 1.08f),
                    ])
                ),
                ribs
            );
            Spike(Face(across + 0.02f, 0.03f), Direction.Forward, 0.17f);
        }
        // An arm from just behind the blade back towards the car, so that the plough does not
        // float.
        Fit(
            Shapes.Beam(
                Face(0.45f, 0.6f) + Direction.Back * 0.05f,
                Face(0.45f, 0.6f) + Direction.Back * 0.6f,
                0.08f,
                0.08f
            ),
            Trim.Gunmetal
        );
    }

    /// <summary>
    /// The base is sunk 0.03 behind the foot to hide the joint on a curved panel. The direction may
    /// have any length but zero, since it is made a unit vector here. The base widens with length:
    /// 0.17 gives a radius of about 0.039.
    /// </summary>
    public void Spike(Vector3 foot, Vector3 direction, float length, Trim? trim = null) =>
        Fit(
            Rod(foot - direction.Unit() * 0.03f, foot + direction.Unit() * length, 0.02f + length * 0.11f, 0),
            trim ?? Trim.Chrome
        );

    /// <summary>A row of spikes between two points of a drawing.</summary>
    public void Spikes(
        Aspect aspect,
        Vector2 from,
        Vector2 to,
        int count,
        float length,
        Vector3 lean = default,
        Trim? trim = null
    )
    {
        // Both end points get a spike. With a count of 5 the shares are 0, 0.25, 0.5, 0.75 and 1;
        // with a count of 1 the divisor is held at 1, so the single spike stands at the first
        // point instead of dividing by zero.
        for (int i = 0; i < count; i++)
            Spike(
                On(aspect, Vector2.Lerp(from, to, i / MathF.Max(1, count - 1))),
                aspect.Outward + lean,
                length,
                trim
            );
    }

    /// <summary>Tubes outside the cabin, along its pillars and across its roof.</summary>
    public void RollCage(Trim trim)
    {
        var (foot, roof) = (cabin!.HalfWidth.Foot + 0.04f, cabin.HalfWidth.Roof + 0.05f);
        Vector3 front = new(roof, cabin.Height.Front + 0.06f, cabin.Roof.Front + 0.05f),
            rear = new(roof, cabin.Height.Rear + 0.07f, cabin.Roof.Rear - 0.03f);
        // One side of the cage in a single run: up the front pillar, along the roof and down
        // behind. The rear foot is held at least 0.2 ahead of the tail end of the panels, so that
        // OnTop still has a deck to measure. Both feet are sunk 0.04.
        Fit(
            Pipe(
                0.03f,
                OnTop(foot, cabin.Foot.Front + 0.1f) + Direction.Down * 0.04f,
                front,
                rear,
                OnTop(foot - 0.04f, MathF.Max(cabin.Foot.Rear - 0.15f, shell.Panels.Min.Z + 0.2f))
                    + Direction.Down * 0.04f
            ),
            trim
        );
        // Each rod ends on the centre line, where its mirror image completes the bar. The middle
        // is 0.03 higher than the corner to follow the crown of the roof.
        foreach (var corner in (Vector3[])[front, rear])
            Fit(
                Rod(corner + Direction.Down * 0.015f, corner with { X = 0, Y = corner.Y + 0.03f }, 0.027f),
                trim
            );
        var middle = Vector3.Lerp(front, rear, 0.65f);
        Fit(Rod(middle, OnTop(foot + 0.02f, middle.Z) + Direction.Down * 0.04f, 0.027f), trim);
    }

    public void RoofRack(float front, float rear, float halfWidth, Trim trim)
    {
        // One height is taken at the middle of the rack, so the frame stays level while the legs
        // below take up the curve of the roof.
        float y = OnTop(0, (front + rear) / 2).Y + 0.1f;
        Fit(
            Pipe(0.022f, new(0, y, front), new(halfWidth, y, front), new(halfWidth, y, rear), new(0, y, rear)),
            trim
        );
        // Front is the larger Z, so the outer legs stand 0.1 inside the ends of the frame.
        foreach (float z in (float[])[front - 0.1f, (front + rear) / 2, rear + 0.1f])
            Fit(
                Rod(new(halfWidth, y, z), OnTop(halfWidth, z) + Direction.Down * 0.02f, 0.018f),
                trim,
                always: fine.Rounding > 0
            );
    }

    /// <summary>A bar across the roof with <paramref name="pairs"/> pairs of lamps.</summary>
    public void Spotlights(float z, int pairs, Trim lens, float rise = 0.11f)
    {
        // The bar is lowered by 0.09 because the lamps sit 0.09 above it; rise is therefore the
        // height of the lamp centres above the roof. At 0.11 the bar is 0.02 up.
        var bar = OnTop(0, z) + Direction.Up * (rise - 0.09f);
        var end = bar with { X = pairs * 0.21f };
        Fit(Pipe(0.02f, bar, end, end + new Vector3(0.04f, -rise - 0.03f, 0)), Trim.Gunmetal);
        // Lamps sit in the middle of steps 0.21 wide, so two pairs stand at 0.105 and 0.315 on a
        // half bar 0.42 long. They go straight to Lantern and are not noted as headlamps in shell.
        for (int i = 0; i < pairs; i++)
            Lantern(
                bar + new Vector3(0.105f + i * 0.21f, 0.09f, 0.05f),
                Direction.Forward,
                0.07f,
                lens,
                Trim.Black
            );
    }

    public void Beacons(float z)
    {
        var place = OnTop(0, z) + Direction.Up * 0.03f;
        FitOne(Block(1.12f, 0.06f, 0.2f).Moved(place + Direction.Down * 0.02f), Trim.Plastic);
        FitOne(Block(0.2f, 0.1f, 0.18f).Moved(place + Direction.Up * 0.05f), Trim.Chrome);
        // The two lamps differ in colour, so each is placed by hand with FitOne; a mirrored Fit
        // would give both sides the same one.
        FitOne(
            Block(0.42f, 0.1f, 0.19f).Moved(place + new Vector3(-0.33f, 0.05f, 0)),
            Trim.RedLamp,
            always: true
        );
        FitOne(
            Block(0.42f, 0.1f, 0.19f).Moved(place + new Vector3(0.33f, 0.05f, 0)),
            Trim.Lamp(0x1c5cff),
            always: true
        );
    }

    /// <summary>A gas bottle that lies along the car, on each side.</summary>
    public void Bottles(Vector3 centre, float length, Trim trim, float radius = 0.09f)
    {
        float half = length / 2;
        Fit(
            Barrel(
                    0,
                    -half,
                    radius * 0.8f,
                    -half,
                    radius,
                    -half + 0.03f,
                    radius,
                    half - radius,
                    radius * 0.7f,
                    half - radius * 0.3f,
                    radius * 0.25f,
                    half,
                    0,
                    half
                )
                .Moved(centre),
            trim
        );
        Fit(
            Rod(centre + Direction.Forward * half, centre + Direction.Forward * (half + 0.07f), 0.025f),
            Trim.Brass
        );
        // Two straps, the first at 0.55 of the half length behind the centre and the second 0.9 of
        // it further on. They are 6 percent wider than the bottle, so that they stand clear of its
        // surface.
        if (fine.Close)
            Fit(
                Barrel(radius * 1.06f, -0.02f, radius * 1.06f, 0.02f)
                    .Repeated(2, new(0, 0, half * 0.9f))
                    .Moved(centre + Direction.Back * half * 0.55f),
                Trim.Chrome
            );
    }

    /// <summary>A jet engine whose nozzle is at <paramref name="nozzle"/>.</summary>
    public void Jet(Vector3 nozzle, float radius, float length, Trim casing, Trim fire)
    {
        // Profiles are drawn for a radius and length of 1, with the nozzle at zero and the intake
        // near 1, then scaled. A second engine is made only when the nozzle is off the centre
        // line.
        void Piece(Trim trim, params float[] profile) =>
            FitOne(
                Barrel(profile).Scaled(radius, radius, length).Moved(nozzle),
                trim,
                always: true,
                mirrored: nozzle.X > 0
            );
        Piece(casing, 0.95f, 0.2f, 1, 0.5f, 0.98f, 0.85f, 0.88f, 0.97f);
        Piece(Trim.Chrome, 0.88f, 0.97f, 0.8f, 1, 0.72f, 0.96f);
        Piece(Trim.Gunmetal, 0.72f, 0.96f, 0.25f, 0.9f, 0, 1.03f);
        Piece(Trim.Steel, 0.55f, 0.1f, 0.68f, 0, 0.76f, 0, 0.95f, 0.2f);
        // OffCentre runs from 0 on the axis to 1 at the rim, because the disc's own radius is 0.55
        // of the engine's. Change both figures together.
        Piece(
            fire with
            {
                OffCentre = point => (point - nozzle).Across(Direction.Back).Length() / (radius * 0.55f),
            },
            0,
            0.04f,
            0.55f,
            0.1f
        );
    }

    public void SpareWheel(Vector3 centre, Vector3 facing)
    {
        Shape Placed(params float[] profile) => Barrel(profile).Placed(centre, facing);
        FitOne(
            Placed(0.22f, -0.12f, 0.33f, -0.12f, 0.37f, -0.07f, 0.37f, 0.07f, 0.33f, 0.12f, 0.22f, 0.11f),
            Trim.Rubber
        );
        // Starts at the radius and depth where the tyre's profile ends, so that the two meet
        // without a gap.
        FitOne(Placed(0.22f, 0.11f, 0.19f, 0.04f, 0.08f, 0.05f, 0.06f, 0.1f, 0, 0.1f), Trim.Steel);
    }

    /// <summary>A circular saw blade that stands along the car, or lies flat.</summary>
    public void Saw(Vector3 centre, float radius, bool flat = false)
    {
        // Even points are tips at full radius; odd ones are drawn in to 80 percent and turned by
        // about 9.7 degrees. At 32 points the spacing is 11.25 degrees, so one flank of each tooth
        // is steep and the other long. The number of points must be even, or two tips would meet
        // where the outline closes.
        var teeth = Outline
            .Circle(1, fine.Close ? 32 : 12)
            .Select(
                (p, i) =>
                    i % 2 == 0
                        ? p * radius
                        : Vector2.Transform(p, Matrix3x2.CreateRotation(-0.17f)) * radius * 0.8f
            );
        Shape Placed(Shape part) => (flat ? part.Turned(pitch: 90) : part.Turned(yaw: 90)).Moved(centre);
        FitOne(Placed(Shapes.Extrude([.. teeth], 0.016f)), Trim.Chrome, mirrored: centre.X > 0);
        FitOne(
            Placed(Rod(new(0, 0, -0.04f), new(0, 0, 0.04f), radius * 0.3f)),
            Trim.Red,
            mirrored: centre.X > 0
        );
    }

    /// <summary>A skull that looks forwards, about <paramref name="size"/> wide.</summary>
    public void Skull(Vector3 centre, float size, Trim bone, Trim eyes, bool horned = false)
    {
        // At the coarsest level nothing is built, horns included.
        if (fine.Rounding == 0)
            return;
        Shape Placed(Shape part) => part.Scaled(size).Moved(centre);
        FitOne(Placed(Shapes.Sphere(0.5f, fine.Sides(16)).Scaled(1, 0.95f, 0.9f)), bone);
        FitOne(Placed(Block(0.56f, 0.4f, 0.5f).Moved(0, -0.36f, 0.14f)), bone);
        // One eye is fitted and mirrored across the car, as are the horns, so the skull must be
        // centred on X = 0 for them to match the bone.
        Fit(
            Placed(
                Shapes
                    .Sphere(0.15f, fine.Sides(10))
                    .Scaled(1.1f, 0.85f, 0.6f)
                    .Turned(roll: 22)
                    .Moved(0.2f, -0.04f, 0.36f)
            ),
            eyes,
            always: true
        );
        FitOne(
            Placed(
                Shapes
                    .Box(0.03f, 0.16f, 0.02f)
                    .Moved(-0.165f, -0.47f, 0.39f)
                    .Repeated(4, new(0.11f, 0, 0))
                    .Add(Shapes.Box(0.09f, 0.12f, 0.06f).Moved(0, -0.23f, 0.39f))
            ),
            Trim.Void
        );
        if (horned)
            Tusks(
                centre + new Vector3(size * 0.35f, size * 0.2f, 0),
                new Vector3(1.3f, 0, 0) * size,
                new Vector3(1.5f, 0.9f, 0.6f) * size,
                size * 0.17f,
                bone
            );
    }

    /// <summary>A pair of curved horns; the bend and the tip are measured from the root.</summary>
    public void Tusks(Vector3 root, Vector3 bend, Vector3 tip, float radius, Trim trim)
    {
        int steps = 2 + fine.Rounding;
        // A quadratic curve with root + bend as its control point, which it leans towards without
        // reaching. Halfway along it is at root + bend / 2 + tip / 4, and it ends exactly at root
        // + tip.
        var frames = PathFrame.Along([
            .. Enumerable
                .Range(0, steps + 1)
                .Select(i => i / (float)steps)
                .Select(t => root + bend * 2 * t * (1 - t) + tip * t * t),
        ]);
        // The radius falls from 1.02 of the given value at the root through about 0.67 halfway to
        // 0.02 at the tip. It stays above zero, so the last ring does not collapse to a point.
        Fit(
            Shapes.Loft(
                [
                    .. frames.Select(
                        (frame, i) =>
                            Outline
                                .Circle(radius * (1.02f - MathF.Pow(i / (float)steps, 1.5f)), fine.Sides(10))
                                .Select(frame.Point)
                                .ToArray()
                    ),
                ],
                true,
                80
            ),
            trim
        );
    }

    /// <summary>
    /// Below close detail an empty shape is passed, so nothing is drawn. The tip leans back by a
    /// fifth of the height.
    /// </summary>
    public void Aerial(float x, float z, float height) =>
        FitOne(
            fine.Close
                ? Rod(OnTop(x, z), OnTop(x, z) + new Vector3(0, height, -height * 0.2f), 0.009f, 0.004f)
                : new(),
            Trim.Black
        );

    /// <summary>Plates over the doors and bars over the first side window.</summary>
    public void DoorArmour(float front, float rear, float low, float high, Trim trim)
    {
        Plate(
            Aspect.Side,
            Outline.Of(
                rear + 0.08f,
                low,
                front - 0.06f,
                low,
                front,
                low + 0.1f,
                front - 0.12f,
                high,
                rear,
                high
            ),
            trim
        );
        // Pane 1 follows the windscreen. With a cover of 0.22, each of the four bars fills 22
        // percent of its share of the window.
        WindowBars(1, 4, trim, upright: true, cover: 0.22f);
    }
}
