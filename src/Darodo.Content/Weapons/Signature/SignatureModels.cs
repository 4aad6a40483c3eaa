/*
 * Models the devices fixed to the car and the things the weapons send out, as WeaponPiece values
 * made of a name, a colour and a builder that works on a Workpiece. The builder adds shapes by
 * material, with w.Paint and w.Light for the painted and the glowing parts. SignatureWeapons
 * mounts the devices and mirrors those on the left flank; SignatureEffects uses the ordnance and
 * the wall. In the profiles, Post takes pairs of radius and height along y, Barrel pairs of radius
 * and distance along z, and Slab a thickness and then pairs of z and y.
 */
using static Darodo.Content.Workpiece;

namespace Darodo.Content;

/// <summary>The signature weapons' devices and ordnance. What sits on a flank is modelled for the right one.</summary>
static class SignatureModels
{
    /// <summary>
    /// The wall's frame here and the field mesh and trigger box in SignatureEffects take their size
    /// from these two, so they stay in step. The crosses in the frame have fixed places and do not
    /// follow.
    /// </summary>
    public const float WallWidth = 6.5f;
    public const float WallHeight = 3;

    static readonly Color Bone = Color.Hex(0xece4c8);

    public static readonly WeaponPiece Speakers = new(
        "Speakers",
        SignaturePalette.Sound,
        w =>
        {
            w.Add(Soot, w.Block(0.34f, 0.68f, 0.5f, 0.03f).Moved(0.1f, 0.3f, 0));
            // The box is 0.68 high around y = 0.3, so it ends at -0.04 and 0.64. The two bars sit
            // on just those edges and stand out a little all round.
            w.Add(w.Paint, w.Block(0.37f, 0.05f, 0.53f).Repeated(2, new(0, 0.68f, 0)).Moved(0.1f, -0.04f, 0));
            // Places a part made along +z on two faces: the rear one at z = -0.25 and the outer
            // one at x = 0.27, which is 0.1 plus half the width of 0.34. The two rows are at y =
            // 0.145 and 0.455. Cones and lit rings both go through it, so they stay concentric.
            Shape OnFaces(Shape cone) =>
                (cone.Turned(yaw: 180).Moved(0.1f, 0, -0.25f) + cone.Turned(yaw: 90).Moved(0.27f, 0, 0))
                    .Repeated(2, new(0, 0.31f, 0))
                    .Moved(0, 0.145f, 0);
            w.Add(Steel, OnFaces(w.Barrel(0.14f, 0, 0.14f, 0.03f, 0.04f, 0.005f, 0, 0.03f)));
            w.Light(OnFaces(w.Band(0.145f, 0.03f, 0.015f)));
        }
    );

    public static readonly WeaponPiece Skull = new(
        "Skull",
        SignaturePalette.Skull,
        w =>
        {
            w.Add(
                Bone,
                Shapes.Sphere(0.42f, w.Sides + 3).Scaled(1, 0.95f, 1.1f).Moved(0, 0.12f, 0),
                w.Block(0.44f, 0.22f, 0.4f, 0.06f).Moved(0, -0.2f, 0.22f),
                w.Block(0.42f, 0.1f, 0.46f, 0.04f).Turned(pitch: 18).Moved(0, -0.48f, 0.18f)
            );
            // Five teeth, 0.075 apart and starting at -0.15, end at 0.15 and so are centred on the
            // jaw.
            w.Add(
                Enamel,
                Shapes.Box(0.055f, 0.1f, 0.04f).Repeated(5, new(0.075f, 0, 0)).Moved(-0.15f, -0.35f, 0.39f)
            );
            w.Add(
                Soot,
                Shapes.Sphere(0.14f, 7).Moved(0.17f, 0.06f, 0.33f).Mirrored(),
                Shapes.Cone(0.06f, 0, 0.14f, 3).Moved(0, -0.11f, 0.42f)
            );
            // The sockets reach z = 0.47 and the lights z = 0.5, so the glow stands out of the
            // black instead of being buried in it.
            w.Light(Shapes.Sphere(0.07f, 6).Moved(0.18f, 0.06f, 0.43f).Mirrored());
            // Its driver sees only the back of it: an iron cap with a burning crest.
            Shape Crest(float pitch) =>
                Shapes.Cone(0.09f, 0, 0.3f, 4).Moved(0, 0.56f, 0).Turned(pitch: pitch).Moved(0, 0.12f, 0);
            // The cap is turned about the origin and only then lifted to 0.12, the centre of the
            // cranium, so it stays fitted to the sphere at whatever pitch. Its crown, 0.47 out,
            // clears the sphere's longest half-axis of 0.42 * 1.1 = 0.462.
            w.Add(
                Iron,
                w.Post(0.45f, 0, 0.41f, 0.2f, 0.26f, 0.39f, 0, 0.47f).Turned(pitch: -55).Moved(0, 0.12f, 0)
            );
            // The spikes turn about the same centre in steps of 33 degrees, from almost upright to
            // almost straight back.
            w.Light(Crest(5), Crest(-28), Crest(-61), Crest(-94));
            w.Add(
                Iron,
                Talon(
                        w,
                        0.12f,
                        new(0.3f, 0.3f, 0),
                        new(0.62f, 0.4f, -0.05f),
                        new(0.76f, 0.68f, 0),
                        new(0.66f, 1, 0.12f)
                    )
                    .Mirrored()
            );
        }
    );

