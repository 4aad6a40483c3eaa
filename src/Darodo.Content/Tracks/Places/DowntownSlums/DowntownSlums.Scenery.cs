/*
 * Gives a city track its look and fills it with scenery. The overrides supply style, road marks,
 * land and colours, while Dress does the building: crossings first, then the street fronts,
 * searchlights, airships and distant towers. Places are mostly distances along the course, and the
 * flyover and the first tunnel are used by several steps, which must stay in agreement. The steps
 * also share the dice of the scenery, so reordering them changes what later ones draw.
 */
using static Darodo.Content.Scenery;

namespace Darodo.Content;

sealed partial class DowntownSlums
{
    static readonly Color Grime = Color.Hex(0x14141c, 0.6f);
    /// <summary>
    /// Style, road marks, bridge, neon rails and bollards all read this stretch, so moving it moves
    /// them together.
    /// </summary>
    static readonly Stretch Flyover = new(950, 1400);

    internal override TrackStyle Style { get; } =
        new()
        {
            Roadbed = Roadbeds.Asphalt,
            RoadColor = Color.Hex(0x565664),
            Barrier = Barriers.Banded(0xa0a4b4, Color.Hex(0x38c8e8, 0), Grime),
            BendBarrier = Barriers.Striped(0xf040c0, 0x30304c, Grime),
            Ground = Finishes.Paving,
            Kerb = (Color.Hex(0x30d8f0), Color.Hex(0xe8e8f0)),
            Accent = Color.Hex(0xe038b0),
            Sheen = 1.6f,
            IsWet = true,
            Puddles = 1,
            Hills = 60,
            Bridges = [Flyover],
        };

    protected override (Vector3 Eye, Vector3 Target) Viewpoint =>
        (Course.PointAt(40, -4, 4), Course.PointAt(150, 2, 15));

    /// <summary>
    /// The two keep-clear boxes lie under the skybridge at 385 and the railway at 1560, which
    /// AddCrossings places by number; move them together.
    /// </summary>
    internal override IEnumerable<RoadMark> Marks =>
        [
            .. new[] { 100f, 200, 345, 560, 660, 830, 1470, 1600, 1790 }.SelectMany(RoadMark.Crossing),
            .. RoadMark.KeepClear(new(376, 397), Color.Hex(0xf0c040)),
            .. RoadMark.KeepClear(new(1549, 1570), Color.Hex(0xf0c040)),
            .. RoadMark.DoubleLine(Flyover, Color.Hex(0xf0c040)),
        ];

    /// <summary>
    /// The land is flat, whatever the position.
    /// </summary>
    internal override float LandAt(float x, float z) => -0.4f;

    internal override Color GroundColor(Vector3 point, Vector3 normal) => Color.Hex(0x6a6a78);

    internal override void Dress(Scenery scenery)
    {
        AddCrossings(scenery);
        AddStreets(scenery);
        AddSearchlights(scenery);
        // One model, put in two places.
        var airship = Fittings.Airship(0x7060a0, 0xff3cc8, lit: true);
        scenery.Put(airship, new Vector3(-30, 94, 200), 70);
        scenery.Put(airship, new Vector3(-390, 94, 80), 10);
        Model[] towers =
        [
            Towers.OfficesAtNight(40, 150, 0xff40c8),
            Towers.OfficesAtNight(32, 200, 0x40e0ff),
            Towers.OfficesAtNight(56, 110, 0x9060ff),
        ];
        // The same three towers serve twice: nearby at about their own size, and on the far
        // skyline enlarged up to 1.8 times.
        scenery.Scatter(60, (85, 240), (0.8f, 1.3f), towers);
        scenery.Skyline(70, (520, 800), (1, 1.8f), towers);
    }

    void AddSearchlights(Scenery scenery)
    {
        foreach (var (i, bend) in Course.Bends.Index())
        {
            // The foot stands 70 to the side opposite to the sign of the curvature. A curvature of
            // exactly zero would give no sideways offset at all.
            var foot = Course.PointAt(bend.Middle, -70 * MathF.Sign(Course.CurvatureAt(bend.Middle)), 30);
            // Colours alternate from bend to bend, bluish first.
            var color = i % 2 == 0 ? new Color(0.1f, 0.3f, 0.4f) : new Color(0.36f, 0.1f, 0.34f);
            // The sideways lean is random but the rise of 220 is fixed, so a beam never points
            // down.
            scenery.Beams.Add(
                new(foot, foot + scenery.Dice.InBall().Flat() * 130 + Direction.Up * 220, color, 11, 900)
            );
        }
    }

