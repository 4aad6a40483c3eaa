using static Darodo.Content.Scenery;

namespace Darodo.Content;

sealed partial class Speedway
{
    static readonly Vector2[] Lakes = [new(95, 60), new(465, -60)];

    internal override TrackStyle Style { get; } =
        new()
        {
            Asphalt = Color.Hex(0x5e6168),
            Barrier = Finishes.Barrier(0xd8222a, 0xf6f6f2, Color.Hex(0x50504e, 0.35f)),
            Ground = Finishes.Turf,
            Kerb = (Color.Hex(0xe0242c), Color.White),
            Accent = Color.Hex(0xd8222a),
            Sheen = 0.18f,
            Water = (-2.5f, Color.Hex(0x1c6a9a)),
            Hills = 210,
            Bridges = [new(0, float.MaxValue)],
        };

    protected override (Vector3 Eye, Vector3 Target) Viewpoint =>
        (Course.PointAt(-75, 7, 8), Course.PointAt(40, -12, 10));

    internal override float LandAt(float x, float z) =>
        -4.4f * Lakes.Max(lake => Noise.Ramp(75, 35, Vector2.Distance(lake, new(x, z))))
        + 2 * Noise.At(x / 90, z / 90);

    internal override Color GroundColor(Vector3 point, Vector3 normal) =>
        Color.Lerp(
            Color.Hex(0x6fa444),
            Color.Hex(0x3c7040),
            Noise.At(point.X / 80, point.Z / 80, 2) + point.Y / 120 - 0.2f
        );

    internal override void Dress(Scenery scenery)
    {
        AddViaduct(scenery);
        AddVenue(scenery);
        AddCity(scenery);
    }

    void AddViaduct(Scenery scenery)
    {
        Roadworks.AddBridge(scenery, Course.Whole, 0xf0f0ec);
        var tube = Tunnels[0];
        scenery.Add(
            Roadworks.Tunnel(
                Course,
                tube,
                Roadworks.Vault(14, 3, 11),
                Roadworks.Vault(15.2f, 3.5f, 12.2f),
                Finishes.Plain,
                0x8c9cb4
            )
        );
        scenery.Around(CircuitModels.Hoop(14.4f, 11.4f, 0xd8222a), tube.Every(20));
        scenery.Reserve(tube.Grown(10), 14, 14);
        Roadworks.AddTunnelLamps(scenery, tube, 6, 8.4f, spacing: 20);
        scenery.Over(CircuitModels.Hoop(19, 19, 0xffffff), new Stretch(1370, 1470).Every(20));
        scenery.Over(CircuitModels.Hoop(19, 19, 0xd8222a), new Stretch(1380, 1460).Every(20));
        foreach (var (index, distance) in new[] { 130f, 440, 880, 1240, 1760, 1980, 2220 }.Index())
            scenery.Over(Fittings.Gantry(0xf0f0f0, index % 2 == 0 ? index + 1 : Signs.Circuit), distance);

        foreach (var bend in Course.Bends)
        {
            int inside = Math.Sign(Course.CurvatureAt(bend.Middle));
            scenery.AlongWall(bend.Grown(10), -inside, wall => Roadworks.Fence(wall, 4, 0xd8dce0));
            scenery.AlongWall(bend, inside, wall => Roadworks.Hoardings(wall, scenery.Dice));
        }
        Model[] flags = [CircuitModels.Flag(0xd8222a), CircuitModels.Flag(0xffffff)];
        foreach (int side in Sides)
        {
            foreach (var straight in (Stretch[])[new(-170, 120), new(370, 470), new(1680, 1880)])
            {
                scenery.OnWall(flags[0], straight, side, 29);
                scenery.OnWall(flags[1], new(straight.From + 14.5f, straight.To + 14.5f), side, 29);
            }
            scenery.OnWall(Fittings.StreetLamp(0xe8ecf0, null), new(740, 1350), side, 61);
        }
    }

    void AddVenue(Scenery scenery)
    {
        var (low, high) = (CircuitModels.Grandstand(13), CircuitModels.Grandstand(25));
        scenery.Beside(CircuitModels.ControlTower(), 70, 1, 8);
        scenery.Beside(CircuitModels.ControlTower(), 1120, -1, 30);
        scenery.Row(new(-170, 520), -1, 4, 2, low);
        scenery.Row(new(-150, 40), 1, 5, 2, CircuitModels.Pavilion());
        scenery.Row(new(820, 1000), 1, 5, 2, low);
        scenery.Row(new(1160, 1350), 1, 5, 2, high);
        scenery.Row(new(1520, 1680), 1, 5, 2, high);
        scenery.Row(new(1900, 2180), -1, 5, 2, low);
        scenery.Put(CircuitModels.Needle(), 110, 430);
        scenery.Put(CircuitModels.Airship(), new Vector3(90, 105, 330), 70);
        scenery.Put(CircuitModels.Airship(), new Vector3(420, 120, -330), -60);
        var mast = Fittings.Floodlight(0xf0f0f0, null);
        foreach (float distance in Course.Whole.Every(130))
            scenery.Stand(
                mast,
                Course.PointAt(distance, 22),
                Course.PoseAt(distance).Rotation.ToEuler().Y + 90,
                1.5f
            );
    }

    static void AddCity(Scenery scenery)
    {
        Model[] towers =
        [
            Towers.Offices(0xffffff, 32, 96),
            Towers.Offices(0xd8e4f0, 40, 140),
            Towers.Offices(0xf4e8dc, 48, 70),
            CircuitModels.RoundTower(),
        ];
        scenery.Scatter(46, (120, 280), (0.8f, 1.25f), towers);
        scenery.Skyline(80, (620, 900), (0.8f, 1.7f), towers);
        scenery.Scatter(1100, (8, 170), (0.65f, 1.15f), Plants.FarTree(0x5c9c44), Plants.FarTree(0x7cac48));
    }
}
