/*
 * Gives the harbour track its look and surroundings. Style sets the road, barriers, water and
 * bridge, Marks paints the road, and LandAt and GroundColor describe the terrain at a point. Dress
 * fills a Scenery in a fixed order: the waterfront, then what crosses the road, then the yards,
 * whose rows and scattered models follow the fixed landmarks. Positions are either world x and z
 * or distances along Course, and Shore, Bridge and the crane distances are each used by more than
 * one step.
 */
using static Darodo.Content.Scenery;

namespace Darodo.Content;

sealed partial class LastEscort
{
    /// <summary>
    /// Style.Water and the ships use this height. It lies between the land at -0.5 and SeaBed at
    /// -12, so water covers the bed and leaves the land dry.
    /// </summary>
    const float SeaLevel = -4;
    const float SeaBed = -12;

    static readonly Color Rust = Color.Hex(0x6a4028, 0.7f);
    static readonly Color Ballast = Color.Hex(0x9a7a60);
    static readonly Color Lamplight = new(0.7f, 0.48f, 0.2f);
    static readonly Color Gold = Color.Hex(0xf0b830);
    /// <summary>
    /// Marks, Style.Bridges and AddCrossings share this stretch, so paint, deck and towers move
    /// together. The rails in Marks stop at 640 and resume at 1080 by their own numbers and must be
    /// kept clear of it by hand.
    /// </summary>
    static readonly Stretch Bridge = new(690, 1000);

    /// <summary>The edge of the quays, with the sea on its left: up the west side, round the dock basin and away east.</summary>
    static readonly Vector2[] Shore = Outline.Of(
        -34,
        -1500,
        -34,
        385,
        345,
        385,
        345,
        10,
        515,
        10,
        515,
        215,
        1900,
        215
    );

    internal override TrackStyle Style { get; } =
        new()
        {
            Roadbed = Roadbeds.Slabs,
            RoadColor = Color.Hex(0x7e766e),
            LaneLines = null,
            Barrier = Barriers.Banded(0xc8bca8, Color.Hex(0xb8482a), Rust),
            BendBarrier = Barriers.Striped(0xe8b030, 0x3a302c, Rust),
            Ground = Finishes.Paving,
            Kerb = (Gold, Color.Hex(0x38322e)),
            EdgeLines = Color.Hex(0xf0c050),
            Accent = Color.Hex(0xc8502a),
            Verge = (RoadSurfaces.Dirt, Ballast),
            VergeFinish = new(
                "Ballast",
                5,
                () =>
                    Finishes
                        .Grey(256, 0.82f)
                        .Shade((u, v) => 0.75f + 0.5f * Noise.Cells(u, v, 40).Shade)
                        .Mottle(0.35f, 8)
                        .Stain(Rust with { A = 0.4f }, 0.3f, 5)
                        .Grain(0.12f)
            ),
            Drift = Ballast with { A = 0 },
            DriftWidth = 1.2f,
            Sheen = 0.55f,
            Puddles = 0.6f,
            Water = (SeaLevel, Color.Hex(0x14506c)),
            Hills = 260,
            Bridges = [Bridge],
        };

    protected override (Vector3 Eye, Vector3 Target) Viewpoint =>
        (Course.PointAt(244, -2, 6), new(-38, 20, 360));

    // Where cranes straddle the road.
    float[] RedCranes => [105, Course.Length - 165];
    /// <summary>
    /// The last distance is counted back from the end of the lap, so that crane keeps its gap to
    /// the line when the corners change the length.
    /// </summary>
    float[] GoldCranes => [185, 420, Course.Length - 85];

    /// <summary>
    /// Each crane gets a box 21 long with the crane at its middle: the one at 105 covers 94.5 to
    /// 115.5. The distances come from the arrays that AddCrossings uses, so box and crane can't
    /// drift apart.
    /// </summary>
    internal override IEnumerable<RoadMark> Marks =>
        [
            .. RoadMark.Rails(new(64, 640), -5),
            .. RoadMark.Rails(new(1080, Course.Length - 64), 5),
            .. RedCranes
                .Concat(GoldCranes)
                .SelectMany(middle => RoadMark.KeepClear(new(middle - 10.5f, middle + 10.5f), Gold)),
            .. RoadMark.DoubleLine(Bridge, Gold),
        ];

    // The land stops short of the shore by half the width of the quays, which hide its ragged edge.
    internal override float LandAt(float x, float z) =>
        x < -22 || z > 373 || (x > 333 && z > 203) || (x is > 333 and < 527 && z > -2) ? SeaBed : -0.5f;

