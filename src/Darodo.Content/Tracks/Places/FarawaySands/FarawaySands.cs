/*
 * Sets the desert track's identity, light, corners and tunnel, the data that the scenery half of
 * the class measures its distances and map positions against.
 */
namespace Darodo.Content;

/// <summary>A desert canyon at noon.</summary>
sealed partial class FarawaySands : Track
{
    public override int Id => 2;

    public override Atmosphere Atmosphere { get; } =
        new()
        {
            SunBearing = 130,
            SunHeight = 52,
            Sun = new(0.64f, 0.6f, 0.36f),
            AmbientSky = new(0.62f, 0.62f, 0.78f),
            AmbientGround = new(0.9f, 0.66f, 0.6f),
            Zenith = Color.Hex(0x0c80bc),
            Fog = Color.Hex(0xd4e4dc),
            FogDensity = 0.00055f,
            Glow = new(0.16f, 0.08f, 0),
            CloudLight = Color.Hex(0xfffaf0),
            CloudShade = Color.Hex(0xa4c0d8),
            CloudCover = 0.28f,
        };

    /// <summary>
    /// AddCanyons reads entry 0, so the list can't be empty, and the cliffs beside it are set to
    /// span 470 to 570.
    /// </summary>
    public override IReadOnlyList<Stretch> Tunnels { get; } = [new(470, 570)];

    protected override Corner[] Corners =>
        [
            new(0, 230, 110, 0),
            new(-180, 380, 100, 11),
            new(-420, 330, 90, 17, 22),
            new(-520, 190, 100, 8),
            new(-520, 70, 90, 8),
            new(-615, -70, 80, 8),
            new(-520, -210, 90, 8),
            new(-520, -360, 80, 8),
            new(-300, -400, 120, -2),
            new(-190, -260, 80, 3),
            new(0, -300, 75, 0, 22),
        ];

    /// <summary>
    /// Counted from zero, these are the corners that swing out to x = -615 from the line x = -520.
    /// </summary>
    protected override (int First, int Last)? CutCorners => (4, 6);
}