    /// <summary>Points along +z.</summary>
    public static readonly WeaponPiece Spike = new(
        "Spike",
        SignaturePalette.Spike,
        w =>
        {
            w.Add(Chrome, w.Barrel(0.07f, 0.08f, 0, 0.62f));
            w.Add(w.Paint, w.Barrel(0, -0.12f, 0.09f, -0.12f, 0.09f, 0.03f));
            // The lit band is 0.05 wide around z = 0.055, so it fills the gap from 0.03, where the
            // painted base ends, to 0.08, where the point begins.
            w.Light(w.Band(0.095f, 0.055f, 0.05f));
        }
    );

    public static readonly WeaponPiece Coil = new(
        "Coil",
        SignaturePalette.Bolt,
        w =>
        {
            w.Add(Iron, w.Block(0.3f, 0.16f, 0.36f), w.Post(0.05f, 0, 0.04f, 0.85f).Moved(0.06f, 0, 0));
            w.Add(Color.Hex(0xc0672c), w.Post(0.11f, 0.08f, 0.08f, 0.42f, 0, 0.42f).Moved(0.06f, 0, 0));
            // The rings come at heights 0.48, 0.6 and 0.72, above the sleeve that ends at 0.42 and
            // below the lit ball at 0.9. The 0.06 shift in x is the same for the whole column.
            w.Add(
                Chrome,
                Shapes.Torus(0.13f, 0.028f, w.Sides, 5).Repeated(3, new(0, 0.12f, 0)).Moved(0.06f, 0.48f, 0)
            );
            w.Light(Shapes.Sphere(0.11f, w.FewSides + 2).Moved(0.06f, 0.9f, 0));
        }
    );

    public static readonly WeaponPiece Urn = new(
        "Urn",
        SignaturePalette.Balm,
        w =>
        {
            // The foot stops at 0.14 and the shoulder starts at 0.48, which leaves the middle open
            // for the lit body. Five rods at radius 0.19 bridge the gap, just outside the body's
            // widest 0.185.
            w.Add(
                Brass,
                w.Post(0, -0.05f, 0.17f, -0.05f, 0.12f, 0.06f, 0.18f, 0.14f),
                w.Post(0.19f, 0.48f, 0.08f, 0.6f, 0.12f, 0.68f, 0, 0.74f),
                Shapes.Rod(new(0.19f, 0.12f, 0), new(0.19f, 0.5f, 0), 0.02f, 4).Around(5)
            );
            w.Light(w.Post(0.16f, 0.14f, 0.185f, 0.3f, 0.17f, 0.48f));
            w.Detail(Soot, w.Hose(0.025f, new(0, 0.62f, 0), new(0, 0.62f, 0.3f), new(-0.05f, 0.05f, 0.5f)));
        }
    );

    public static readonly WeaponPiece Blades = new(
        "Blades",
        SignaturePalette.Claw,
        w =>
        {
            w.Add(Soot, w.Block(0.12f, 0.16f, 0.95f));
            // Slightly wider and longer than the dark base, so it shows as a glowing line around
            // its sides.
            w.Light(Shapes.Box(0.13f, 0.04f, 0.97f));
            w.Add(
                Brass,
                Talon(w, 0.07f, default, new(0.2f, 0.1f, 0), new(0.3f, 0.3f, -0.12f), new(0.28f, 0.5f, -0.36f))
                    .Repeated(3, new(0, 0, 0.32f))
                    .Moved(0, 0, -0.32f)
            );
        }
    );