    /// <summary>
    /// Height and patches of noise add up to one blend factor: a point at height 7 gets 0.5 from
    /// its height, plus at most 0.4 where the ramp is full. The normal plays no part.
    /// </summary>
    internal override Color GroundColor(Vector3 point, Vector3 normal) =>
        Color.Lerp(
            Color.Hex(0xa89c90),
            Color.Hex(0x585084),
            point.Y / 14 + Noise.Ramp(0.5f, 0.8f, Noise.At(point.X / 50, point.Z / 50)) * 0.4f
        );

    internal override void Dress(Scenery scenery)
    {
        AddWaterfront(scenery);
        AddCrossings(scenery);
        AddYards(scenery);
    }

    /// <summary>
    /// The seven points of Shore pair up into six edges, each cut into pieces that run from its
    /// first point. Neighbouring points must differ, as a zero vector can't be normalized. LandAt
    /// repeats the same edges as numbers moved 12 inland (345 becomes 333), so a change to Shore
    /// needs one there too.
    /// </summary>
    void AddWaterfront(Scenery scenery)
    {
        // Holds 60 clear on side -1 and nothing on side 1. The stretch takes in distance 244, from
        // which Viewpoint looks out.
        scenery.Reserve(new(220, Course.Bends[0].Middle + 10), 60, 0);
        foreach (var (from, to) in Shore.Zip(Shore.Skip(1)))
        foreach (var piece in Pieces(new(0, Vector2.Distance(from, to))))
            scenery.Add(HarbourModels.Quay(from, Vector2.Normalize(to - from), piece));
        // What stands in the sea gets an explicit height, because LandAt gives the bed at -12
        // there. The jib crane at (26, 372) is just on the land side of the 373 limit and needs
        // none.
        scenery.Put(HarbourModels.Warship(), new Vector3(-72, SeaLevel, 366), 100);
        scenery.Put(HarbourModels.Lighthouse(), new Vector3(-190, SeaLevel, 130));
        scenery.Put(HarbourModels.Lighthouse(), new Vector3(640, SeaLevel, 300));
        scenery.Put(HarbourModels.JibCrane(), 26, 372, 60);
        // Built once and placed six times, so the ships are alike and differ in position and yaw.
        var freighter = HarbourModels.Freighter(scenery.Dice);
        foreach (
            var (x, z, yaw) in ((float, float, float)[])
                [
                    (-56, -130, 0),
                    (190, 408, 90),
                    (440, 300, 20),
                    (-520, 420, 60),
                    (-700, -260, -30),
                    (300, 900, 100),
                ]
        )
            scenery.Put(freighter, new Vector3(x, SeaLevel, z), yaw);
    }

    void AddCrossings(Scenery scenery)
    {
        // These two models serve the road crossings and the six cranes that stand away from the
        // road. For the latter x picks the colour: 430, 720 and 810 are red, 318 and both at -6
        // are gold.
        var red = HarbourModels.Crane(0xc8502a);
        var gold = HarbourModels.Crane(0xe0a030);
        scenery.Over(red, RedCranes);
        scenery.Over(gold, GoldCranes);
        foreach (
            var (x, z, yaw) in ((float, float, float)[])
                [(318, 280, 180), (430, -22, 90), (720, 190, 90), (810, 190, 90), (-6, -420, 0), (-6, -520, 0)]
        )
            scenery.Put(x > 400 ? red : gold, x, z, yaw);

        Roadworks.AddBridge(scenery, Bridge, 0xb0a498);
        // The towers stand 62 either side of the middle: for 690 to 1000 that is 783 and 907.
        foreach (float distance in (float[])[Bridge.Middle - 62, Bridge.Middle + 62])
            scenery.Add(HarbourModels.BridgeTower(Course, distance));

        var hall = Tunnels[0];
        scenery.Add(
            Roadworks.Tunnel(
                Course,
                hall,
                Roadworks.Vault(15, 7, 13),
                Roadworks.Vault(24, 10, 22),
                Finishes.Corrugated,
                0x8cb4b4
            )
        );
        // Taking 7.5, half the spacing, off each end leaves 1507.5 to 1582.5, so the ribs stand in
        // the middle of 15 m bays and clear of the two fronts.
        scenery.Around(HarbourModels.HallRib(), hall.Grown(-7.5f).Every(15));
        scenery.Over(HarbourModels.HallFront(Lamplight), hall.From, hall.To);
        Roadworks.AddTunnelLamps(scenery, hall, 7, 11);
        scenery.Reserve(hall, 14, 14);
        scenery.Over(Fittings.Gantry(0x8a4a30, Signs.Harbour), 590, 1270, 1800);
        scenery.Over(
            Fittings.Bunting(0xd83828, 0xf0c030, 0x2868b0, 0xf8f0e0),
            510,
            535,
            1130,
            1155,
            1390,
            1415,
            1680,
            1705
        );
        scenery.Beside(HarbourModels.Slipway(), 9, (1310, 1), (1740, -1));
        scenery.OnWall(HarbourModels.Bollard(), new(-200, 290), -1, 16);
    }

