/*
 * Dresses the desert track: the finishes of road and ground, the lie and colour of the land, and
 * the models around the course. Dress calls three steps in turn, canyons, landmarks and open
 * desert, which hand their models to the same Scenery. The first two place chiefly by distance
 * along Course, so their numbers depend on the corners and the tunnel that the class declares. The
 * third gives only counts, ranges, scales and models to scatter.
 */
using static Darodo.Content.Scenery;

namespace Darodo.Content;

sealed partial class FarawaySands
{
    /// <summary>
    /// Shared by the barriers, verge, drift and GroundColor, so a change here keeps road edge and
    /// open land in one tone.
    /// </summary>
    static readonly Color Sand = Color.Hex(0xdca868);

    /// <summary>
    /// Built once, with the textures left as lambdas. In the ground texture, v * 28 half-turns make
    /// 14 whole ripples, so the pattern meets itself where the tile repeats.
    /// </summary>
    internal override TrackStyle Style { get; } =
        new()
        {
            Roadbed = Roadbeds.Bleached,
            RoadColor = Color.Hex(0x7a6e64),
            Barrier = Barriers.Scrap(Sand, 0xb86a40, 0xe8dcc0, 0x48a8a0, 0x9a8878, 0xc88850),
            BendBarrier = Barriers.Striped(0x1aa8a8, 0xf0e6d0, Sand),
            Ground = new(
                "Sand",
                15,
                () =>
                    Finishes
                        .Grey(256, 0.9f)
                        .Shade((u, v) => 1 + 0.06f * float.SinPi(v * 28 + 5 * Noise.Tiled(u, v, 4, 2)))
                        .Mottle(0.14f)
                        .Stain(new(0.55f, 0.42f, 0.35f, 0.3f), 0.1f, 14)
                        .Grain(0.07f)
            ),
            Kerb = (Color.Hex(0x1ab4b4), Color.Hex(0xfff4e0)),
            LaneLines = Color.Hex(0xf2c040),
            Accent = Color.Hex(0x18a8a8),
            Verge = (RoadSurfaces.Sand, Sand),
            Drift = Sand with { A = 0.35f },
            DriftWidth = 2.6f,
            DriftAcross = 0.6f,
            Sheen = 0.12f,
            LooseStones = (Rocks.Sandstone, Color.Hex(0xf0b070), [Color.Hex(0x18a8a8), Color.Hex(0xfff4e0)]),
            Hills = 170,
            HillCover = new("Badlands", 300, () => Finishes.Grey(128, 0.9f).Mottle(0.25f, 10)),
        };

    protected override (Vector3 Eye, Vector3 Target) Viewpoint =>
        (Course.PointAt(84, 2, 5), Course.PointAt(170, 0, 17));

    /// <summary>
    /// The land falls by 1 for each 90 units towards +x, with noise around that slope: at x = 90
    /// the slope alone gives 3, at x = -450 it gives 9.
    /// </summary>
    internal override float LandAt(float x, float z) =>
        4 - x / 90 + (Noise.At(x / 120, z / 170, 3, 2) - 0.5f) * 26;

    /// <summary>
    /// Two terms pull the colour from sand to red rock: broad noise patches, weighted 0.6, and
    /// steepness. Level ground adds nothing for steepness, while a normal.Y of 0.9 adds 0.3.
    /// </summary>
    internal override Color GroundColor(Vector3 point, Vector3 normal) =>
        Color.Lerp(
            Sand,
            Color.Hex(0xbc7040),
            Noise.Ramp(0.45f, 0.75f, Noise.At(point.X / 70, point.Z / 70, 2)) * 0.6f + (1 - normal.Y) * 3
        );

    internal override void Dress(Scenery scenery)
    {
        // Runs first, so the strips behind the cliffs are reserved before the later steps place
        // their models.
        AddCanyons(scenery);
        AddLandmarks(scenery);
        AddDesert(scenery);
    }

