using static Darodo.Content.Scenery;

namespace Darodo.Content;

sealed partial class SleepingBeauty
{
    static readonly Color Moss = Color.Hex(0x5c7c38);

    internal override TrackStyle Style { get; } =
        new()
        {
            Asphalt = Color.Hex(0x76726e),
            Barrier = RuinModels.Parapet,
            Ground = Finishes.Turf,
            Kerb = (Color.Hex(0xd87088), Color.Hex(0xf0e8dc)),
            EdgeLines = Color.Hex(0xe0dcd0),
            LaneLines = Color.Hex(0xd0ccc0),
            Accent = Color.Hex(0xc85a78),
            Drift = Moss with { A = 0.7f },
            DriftWidth = 1.7f,
            Sheen = 0.3f,
            Hills = 340,
        };

    protected override (Vector3 Eye, Vector3 Target) Viewpoint =>
        (Course.PointAt(44, -5, 4), Course.PointAt(125, 8, 21));

    internal override float LandAt(float x, float z) =>
        9 + x / 80 + z / 90 + (Noise.At(x / 140, z / 140, 3, 7) - 0.5f) * 44;

    internal override Color GroundColor(Vector3 point, Vector3 normal) =>
        Color.Lerp(
            Color.Hex(0x7c9c44),
            Color.Hex(0x2f5434),
            Noise.At(point.X / 45, point.Z / 45, 2) + point.Y / 150
        );

    internal override void Dress(Scenery scenery)
    {
        AddLandmarks(scenery);
        AddRuins(scenery);
        AddForest(scenery);
        AddMist(scenery);
    }

    void AddLandmarks(Scenery scenery)
    {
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
        Roadworks.AddTunnelLamps(scenery, vault, 10, 8.2f, spacing: 20);
        scenery.Reserve(vault, 12, 12);

        scenery.Over(RuinModels.Aqueduct(), 115, 1640);
        scenery.Over(RuinModels.Arch(), 860, 1960);
        scenery.Reserve(new(60, 112), 9, 9);
        var sleeper = RuinModels.Sleeper();
        scenery.Beside(sleeper, Course.Bends[1].Middle - 10, -1, 5);
        scenery.Beside(sleeper, Course.Bends[8].Middle, -1, 5);
        scenery.Put(RuinModels.Rotunda(), 522, -85);
        scenery.Beside(RuinModels.Rotunda(), Course.Bends[0].Middle + 10, -1, 8);
        foreach (var (distance, side) in ((float, int)[])[(470, 1), (790, -1), (1800, -1), (2130, -1)])
            scenery.Beside(RuinModels.Temple(), distance, side, 6);
        scenery.Put(RuinModels.Castle(), 250, 20, 20, 1.5f);
        scenery.Put(RuinModels.Castle(), 60, 480, 70, 1.2f);
    }

    void AddRuins(Scenery scenery)
    {
        Model[] colonnades = [.. Enumerable.Range(0, 3).Select(RuinModels.Colonnade)];
        Model[] walls = [.. Enumerable.Range(0, 3).Select(RuinModels.Wall)];
        foreach (int side in Sides)
        {
            scenery.Row(new(-130, 60), side, 2.5f, 5, colonnades);
            scenery.Row(new(880, 1010), side, 2.5f, 5, colonnades);
            scenery.Row(new(1480, 1620), side, 2.5f, 6, colonnades);
            scenery.Row(Course.Whole, side, 4, 75, [.. walls, RuinModels.Tower()]);
        }
        scenery.Scatter(130, (3, 30), (0.6f, 1.4f), [.. Enumerable.Range(0, 3).Select(RuinModels.Rubble)]);
    }

    void AddMist(Scenery scenery)
    {
        foreach (float distance in Course.Whole.Every(26))
        {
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
        const int Blossom = 0xffa4bc;
        scenery.Scatter(
            760,
            (7, 34),
            (0.8f, 1.35f),
            Plants.Tree(0x68a044, 1),
            Plants.Tree(0x4c8a48, 2),
            Plants.Tree(0x8cb048, 3),
            Plants.Tree(Blossom, 4)
        );
        scenery.Scatter(
            2300,
            (32, 170),
            (0.9f, 1.7f),
            Plants.FarTree(0x5c9848),
            Plants.FarTree(0x467c48),
            Plants.FarTree(0x6c9c44),
            Plants.FarTree(0x3f7448),
            Plants.FarTree(0xe898ac)
        );
        scenery.Scatter(
            1500,
            (3.2f, 14),
            (0.8f, 1.3f),
            Plants.Bush(0x5c9840, 1),
            Plants.Bush(0x7ca848, 2),
            Plants.Bush(0xf07898, 3)
        );
        scenery.Scatter(2200, (2, 10), (0.7f, 1.2f), Plants.Grass(0x88b050), Plants.Grass(0x5c9848));
    }
}
