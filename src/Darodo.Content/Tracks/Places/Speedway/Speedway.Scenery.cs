/*
 * Gives the speedway its look: the style of road and ground, the shape and colour of the land, the
 * marks on the road and the objects around it. Dress is the way in for the objects and calls
 * AddViaduct, AddVenue and AddCity in turn on one Scenery. Most places are written as metres along
 * the Course that the corners in the other part of the class define, so moving a corner shifts
 * stands, hoops and lamps with it, while lakes, wheel and airships stay at fixed coordinates.
 */
using static Darodo.Content.Scenery;

namespace Darodo.Content;

sealed partial class Speedway
{
    /// <summary>
    /// The same shade as CircuitModels.Red, held as a Color. The hoops, flags and bend barriers
    /// below repeat it as a number, so a new red has to be entered in all these places.
    /// </summary>
    static readonly Color Red = Color.Hex(0xd8222a);
    static readonly Color Rubber = Color.Hex(0x50504e, 0.35f);
    /// <summary>
    /// Red comes twice, so stands and balloons are dealt out in the order red, red, blue.
    /// </summary>
    static readonly int[] Liveries = [CircuitModels.Red, CircuitModels.Red, CircuitModels.Blue];
    static readonly Vector2[] Lakes = [new(95, 60), new(465, -60)];

    /// <summary>
    /// The single bridge runs from 0 to float.MaxValue, which covers the course whatever its length
    /// and agrees with the bridge that AddViaduct builds over Course.Whole.
    /// </summary>
    internal override TrackStyle Style { get; } =
        new()
        {
            Roadbed = Roadbeds.Tarmac,
            RoadColor = Color.Hex(0x50545e),
            Barrier = Barriers.Banded(0xffffff, Red, Rubber),
            BendBarrier = Barriers.Striped(0xd8222a, 0xf6f6f2, Rubber),
            Ground = Finishes.Turf,
            Kerb = (Color.Hex(0xe0242c), Color.White),
            Accent = Red,
            Sheen = 0.4f,
            Water = (-2.5f, Color.Hex(0x1c6a9a)),
            Hills = 280,
            Bridges = [new(0, float.MaxValue)],
        };

    /// <summary>
    /// The eye sits 75 before the lap line and looks at a point 40 past it on the other side of the
    /// road, so the view crosses the start.
    /// </summary>
    protected override (Vector3 Eye, Vector3 Target) Viewpoint =>
        (Course.PointAt(-75, 7, 8), Course.PointAt(40, -12, 10));

    /// <summary>
    /// After the warnings for the bends come blue marks along both edges. The lap is cut into short
    /// pieces so that the marks can follow a road of changing width: where half the width is 12,
    /// they lie 10.6 from the centre.
    /// </summary>
    internal override IEnumerable<RoadMark> Marks =>
        Course
            .Bends.SelectMany(bend => RoadMark.Warning(bend, Red))
            .Concat(
                from length in Course.Whole.Cut(12)
                from side in Sides
                select new RoadMark(
                    length,
                    side * (Course.HalfWidthAt(length.Middle) - 1.4f),
                    1.5f,
                    Color.Hex(0x2870d0)
                )
            );

    /// <summary>
    /// A lake lowers the land by the full 4.4 within 35 of its centre and by nothing beyond 75. Max
    /// takes the stronger of the two, so lakes that overlapped would not dig deeper. With the noise
    /// at zero the bed lies 1.9 under the water level of -2.5 set in Style.
    /// </summary>
    internal override float LandAt(float x, float z) =>
        -4.4f * Lakes.Max(lake => Noise.Ramp(75, 35, Vector2.Distance(lake, new(x, z))))
        + 2 * Noise.At(x / 90, z / 90);

    /// <summary>
    /// Higher ground turns to the darker green: 12 units of height add 0.1 to the blend.
    /// </summary>
    internal override Color GroundColor(Vector3 point, Vector3 normal) =>
        Color.Lerp(
            Color.Hex(0x6fa444),
            Color.Hex(0x3c7040),
            Noise.At(point.X / 80, point.Z / 80, 2) + point.Y / 120 - 0.2f
        );

    /// <summary>
    /// The hoardings and the balloons both use scenery.Dice, so changing the order of these calls,
    /// or the draws within them, changes what the later ones get.
    /// </summary>
    internal override void Dress(Scenery scenery)
    {
        AddViaduct(scenery);
        AddVenue(scenery);
        AddCity(scenery);
    }

