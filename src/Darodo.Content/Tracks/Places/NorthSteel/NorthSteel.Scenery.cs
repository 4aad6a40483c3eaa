/*
 * Gives the steelworks track its look and surroundings. Style sets the road, barriers and snow,
 * while LandAt and GroundColor shape and colour the terrain. Dress fills a Scenery from the fixed
 * to the random: the mill over the tunnel stretch, the landmarks at chosen points, what follows
 * the walls, and last the rows and scattered buildings and trees. The models come mostly from
 * SteelModels, and one instance is often placed many times.
 */
using static Darodo.Content.Scenery;

namespace Darodo.Content;

sealed partial class NorthSteel
{
    static readonly Color Snow = Color.Hex(0xeaf0fa);

    /// <summary>
    /// In HillCover the two noise weights, 0.55 and 0.45, add up to 1, so the mix keeps the range
    /// of the noise. The narrow ramp from 0.5 to 0.62 then turns soft noise into distinct patches
    /// of dark rock.
    /// </summary>
    internal override TrackStyle Style { get; } =
        new()
        {
            Roadbed = Roadbeds.Asphalt,
            RoadColor = Color.Hex(0x60626c),
            Barrier = Barriers.Rails(0xb4bcc8, 0xffa030, Snow),
            BendBarrier = Barriers.Striped(0xf08a24, 0x2c2e38, Snow),
            Ground = new(
                "Snow",
                16,
                () =>
                    Finishes
                        .Grey(256, 0.93f)
                        .Mottle(0.1f, 8)
                        .Stain(new(0.4f, 0.4f, 0.45f, 0.25f), 0.12f, 7)
                        .Grain(0.04f)
            ),
            Kerb = (Color.Hex(0xf08a24), Color.White),
            EdgeLines = Color.Hex(0xf2b23c),
            Accent = Color.Hex(0xe8762a),
            Verge = (RoadSurfaces.Snow, Snow),
            Drift = Snow with { A = 0.95f },
            DriftWidth = 2.1f,
            DriftAcross = 0.76f,
            Sheen = 0.7f,
            Puddles = 0.6f,
            Hills = 430,
            HillCover = new(
                "Crags",
                300,
                () =>
                    Finishes
                        .Grey(256, 1)
                        .Coat(
                            Color.Hex(0x3c4868, 0.75f),
                            (u, v) =>
                                Noise.Ramp(
                                    0.5f,
                                    0.62f,
                                    Noise.Tiled(u, v, 6, 2) * 0.55f + Noise.Tiled(u, v, 30, 3) * 0.45f
                                )
                        )
            ),
        };

    /// <summary>
    /// The eye follows the course, but the target is a fixed point beside the furnace that
    /// AddLandmarks puts at (-30, 385). Move one and the other needs a look.
    /// </summary>
    protected override (Vector3 Eye, Vector3 Target) Viewpoint => (Course.PointAt(252, 3, 5), new(0, 38, 385));

    /// <summary>
    /// The land climbs by 1 for every 70 of z, with noise on top: at z = 350 the base is 10, and
    /// noise of 0.25 lowers it by 4 to 6. A noise value of 0.5 leaves the base as it is.
    /// </summary>
    internal override float LandAt(float x, float z) =>
        5 + z / 70 + (Noise.At(x / 190, z / 190, 3) - 0.5f) * 16;

    /// <summary>
    /// Steepness alone decides. Flat ground has normal.Y = 1 and stays white; the ramp runs
    /// backwards from 0.8 (a slope of about 37 degrees) to 0.5 (60 degrees), where bare rock takes
    /// over.
    /// </summary>
    internal override Color GroundColor(Vector3 point, Vector3 normal) =>
        Color.Lerp(Snow, Color.Hex(0x4a5060), Noise.Ramp(0.8f, 0.5f, normal.Y));

