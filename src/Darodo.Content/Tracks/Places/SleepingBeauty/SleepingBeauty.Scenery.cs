/*
 * Gives the track its road style, its land and everything that stands along it. Dress runs the Add
 * methods in turn, and they fill the one Scenery they are handed with the models of RuinModels and
 * Plants. Most things are placed by distance along the course and by side, a few by fixed map
 * position. The random choices made here come from the scenery's own dice, so the order of the
 * steps affects where things end up.
 */
using static Darodo.Content.Scenery;

namespace Darodo.Content;

sealed partial class SleepingBeauty
{
    /// <summary>
    /// Shared by the avenue cherries and the blossoming trees of the forest, to keep them alike.
    /// </summary>
    const int Blossom = 0xffb0d4;

    /// <summary>
    /// Apart from the moss in RuinModels, which is painted onto stone. This one colours the drift
    /// on the road, where its alpha is set to 0.7.
    /// </summary>
    static readonly Color Moss = Color.Hex(0x5c7c38);

    /// <summary>
    /// The plain barrier passes the stone's own colour as the lime, so its pattern vanishes, while
    /// the bends get pink stones from the same finish.
    /// </summary>
    internal override TrackStyle Style { get; } =
        new()
        {
            Roadbed = Roadbeds.Flagstones,
            RoadColor = Color.Hex(0x8c8680),
            Barrier = RuinModels.Parapet(RuinModels.Stone),
            BendBarrier = RuinModels.Parapet(0xe08098),
            Ground = Finishes.Turf,
            Kerb = (Color.Hex(0xd87088), Color.Hex(0xf0e8dc)),
            EdgeLines = Color.Hex(0xe0dcd0),
            LaneLines = null,
            Accent = Color.Hex(0xa83c5c),
            Verge = (RoadSurfaces.Grass, Color.Hex(0x6a9040)),
            Drift = Moss with { A = 0.7f },
            DriftWidth = 1.7f,
            DriftAcross = 0.62f,
            Sheen = 0.5f,
            LooseStones = (
                RuinModels.Weathered,
                Color.Hex(RuinModels.Stone),
                [Color.Hex(0xd04468), Color.Hex(0xfff4ec)]
            ),
            Hills = 400,
        };

    /// <summary>
    /// Looks from 44 along the course towards 125, just past the aqueduct at 115, so that the
    /// aqueduct fills the view.
    /// </summary>
    protected override (Vector3 Eye, Vector3 Target) Viewpoint =>
        (Course.PointAt(44, -5, 4), Course.PointAt(125, 8, 21));

    /// <summary>
    /// A gentle slope with hills on top. Noise of 0.5 adds nothing, so x = 160 and z = 90 then give
    /// 9 + 2 + 1 = 12, and each 0.1 of noise more or less moves that by 4.4.
    /// </summary>
    internal override float LandAt(float x, float z) =>
        9 + x / 80 + z / 90 + (Noise.At(x / 140, z / 140, 3, 7) - 0.5f) * 44;

    /// <summary>
    /// Two greens mix in patches, and from a height of 35 the result shifts to blue, fully so at
    /// 110, which makes the high hills look distant.
    /// </summary>
    internal override Color GroundColor(Vector3 point, Vector3 normal) =>
        Color.Lerp(
            Color.Lerp(Color.Hex(0x88ac48), Color.Hex(0x3c6838), Noise.At(point.X / 45, point.Z / 45, 2)),
            Color.Hex(0x4868a8),
            Noise.Ramp(35, 110, point.Y)
        );

    /// <summary>
    /// The landmarks go first so that their Reserve calls are made before anything is planted or
    /// scattered. Swapping steps that roll the scenery's dice would also change the layout.
    /// </summary>
    internal override void Dress(Scenery scenery)
    {
        AddLandmarks(scenery);
        AddAvenues(scenery);
        AddRuins(scenery);
        AddForest(scenery);
        AddMist(scenery);
    }

    void AddLandmarks(Scenery scenery)
    {
        // The gatehouses, ribs and reserved ground all follow from this stretch, so moving the
        // tunnel moves them too. The track must have at least one.
        var vault = Tunnels[0];
        scenery.Add(
            Roadworks.Tunnel(
                Course,
                vault,
                Roadworks.Vault(13.5f, 4, 13),
                Roadworks.Vault(22, 13, 19),
                RuinModels.Masonry,
                RuinModels.Stone
            )
        );
        scenery.Over(RuinModels.Gatehouse(), vault.From, vault.To);
        // Taking 9 off each end keeps the ribs and their fires inside, away from the gatehouses at
        // the mouths.
        scenery.Around(RuinModels.VaultRib(new(1, 0.56f, 0.22f)), vault.Grown(-9).Every(17));
        scenery.Reserve(vault.Grown(4), 16, 16);

        scenery.Over(RuinModels.Aqueduct(), 115, 1640);
        scenery.Over(RuinModels.Arch(), 860, 1960);
        // Keeps the roadside open between the viewpoint at 44 and the aqueduct at 115.
        scenery.Reserve(new(60, 112), 9, 9);
        // Tied to bends by index, so the course needs at least nine of them, and adding one early
        // on moves the heads.
        float[] sleepers = [Course.Bends[1].Middle - 10, Course.Bends[8].Middle];
        scenery.Beside(RuinModels.Sleeper(), 5, [.. sleepers.Select(distance => (distance, -1))]);
        // Clears 45 before and after each head, and only on the side where it lies, so that no
        // trees hide it.
        foreach (float distance in sleepers)
            scenery.Reserve(new Stretch(distance, distance).Grown(45), 14, 0);
        // Placed by map position, not by distance: it doesn't follow if the corners near it are
        // moved. The same holds for the two castles below.
        scenery.Put(RuinModels.Rotunda(), 522, -85);
        scenery.Beside(RuinModels.Rotunda(), 8, (Course.Bends[0].Middle + 10, -1));
        scenery.Beside(RuinModels.Temple(), 6, (470, 1), (790, -1), (1800, -1), (2130, -1));
        scenery.Beside(RuinModels.Windmill(), 7, (300, -1), (680, 1), (1180, 1), (1560, -1), (2050, -1));
        scenery.Put(RuinModels.Castle(), 250, 20, 20, 1.5f);
        scenery.Put(RuinModels.Castle(), 60, 480, 70, 1.2f);
    }