    void AddViaduct(Scenery scenery)
    {
        // The deck covers the whole lap, in keeping with the Bridges entry in Style.
        Roadworks.AddBridge(scenery, Course.Whole, 0xf0f0ec);
        // Needs at least one entry in Tunnels, and the tube is built round the first.
        var tube = Tunnels[0];
        // The normals all point up, so the shell is lit evenly instead of darkening down its
        // sides.
        foreach (var piece in Pieces(tube))
            scenery.Add(
                new Model().Take(
                    CircuitModels.Shell,
                    Shapes
                        .Sweep(Roadworks.Vault(14, 3, 11), Course.Frames(piece, 6), tile: 10)
                        .With(vertex => vertex with { Normal = Direction.Up })
                )
            );
        // The hoops are 0.4 wider and higher than the shell, so they clasp it from outside. A
        // change to the vault's 14 and 11 has to be made here too.
        scenery.Around(CircuitModels.Hoop(14.4f, 11.4f, 0xd8222a), tube.Every(20));
        scenery.Reserve(tube.Grown(10), 14, 14);
        Roadworks.AddTunnelLamps(scenery, tube, 3.2f, 7.9f, spacing: 20);
        // White hoops start at 1370 and red ones at 1380, both in steps of 20, so the colours
        // alternate every 10.
        scenery.Over(CircuitModels.Hoop(19, 19, 0xffffff), new Stretch(1370, 1470).Every(20));
        scenery.Over(CircuitModels.Hoop(19, 19, 0xd8222a), new Stretch(1380, 1460).Every(20));
        // Even places show signs 1, 3, 5 and 7 in turn, and the odd ones between them show the
        // circuit's own.
        foreach (var (index, distance) in new[] { 130f, 440, 880, 1240, 1760, 1980, 2220 }.Index())
            scenery.Over(Fittings.Gantry(0xf0f0f0, index % 2 == 0 ? index + 1 : Signs.Circuit), distance);

        foreach (var bend in Course.Bends)
        {
            // The sign of the curvature names the side on which the bend turns, so -inside is the
            // outer wall. A fence goes there unless the middle of the bend lies in the tube, and
            // hoardings go on the inner wall.
            int inside = Math.Sign(Course.CurvatureAt(bend.Middle));
            if (!tube.Holds(bend.Middle))
                scenery.AlongWall(bend.Grown(10), -inside, wall => Roadworks.Fence(wall, 3, 0x8894a4));
            scenery.AlongWall(bend, inside, wall => Roadworks.Hoardings(wall, scenery.Dice));
        }
        Model[] flags = [CircuitModels.Flag(0xd8222a), CircuitModels.Flag(0xffffff)];
        foreach (int side in Sides)
        {
            // The first stretch starts at -170 because it runs up to the lap line and over it. The
            // white flags are shifted by 14.5, half the spacing of 29, and so fall midway between
            // the red ones.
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
        // The front rows at 13, and at 25 for the high stands, are both above the track's
        // WallHeight of 11.
        Model[] low = [.. Liveries.Select(rgb => CircuitModels.Grandstand(13, rgb))];
        Model[] high = [.. Liveries.Select(rgb => CircuitModels.Grandstand(25, rgb))];
        scenery.Beside(CircuitModels.ControlTower(), 70, 1, 8);
        scenery.Beside(CircuitModels.ControlTower(), 1120, -1, 30);
        scenery.Row(new(-170, 520), -1, 4, 2, low);
        scenery.Row(new(-150, 40), 1, 5, 2, CircuitModels.Pavilion());
        scenery.Row(new(820, 1000), 1, 5, 2, low);
        scenery.Row(new(1160, 1350), 1, 5, 2, high);
        scenery.Row(new(1520, 1680), 1, 5, 2, high);
        scenery.Row(new(1900, 2180), -1, 5, 2, low);
        scenery.Put(CircuitModels.Needle(), 110, 430);
        scenery.Put(CircuitModels.BigWheel(), 465, -55, 20);
        // The course point is flattened first, so the height of 70 to 130 is counted from zero and
        // not from the raised road. The 3 in i % 3 is the length of Liveries and must change with
        // it.
        foreach (var (i, distance) in Course.Whole.Every(330).SkipLast(1).Index())
            scenery.Put(
                CircuitModels.Balloon(Liveries[i % 3]),
                Course.PointAt(distance).Flat()
                    + scenery.Dice.InBall().Flat() * 110
                    + Direction.Up * scenery.Dice.Between(70, 130)
            );
        scenery.Put(Fittings.Airship(CircuitModels.White, CircuitModels.Red), new Vector3(15, 110, 330), 70);
        scenery.Put(Fittings.Airship(CircuitModels.White, CircuitModels.Red), new Vector3(420, 120, -330), -60);
        var mast = Fittings.Floodlight(0xf0f0f0, null);
        // The masts stand 22 to one side of the centre line, and the added 90 degrees turns them
        // from the road's heading to face across it.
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
        // The near scatter and the distant skyline share these models. The trees' range of 8 to
        // 170 overlaps the towers' range from 120 on, so that the two mix there.
        Model[] towers =
        [
            Towers.Offices(0xffffff, 32, 96),
            Towers.Offices(0xd8e4f0, 40, 140),
            Towers.Offices(0xf4e8dc, 48, 70),
            CircuitModels.RoundTower(),
            Towers.Wedge(34, 130, CircuitModels.Red),
            Towers.Wedge(28, 90, CircuitModels.White),
        ];
        scenery.Scatter(34, (120, 280), (0.8f, 1.25f), towers);
        scenery.Skyline(50, (620, 900), (0.8f, 1.7f), towers);
        scenery.Scatter(580, (8, 170), (0.65f, 1.15f), Plants.FarTree(0x5c9c44), Plants.FarTree(0x7cac48));
    }
}