    internal override void Dress(Scenery scenery)
    {
        AddRollingMill(scenery);
        AddLandmarks(scenery);
        AddRoadside(scenery);
        AddWorks(scenery);
    }

    /// <summary>
    /// Builds the mill around the first tunnel. The two outlines are x and y pairs with six points
    /// each, listed in the same direction, inner and outer matching point for point.
    /// SteelModels.MillFrame and MillFront are sized to them, so a wider hall needs new numbers
    /// there as well.
    /// </summary>
    void AddRollingMill(Scenery scenery)
    {
        var mill = Tunnels[0];
        var (inner, outer) = (
            Outline.Of(-19, -3, -19, 11, -8, 14, 8, 14, 19, 11, 19, -3),
            Outline.Of(-27, -6, -27, 19, -1, 27, 1, 27, 27, 19, 27, -6)
        );
        scenery.Add(Roadworks.Tunnel(Course, mill, inner, outer, Finishes.Corrugated, 0x8894b0));
        Roadworks.AddTunnelLamps(scenery, mill, 8, 12);
        scenery.Around(SteelModels.MillFrame(), mill.Grown(-6).Every(17));
        // The mill is 130 long, so 31 off each end leaves 591 to 659, exactly one spacing of 68.
        scenery.Around(SteelModels.TravellingCrane(), mill.Grown(-31).Every(68));
        scenery.Over(SteelModels.MillFront(), mill.From, mill.To);
        scenery.Reserve(mill.Grown(3), 17, 17);
    }

    /// <summary>
    /// Puts the large models at world positions and the smaller ones at distances along the road.
    /// Three furnaces differ in yaw, and the first also in scale; a tower that needs a scale has to
    /// state its yaw of 0 to reach that argument.
    /// </summary>
    static void AddLandmarks(Scenery scenery)
    {
        var furnace = SteelModels.BlastFurnace();
        var tower = SteelModels.CoolingTower();
        var ladle = SteelModels.Ladle();
        scenery.Reserve(new(265, 335), 45, 0);
        scenery.Put(furnace, -30, 385, -20, 1.15f);
        scenery.Put(furnace, 575, 400, 70);
        scenery.Put(furnace, 315, 35, -100);
        scenery.Put(furnace, 20, -385, 170);
        scenery.Put(tower, 585, -215);
        scenery.Put(tower, 520, -315, 0, 0.9f);
        scenery.Put(tower, 190, 170, 0, 1.1f);
        scenery.Put(SteelModels.GasHolder(), 210, -335);
        scenery.Put(SteelModels.GasHolder(), 560, 60);
        scenery.Over(SteelModels.PipeBridge(), 95, 410, 960, 1390, 1800, 2120);
        scenery.Over(SteelModels.Conveyor(), 235, 1120, 1640);
        scenery.Over(Fittings.Gantry(0x5a5c66, Signs.Danger, lit: true), 860, 1500);
        scenery.Beside(ladle, 3, (190, 1), (470, -1), (1030, -1), (1320, 1), (1730, 1), (1930, -1), (2170, -1));
        scenery.Beside(
            SteelModels.FlareStack(),
            6,
            (300, 1),
            (780, -1),
            (1180, 1),
            (1470, 1),
            (1850, -1),
            (2020, -1)
        );
    }