    /// <summary>
    /// Scatters jib cranes, then thins them out. It finds its cranes again by their model, so it
    /// has to run Scatter first and pass the same instance to both.
    /// </summary>
    static void AddCranes(Scenery scenery)
    {
        const float JibsMeet = 45; // metres from one crane to the next

        var crane = HarbourModels.JibCrane();
        scenery.Scatter(16, (5, 40), (1, 1.1f), crane);
        // FindAll returns a new list, so removing from Placements inside the loop doesn't disturb
        // the loop.
        var cranes = scenery.Placements.FindAll(placement => placement.Model == crane);
        // Each crane is compared with those before it in the list, including ones already removed:
        // with cranes at 0, 30 and 60 in a line, the second goes for being near the first, and the
        // third for being near the second. The first crane is kept, and so is one exactly 45 away.
        foreach (var (i, one) in cranes.Index())
            if (
                cranes
                    .Take(i)
                    .Any(other => Vector3.Distance(other.Pose.Translation, one.Pose.Translation) < JibsMeet)
            )
                scenery.Placements.Remove(one);
    }

    void AddYards(Scenery scenery)
    {
        var dice = scenery.Dice;
        scenery.OnWall(Fittings.StreetLamp(0x4a403c, Lamplight), Course.Whole.Grown(-25), 1, 58);
        scenery.AlongWall(new(1050, 1400), -1, wall => Roadworks.Fence(wall, 3, 0x6a5a50));
        scenery.AlongWall(new(20, 90), 1, wall => Roadworks.Hoardings(wall, dice));
        scenery.AlongWall(Course.Bends[^1], 1, wall => Roadworks.Hoardings(wall, dice));
        scenery.Boards(Fittings.Billboard(), spacing: 310);

        // Integer division makes the last argument 2, 2, 3, 3, 4, 4, 5, 5 while the second
        // alternates 1 and 2. The order matters, because the rear row below takes the upper half
        // with stacks[4..].
        Model[] stacks =
        [
            .. Enumerable.Range(0, 8).Select(i => HarbourModels.Stack(dice, 1 + i % 2, 3, 2 + i / 2)),
        ];
        Model[] sheds =
        [
            Fittings.Shed(2, 17, 34, 0xe0a870, HarbourModels.Windows, Lamplight),
            Fittings.Shed(3, 18, 40, 0x7ab0b4, HarbourModels.Windows, Lamplight),
        ];
        Model[] tanks = [Fittings.Tank(13, 15, 0xfff4e4, Lamplight), Fittings.Tank(9, 19, 0xa8c4c8, Lamplight)];
        AddCranes(scenery);
        scenery.Scatter(16, (4, 30), (1, 1.1f), Fittings.Floodlight(0x6a5a50, null));
        scenery.Row(new(1040, 1420), -1, 9, 6, tanks);
        foreach (int side in Sides)
        {
            scenery.Row(new(1420, 1720), side, 9, 10, sheds);
            scenery.Row(Course.Whole, side, 5, 5, stacks);
            scenery.Row(Course.Whole, side, 26, 9, [.. stacks[4..], sheds[0]]);
        }
        scenery.Scatter(60, (65, 170), (1, 1.3f), [.. sheds, .. tanks]);
        scenery.Skyline(
            60,
            (620, 860),
            (0.7f, 1.4f),
            Towers.OfficesAtSunset(0xb09080, 40, 90),
            Towers.OfficesAtSunset(0x908890, 32, 130),
            sheds[1]
        );
        scenery.Scatter(
            110,
            (2, 7),
            (1, 1.2f),
            Fittings.Drums(0xa84a28),
            Fittings.Drums(0x3a6a80),
            HarbourModels.Crates()
        );
    }
}