    /// <summary>Its tip is at the origin; it rises along +z and leans towards +y.</summary>
    public static readonly WeaponPiece Claw = new(
        "Claw",
        SignaturePalette.Claw,
        w =>
        {
            // The bands overlap, at 0.1 to 0.17 and at 0.35 to 0.42, and get thinner towards the
            // edge, so that each next one comes out of the thicker one before it without a gap.
            w.Add(Iron, Crescent(0.24f, from: 0, to: 0.17f));
            w.Add(Chrome, Crescent(0.12f, from: 0.1f, to: 0.42f));
            w.Light(Crescent(0.05f, from: 0.35f, to: 0.58f));

            // A band of the blade, between two distances from its back. It thins out towards both points.
            static Shape Crescent(float thickness, float from, float to)
            {
                const int Steps = 10;
                // The back runs from one point to the other with both ends included. The edge
                // comes back without them, since the two curves meet there: 11 and 9 points make
                // an outline of 20 with no point twice.
                var back = Enumerable.Range(0, Steps + 1).Select(i => Rim((float)i / Steps, from));
                var edge = Enumerable.Range(1, Steps - 1).Select(i => Rim(1 - (float)i / Steps, to));
                // The outline is drawn in x and y, and the turn takes its x to z and the thickness
                // to x. The sine then scales the thickness by z: full at 1.05, about 4 percent at
                // the ends near -0.32 and 2.41. Keep the blade between -0.35 and 2.45, as beyond
                // that the sine turns negative and the sides would swap.
                return Shapes
                    .Extrude([.. back, .. edge], thickness)
                    .Turned(yaw: -90)
                    .With(vertex =>
                        vertex with
                        {
                            Position = vertex.Position with
                            {
                                X = vertex.Position.X * float.SinPi((vertex.Position.Z + 0.35f) / 2.8f),
                            },
                        }
                    );
            }

            static Vector2 Rim(float along, float inset)
            {
                // The back is an arc of radius 2 that sweeps from -0.45 to 1.2 radians. The inset
                // is multiplied by a sine that is zero at along = 0 and 1, so curves of different
                // inset share both points. The power of 1.5 moves the broadest place to about 0.63
                // of the way.
                var (sin, cos) = MathF.SinCos(1.65f * along - 0.45f);
                float radius = 2 - inset * float.SinPi(along * MathF.Sqrt(along));
                return new(0.55f + radius * sin, 1.8f - radius * cos);
            }
        }
    );

    public static readonly WeaponPiece Fin = new(
        "Fin",
        SignaturePalette.Phantom,
        w =>
        {
            w.Add(Soot, w.Slab(0.07f, -0.45f, 0, 0.55f, 0, -0.3f, 0.36f, -0.75f, 0.62f).Turned(roll: -28));
            // The hose follows the slab's corners, leaving the lower edge open, and leans by the
            // same roll. Change the outline in both places, or the light comes off the fin.
            w.Light(
                w.Hose(0.028f, new(0, 0, 0.55f), new(0, 0.37f, -0.3f), new(0, 0.63f, -0.75f), new(0, 0, -0.46f))
                    .Turned(roll: -28)
            );
        }
    );

    public static readonly WeaponPiece Booster = new(
        "Booster",
        SignaturePalette.Rocket,
        w =>
        {
            w.Add(Enamel, w.Barrel(0.17f, -0.5f, 0.17f, 0.4f));
            w.Add(
                w.Paint,
                w.Barrel(0.17f, 0.4f, 0.11f, 0.64f, 0, 0.8f),
                w.Band(0.18f, -0.3f, 0.12f),
                w.Slab(0.03f, -0.55f, 0.15f, -0.1f, 0.15f, -0.62f, 0.42f).Turned(roll: -50)
            );
            w.Add(Iron, w.Barrel(0.2f, -0.75f, 0.1f, -0.55f, 0.17f, -0.5f));
            // The glowing disc lies 0.02 inside the nozzle's mouth at z = -0.75.
            w.Light(w.Lid(0.17f, -0.73f));
        }
    );