    /// <summary>Old trees that meet over the road, with the sun slanting through them, and rows of cypresses.</summary>
    void AddAvenues(Scenery scenery)
    {
        var oak = Plants.Elder(0x68a848, 1);
        var cherry = Plants.Elder(Blossom, 2);
        foreach (
            var (grove, tree) in ((Stretch, Model)[])
                [
                    (new(150, 210), oak),
                    (new(500, 550), cherry),
                    (new(700, 760), oak),
                    (new(1060, 1120), cherry),
                    (new(1400, 1460), oak),
                    (new(1700, 1770), cherry),
                    (new(2020, 2090), oak),
                ]
        )
        foreach (var (i, distance) in grove.Every(30).Index())
        {
            // Alternates sides, so the trees stand 30 apart along the road but 60 apart on either
            // side.
            scenery.Beside(tree, distance, Sides[i % 2], 3);
            // Each tree brings one shaft of light, which ends at a random spot up to 9 from the
            // middle of the road and comes from 48 away in the sun's direction, so it always
            // agrees with the atmosphere.
            var spot = Course.PointAt(distance, scenery.Dice.Between(-9, 9));
            scenery.Beams.Add(new(spot + Atmosphere.TowardsSun * 48, spot, new(0.3f, 0.22f, 0.13f), 3.5f, 230));
        }
        var cypress = Plants.Cypress(0x5c9c60);
        foreach (int side in Sides)
        {
            scenery.OnWall(RuinModels.Pier(), Course.Whole, side, 30);
            foreach (var avenue in (Stretch[])[new(380, 460), new(1250, 1370), new(1850, 1940)])
                scenery.Row(avenue, side, 2.5f, 7, cypress);
        }
        scenery.Scatter(120, (6, 50), (0.9f, 1.6f), cypress);
    }

    void AddRuins(Scenery scenery)
    {
        scenery.Boards(RuinModels.Banner(), spacing: 320);
        // Three seeds give three variants, built once here and shared by all the rows below.
        Model[] colonnades = [.. Enumerable.Range(0, 3).Select(RuinModels.Colonnade)];
        Model[] walls = [.. Enumerable.Range(0, 3).Select(RuinModels.Wall)];
        foreach (int side in Sides)
        {
            // The negative start puts the first columns 130 before the starting point, so the row
            // runs through it.
            scenery.Row(new(-130, 60), side, 2.5f, 5, colonnades);
            scenery.Row(new(880, 1010), side, 2.5f, 5, colonnades);
            scenery.Row(new(1480, 1620), side, 2.5f, 6, colonnades);
            // The tower is one choice among four, which keeps towers rarer than walls.
            scenery.Row(Course.Whole, side, 4, 75, [.. walls, RuinModels.Tower()]);
        }
        scenery.Scatter(130, (3, 30), (0.6f, 1.4f), [.. Enumerable.Range(0, 3).Select(RuinModels.Rubble)]);
    }

    void AddMist(Scenery scenery)
    {
        // One patch for every 26 of road, on a random side and at least 24 from the middle, so
        // that none is centred on the road.
        foreach (float distance in Course.Whole.Every(26))
        {
            // The point is first brought down to the land, as the ground away from the road has
            // its own height, and the mist is then raised by 5 from there.
            var place = scenery.Land.OnGround(
                Course.PointAt(distance, scenery.Dice.Pick(Sides) * scenery.Dice.Between(24, 60))
            );
            scenery.Mists.Add(
                new(place + Direction.Up * 5, Color.Hex(0xf4dce0, 0.42f), scenery.Dice.Between(24, 38))
            );
        }
    }

    static void AddForest(Scenery scenery)
    {
        // Detailed trees stand only near the road. The cheaper-looking far trees begin at 28,
        // before these end at 34, so the change has no visible seam.
        scenery.Scatter(
            520,
            (8.5f, 34),
            (0.8f, 1.35f),
            Plants.Tree(0x68a044, 1),
            Plants.Tree(0x4c8a48, 2),
            Plants.Tree(0x8cb048, 3),
            Plants.Tree(Blossom, 4)
        );
        scenery.Scatter(
            1900,
            (28, 170),
            (0.9f, 1.7f),
            Plants.FarTree(0x5c9848),
            Plants.FarTree(0x467c48),
            Plants.FarTree(0x6c9c44),
            Plants.FarTree(0x3f7448),
            Plants.FarTree(0xf0a8c4)
        );
        // Bushes and grass fill the strip next to the road, closer in than the trees, which start
        // at 8.5.
        scenery.Scatter(
            1100,
            (3.2f, 14),
            (0.8f, 1.3f),
            Plants.Bush(0x5c9840, 1),
            Plants.Bush(0x7ca848, 2),
            Plants.Bush(0xf07898, 3)
        );
        scenery.Scatter(1500, (2, 5), (0.8f, 1.2f), Plants.Grass(0x88b050), Plants.Flowerbed());
    }
}
