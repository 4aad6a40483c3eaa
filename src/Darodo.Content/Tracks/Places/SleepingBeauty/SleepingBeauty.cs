/*
 * Sets the light, the tunnel and the course of this track, while its other part dresses the land
 * around them. The scenery there is placed mostly by distance along the course that these corners
 * shape, so changes here shift it.
 */
namespace Darodo.Content;

/// <summary>Ruins in a misty forest at dawn.</summary>
sealed partial class SleepingBeauty : Track
{
    public override int Id => 7;

    public override Atmosphere Atmosphere { get; } =
        new()
        {
            SunBearing = 112,
            SunHeight = 28,
            Sun = new(0.95f, 0.68f, 0.44f),
            AmbientSky = new(0.68f, 0.72f, 0.84f),
            AmbientGround = new(0.52f, 0.58f, 0.46f),
            Zenith = Color.Hex(0x6c88c4),
            Fog = Color.Hex(0xecc0c8),
            FogDensity = 0.0026f,
            Glow = new(0.18f, 0.12f, -0.04f),
            CloudLight = Color.Hex(0xffdcc8),
            CloudShade = Color.Hex(0xb48cb0),
            CloudCover = 0.42f,
        };

    /// <summary>
    /// Given as distances along the course. The scenery builds its vault, gatehouses and fires from
    /// the first entry.
    /// </summary>
    public override IReadOnlyList<Stretch> Tunnels { get; } = [new(590, 660)];

    /// <summary>
    /// After moving a corner, check the rotunda and castles, which stand at fixed map positions,
    /// and the heads, which look up their bends by index.
    /// </summary>
    protected override Corner[] Corners =>
        [
            new(0, 200, 100, 0),
            new(140, 340, 90, 9),
            new(300, 260, 85, 15),
            new(480, 350, 70, 17, 22),
            new(560, 180, 100, 10),
            new(560, 50, 90, 10),
            new(470, -85, 80, 10),
            new(560, -220, 90, 10),
            new(560, -370, 75, 10, 22),
            new(330, -390, 110, 3),
            new(200, -250, 85, -3),
            new(0, -290, 75, 0, 22),
        ];

    protected override (int First, int Last)? CutCorners => (5, 7);
}