    public static readonly WeaponPiece Runner = new(
        "Runner",
        SignaturePalette.Wall,
        w =>
        {
            w.Add(Iron, w.Post(0, -0.06f, 0.22f, -0.05f, 0.28f, 0, 0.2f, 0.08f, 0, 0.11f));
            w.Light(Shapes.Torus(0.28f, 0.035f, w.Sides, 4), Shapes.Sphere(0.09f, 6).Moved(0, 0.1f, 0));
        }
    );

    /// <summary>Stands on its origin, across z.</summary>
    public static readonly WeaponPiece WallFrame = new(
        "Wall",
        SignaturePalette.Wall,
        w =>
        {
            const float Half = WallWidth / 2;
            // One post, 1.4 deep at the foot and 0.3 at the top, is moved out to 3.25 and mirrored
            // for the other side.
            w.Add(
                Iron,
                w.Slab(0.4f, -0.7f, 0, 0.7f, 0, 0.2f, 0.9f, 0.15f, WallHeight, -0.15f, WallHeight, -0.2f, 0.9f)
                    .Moved(Half, 0, 0)
                    .Mirrored()
            );
            w.Stripes(WallWidth, 0.45f, plate => plate.Moved(0, 0.25f, -0.02f).Around(2));
            w.Light(
                Shapes.Sphere(0.28f, 8).Moved(Half, WallHeight + 0.15f, 0).Mirrored(),
                Shapes.Box(WallWidth, 0.1f, 0.1f).Moved(0, WallHeight - 0.1f, 0)
            );
            // A bar at 45 degrees and its mirror image make an X, which is then set at x = -1.9, 0
            // and 1.9.
            var cross = Shapes.Box(0.22f, 1.5f, 0.06f).Turned(roll: 45).Mirrored();
            w.Light(cross.Repeated(3, new(1.9f, 0, 0)).Moved(-1.9f, 1.7f, 0));
        }
    );

    public static readonly WeaponPiece DronePad = new(
        "Drone pad",
        SignaturePalette.Drone,
        w =>
        {
            w.Add(Iron, w.Post(0, -0.2f, 0.12f, -0.16f, 0.24f, -0.02f, 0, -0.02f));
            w.Light(Shapes.Torus(0.24f, 0.015f, w.Sides, 4).Moved(0, -0.02f, 0));
        }
    );

    public static readonly WeaponPiece Drone = new(
        "Drone",
        SignaturePalette.Drone,
        w =>
        {
            w.Add(Enamel, Shapes.Sphere(0.17f, w.Sides).Scaled(1, 0.65f, 1.6f));
            w.Add(Iron, Shapes.Beam(default, new(0.3f, 0.05f, 0), 0.06f, 0.03f).Turned(yaw: 45).Around(4));
            // The rotors are about 0.38 from the centre and their rings 0.14 in radius, so an arm
            // 0.3 long, turned to the diagonal, ends inside its ring.
            w.Add(Iron, Shapes.Torus(0.14f, 0.035f, w.Sides, 5).Moved(0.27f, 0.05f, 0.27f).Around(4));
            w.Light(
                Shapes.Cylinder(0.11f, 0.08f, w.Sides).Moved(0.27f, 0.05f, 0.27f).Around(4),
                Shapes.Sphere(0.06f, 6).Moved(0, 0, 0.24f).Around(2)
            );
            w.Add(
                Steel,
                Shapes.Rod(new(0.09f, -0.11f, -0.05f), new(0.09f, -0.11f, 0.38f), 0.025f, 5).Mirrored()
            );
        }
    );

    /// <summary>A horn along the points, tapering to nothing.</summary>
    static Shape Talon(Workpiece w, float radius, params Vector3[] spine) =>
        new(
            spine
                .Skip(1)
                .Select(
                    (point, i) =>
                    {
                        // The root of the fraction left keeps the horn stout and narrows it mostly
                        // near the tip. With four points and a radius of 0.12 the values are 0.12,
                        // 0.098, 0.069 and 0. With fewer than two points there is no segment, so
                        // the division by zero is not reached.
                        float Thickness(int at) => radius * MathF.Sqrt(1 - (float)at / (spine.Length - 1));
                        // Skip(1) makes point the one after spine[i]. The start is drawn back by 8
                        // percent of the segment, so that neighbouring rods overlap where the horn
                        // bends.
                        return Shapes.Rod(
                            spine[i] + (spine[i] - point) * 0.08f,
                            point,
                            Thickness(i),
                            w.FewSides + 1,
                            Thickness(i + 1)
                        );
                    }
                )
        );
}