    void AddRoadside(Scenery scenery)
    {
        var lamp = Fittings.StreetLamp(0x3c3f48, new(1.25f, 0.66f, 0.24f));
        // Both lamp stretches are equally long, but the second starts 36 later, half the spacing,
        // so lamps on the two sides alternate.
        scenery.OnWall(lamp, new(20, Course.Length - 52), -1, 72);
        scenery.OnWall(lamp, new(56, Course.Length - 16), 1, 72);
        foreach (
            var (stretch, side) in ((Stretch, int)[])
                [
                    (new(10, 180), -1),
                    (new(720, 1000), 1),
                    (new(1150, 1300), -1),
                    (new(1420, 1700), -1),
                    (new(1960, 2150), 1),
                ]
        )
        {
            scenery.AlongWall(stretch, side, SteelModels.PipeRack);
            // Reserves ground on the side of the pipes and none on the other. The depth of 7 is
            // one more than the 6 to which the crossbars of PipeRack reach.
            scenery.Reserve(stretch, side < 0 ? 7 : 0, side > 0 ? 7 : 0);
        }
        scenery.AlongOpenWalls(wall => Roadworks.Bank(wall, 1.3f, Style.Ground, Snow));
        // Takes every second bend, starting with the first, and fences the side opposite to the
        // sign of its curvature. The sign is read at the middle of the bend, where the road is
        // surely turning; a curvature of 0 would give side 0, which is neither wall.
        foreach (var bend in Course.Bends.Where((_, i) => i % 2 == 0))
            scenery.AlongWall(
                bend.Grown(25),
                -Math.Sign(Course.CurvatureAt(bend.Middle)),
                wall => Roadworks.Fence(wall, 3.2f, 0x585c68)
            );
        // Between the bridges, and across from the pipes.
        scenery.Beside(
            Fittings.Billboard(lit: true),
            2,
            (160, 1),
            (350, -1),
            (685, -1),
            (910, -1),
            (1240, 1),
            (1565, 1),
            (1885, 1),
            (2055, -1)
        );
    }

    /// <summary>
    /// Rows line the road, scattered models fill the ground behind, and the skyline closes the
    /// distance, all from the same few arrays. Spruces come last, after the buildings.
    /// </summary>
    static void AddWorks(Scenery scenery)
    {
        var windows = SteelModels.Windows;
        var light = SteelModels.Sodium;
        Model[] halls =
        [
            Fittings.Shed(3, 22, 44, 0x7f9cc0, windows, light),
            Fittings.Shed(2, 18, 36, 0xc87858, windows, light),
            Fittings.Shed(4, 26, 50, 0x9aa4ac, windows, light),
            SteelModels.PowerHouse(),
        ];
        Model[] plant =
        [
            Fittings.Tank(10, 15, 0xd0d4dc, light),
            Fittings.Tank(7, 20, 0xb88a70, light),
            Fittings.Tank(13, 10, 0x8fb0d0, light),
            SteelModels.Train(),
        ];
        Model[] chimneys = [SteelModels.Chimney(78), SteelModels.Chimney(104)];
        scenery.Beside(SteelModels.Silos(), 16, (60, 1), (900, -1), (1260, 1), (1580, 1), (2060, -1));
        // The stretch starts at -150, before the line, so the row runs on through the start.
        foreach (int side in Sides)
            scenery.Row(new(-150, 1480), side, 13, 26, [.. halls, .. plant]);
        // From 1480 on, plant stands on side -1 alone and more widely spaced, which leaves side 1
        // without a row.
        scenery.Row(new(1480, 2080), -1, 15, 50, plant);
        scenery.Scatter(16, (45, 150), (0.9f, 1.2f), chimneys);
        // The slice drops the train, the last of the plant, so it appears in rows beside the road
        // and isn't strewn over the land. Keep it last.
        scenery.Scatter(42, (70, 170), (1, 1.5f), [.. halls, .. plant[..3]]);
        scenery.Scatter(22, (8, 60), (0.9f, 1.1f), Fittings.Pylon());
        scenery.Skyline(22, (640, 860), (1.2f, 2), [.. halls, chimneys[1]]);
        scenery.Scatter(
            90,
            (2, 9),
            (1, 1.2f),
            Fittings.Drums(0xf08040),
            Fittings.Drums(0xf0d060),
            SteelModels.Coils()
        );
        scenery.Scatter(380, (4, 24), (0.8f, 1.6f), Plants.Spruce());
        scenery.Scatter(1100, (20, 130), (0.7f, 1.5f), Plants.Spruce());
    }
}