    void AddCrossings(Scenery scenery)
    {
        // Needs at least one tunnel, as AddStreets does; without it the index throws.
        var underpass = Tunnels[0];
        // The inner outline is 28 wide and 9 high, the outer 52 wide and 12 high. Both start 1
        // below the road, so no gap shows at the foot of the walls.
        scenery.Add(
            Roadworks.Tunnel(
                Course,
                underpass,
                Outline.Of(-14, -1, -14, 6, -11, 9, 11, 9, 14, 6, 14, -1),
                Outline.Of(-26, -1, -26, 11, -25, 12, 25, 12, 26, 11, 26, -1),
                SlumModels.Tiles,
                0xffffff
            )
        );
        Roadworks.AddTunnelLamps(scenery, underpass, 8, 8.8f);
        scenery.Around(SlumModels.NeonRib(), underpass.Every(25));
        // Starts and stops 12 inside the underpass, clear of both mouths.
        scenery.Over(SlumModels.Overbuild(), underpass.From + 12, underpass.To - 12);
        foreach (int side in Sides)
            scenery.AlongWall(underpass, side, wall => Roadworks.Hoardings(wall, scenery.Dice));
        scenery.Over(SlumModels.Ticker(), 250, 520, 905, 1130, 1350, 1690);
        scenery.Reserve(underpass, 15, 15);

        Roadworks.AddBridge(scenery, Flyover, 0x8a8a98);
        scenery.Over(SlumModels.Railway(), 170, 1560);
        scenery.Over(Fittings.Gantry(0x50506a, Signs.Downtown, lit: true), 1010, 1260);
        scenery.Over(SlumModels.Skybridge(), 385, 1830);
        // Built once and shared by every place below, 40 apart within each stretch.
        var lanterns = SlumModels.Lanterns();
        foreach (
            var street in (Stretch[])
                [new(50, 130), new(470, 620), new(830, 900), new(1440, 1520), new(1620, 1760)]
        )
            scenery.Over(lanterns, street.Every(40));
    }

    void AddStreets(Scenery scenery)
    {
        var dice = scenery.Dice;
        // Lamps on this side start at 20 and those on the other at 53, both 66 apart. Half a step
        // between them makes the two colours alternate every 33.
        scenery.OnWall(
            Fittings.StreetLamp(0x3a3c50, new(0.3f, 0.95f, 1.2f)),
            new(20, Course.Length - 50),
            -1,
            66
        );
        scenery.OnWall(
            Fittings.StreetLamp(0x3a3c50, new(1.2f, 0.36f, 0.95f)),
            new(53, Course.Length - 17),
            1,
            66
        );
        // Built inside the loop, so each bend draws its own tower from the dice. It takes the same
        // side as the searchlight of that bend.
        foreach (var bend in Course.Bends)
            scenery.Beside(
                SlumModels.AdvertTower(dice),
                bend.From + 45,
                -Math.Sign(Course.CurvatureAt(bend.Middle)),
                7
            );

        // Twenty houses and five blocks are drawn once and reused along both sides, which gives
        // variety without a new model for every plot.
        Model[] houses = [.. Enumerable.Range(0, 20).Select(_ => SlumModels.Tenement(dice))];
        Model[] blocks = [.. Enumerable.Range(0, 5).Select(_ => SlumModels.Block(dice))];
        // The rows begin and end in the underpass, where the gap between the last house and the first is not seen.
        var street = new Stretch(Tunnels[0].Middle, Tunnels[0].Middle + Course.Length);
        foreach (int side in Sides)
        {
            scenery.AlongWall(Flyover, side, SlumModels.NeonRail);
            scenery.OnWall(SlumModels.Bollard(side), Flyover, side, 15);
            // Houses line the street, and the blocks behind them, set back 32 instead of 5, fill
            // the view through the gaps.
            scenery.Row(street, side, 5, 2.4f, houses);
            scenery.Row(street, side, 32, 8, blocks);
        }
    }
}