    void AddCanyons(Scenery scenery)
    {
        var cave = Tunnels[0];
        // Layered keeps only the part of the tunnel model made of Rocks.Sandstone, so that must
        // stay the finish passed here.
        scenery.Add(
            Rocks.Layered(
                Roadworks.Tunnel(
                    Course,
                    cave,
                    Roadworks.Vault(16, 4, 14),
                    Roadworks.Vault(46, 22, 36),
                    Rocks.Sandstone,
                    0xffffff,
                    roughness: 2.4f
                )
            )
        );
        scenery.Around(DesertModels.PitProps(Atmosphere.TunnelLight), cave.Grown(-2).Every(24));
        var crystals = DesertModels.Crystals();
        scenery.Around(crystals, cave.Grown(-14).Every(36));
        // The crystals again, turned by half a circle and spaced 40 apart instead of 36, so the
        // two sets don't keep pairing up. The wrapper takes over their Reach.
        scenery.Around(
            new Model { Reach = crystals.Reach }.Add(crystals, 0, 0, 0, 180),
            cave.Grown(-30).Every(40)
        );
        // Side is 1 or -1. Where stretches overlap, as from 380 to 690 around the tunnel, the road
        // has a cliff on both sides.
        foreach (
            var (stretch, side) in ((Stretch, int)[])
                [
                    (new(290, 860), 1),
                    (new(380, 690), -1),
                    (new(1130, 1320), 1),
                    (new(1540, 1800), 1),
                    (new(1620, 1740), -1),
                    (new(1900, 2080), -1),
                ]
        )
        {
            // Each wall piece is also given the whole stretch, because the cliff tapers towards
            // the ends of the stretch and not of the piece.
            scenery.AlongWall(stretch, side, wall => Rocks.Cliff(wall, stretch));
            // Reserves 44 on the cliff's own side and 0 on the other: side -1 gives (44, 0).
            scenery.Reserve(stretch, side < 0 ? 44 : 0, side > 0 ? 44 : 0);
        }
        scenery.Over(Rocks.Arch(1), 160);
        scenery.Over(Rocks.Arch(2), 1680);
        scenery.Over(DesertModels.Trestle(), 635);
        // The ribs swell and shrink along the row: index 0 gives about 15.2 and index 4 gives 18.
        // Adding 1 to the index keeps the first rib above the bare 14.
        foreach (var (i, distance) in new Stretch(1826, 1889).Every(9).Index())
            scenery.Over(DesertModels.Ribs(14 + 4 * float.SinPi((i + 1) / 10f)), distance);
        // Placed by map position, 57 units from the corner at (-615, -70).
        scenery.Put(Rocks.Mesa(14, 34, 9), -558, -70);
    }

    void AddLandmarks(Scenery scenery)
    {
        scenery.Beside(DesertModels.FuelStation(), 4, (45, 1), (1440, -1));
        scenery.Beside(DesertModels.AirlinerWreck(), 5, (930, -1), (2120, 1));
        scenery.Beside(DesertModels.WaterTower(), 6, (20, -1), (95, 1), (1060, 1), (1480, 1));
        scenery.Beside(DesertModels.Dish(), 16, (275, -1), (1950, 1), (2010, 1), (2075, 1));
        scenery.Over(Fittings.Gantry(0x8a5a3c, Signs.Fuel), 900, 1430);
        Model[] shacks =
        [
            DesertModels.Shack(0x48b8b0),
            DesertModels.Shack(0xf0e0c0),
            DesertModels.Shack(0xd88850),
        ];
        foreach (int side in Sides)
        foreach (var village in (Stretch[])[new(-130, 110), new(1380, 1530)])
            scenery.Row(village, side, 6, 14, shacks);
        scenery.Boards(Fittings.Billboard(), spacing: 250);
        // Each line is one model built from its list of poles, which stand 2.5 beyond the wall on
        // the negative side.
        foreach (var line in (Stretch[])[new(-150, 130), new(700, 900), new(1380, 1600)])
            scenery.Add(
                DesertModels.Telegraph([
                    .. line.Every(35)
                        .Select(distance => Course.PoseAt(distance, -Course.WallAt(distance) - 2.5f)),
                ])
            );
        foreach (int side in Sides)
            scenery.AlongWall(
                new(Course.Length - 110, Course.Length - 8),
                side,
                wall => Roadworks.Hoardings(wall, scenery.Dice)
            );
    }

    static void AddDesert(Scenery scenery)
    {
        // The same three mesas serve the middle distance and, at up to 3.2 times their size, the
        // skyline.
        Model[] mesas = [Rocks.Mesa(42, 62, 1), Rocks.Mesa(26, 74, 2), Rocks.Mesa(55, 48, 3)];
        Model[] spires = [Rocks.Mesa(7, 38, 4), Rocks.Hoodoo(6, 30, 5), Rocks.Hoodoo(4.5f, 20, 6)];
        scenery.Scatter(34, (95, 260), (0.8f, 1.4f), mesas);
        scenery.Skyline(26, (760, 1350), (1.6f, 3.2f), mesas);
        scenery.Scatter(90, (12, 80), (0.7f, 1.3f), spires);
        scenery.Scatter(20, (8, 50), (1, 1.2f), DesertModels.Derrick());
        scenery.Scatter(
            90,
            (4, 20),
            (1.1f, 1.3f),
            DesertModels.Wreck(0x3aa8a0),
            DesertModels.Wreck(0xb0583a),
            DesertModels.Wreck(0xd8c8a0),
            Fittings.Drums(0x9a4a2a)
        );
        // Seeds 0 to 3 also pick the boulder's colour from Rocks.Strata, so the range can't
        // outgrow that array.
        scenery.Scatter(260, (4, 50), (0.6f, 2.2f), [.. Enumerable.Range(0, 4).Select(Rocks.Boulders)]);
        scenery.Scatter(260, (3, 40), (0.8f, 1.5f), DesertModels.Cactus());
        scenery.Scatter(
            800,
            (2, 45),
            (0.6f, 1.2f),
            Plants.Grass(0xc0a858),
            Plants.Grass(0x8a9458),
            Plants.Bush(0x8a9460, 1)
        );
    }
}
