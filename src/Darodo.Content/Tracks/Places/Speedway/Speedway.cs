/*
 * Sets the plan and the air of the speedway: corners, tunnel, banking, wall height, light and
 * clouds. The other part of the class places its scenery by distance along the course that
 * results.
 */
namespace Darodo.Content;

/// <summary>R1: an elevated figure of eight on a clear day.</summary>
sealed partial class Speedway : Track
{
    public override int Id => 4;

    public override Atmosphere Atmosphere { get; } =
        new()
        {
            SunBearing = 160,
            SunHeight = 44,
            Sun = new(0.72f, 0.62f, 0.42f),
            AmbientSky = new(0.58f, 0.66f, 0.82f),
            AmbientGround = new(0.66f, 0.68f, 0.72f),
            Zenith = Color.Hex(0x1c5fd0),
            Fog = Color.Hex(0xbcd9f5),
            FogDensity = 0.0006f,
            Glow = new(0.14f, 0.1f, 0.02f),
            CloudLight = Color.Hex(0xf8fafc),
            CloudShade = Color.Hex(0x94acd4),
            CloudCover = 0.36f,
            TunnelLight = new(0.85f, 0.95f, 1),
        };

    /// <summary>
    /// In metres along the lap. AddViaduct builds the tube round the first entry.
    /// </summary>
    public override IReadOnlyList<Stretch> Tunnels { get; } = [new(580, 700)];

    /// <summary>
    /// The corners form a closed loop in this order. The leg from the fifth to the sixth crosses
    /// the one from the second to the third near x 355, z 50, and the heights of 25 and 24 against
    /// 12 and 11 leave about 13 between the roads.
    /// </summary>
    protected override Corner[] Corners =>
        [
            new(0, 260, 120, 12, 24),
            new(350, 300, 130, 12, 22),
            new(360, -170, 95, 11, 22),
            new(570, -170, 100, 18, 22),
            new(570, 50, 100, 25, 22),
            new(190, 50, 90, 24),
            new(190, -290, 90, 15, 22),
            new(0, -290, 90, 12, 24),
        ];

    protected override float Banking => 9;

    internal override float WallHeight => 11;
}
