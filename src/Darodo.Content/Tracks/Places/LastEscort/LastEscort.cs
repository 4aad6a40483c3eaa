/*
 * Holds the figures from which the harbour track is laid out and lit. Dress takes its hall from
 * Tunnels and its first reserved stretch from the bends of the course.
 */
namespace Darodo.Content;

/// <summary>A harbour at sunset.</summary>
sealed partial class LastEscort : Track
{
    public override int Id => 3;

    public override Atmosphere Atmosphere { get; } =
        new()
        {
            SunBearing = -32,
            SunHeight = 17,
            Sun = new(1.1f, 0.72f, 0.24f),
            AmbientSky = new(0.64f, 0.65f, 0.78f),
            AmbientGround = new(0.66f, 0.5f, 0.42f),
            Zenith = Color.Hex(0x384488),
            Fog = Color.Hex(0xec9660),
            FogDensity = 0.0007f,
            Glow = new(0.22f, 0.17f, -0.06f),
            CloudLight = Color.Hex(0xffbd78),
            CloudShade = Color.Hex(0x8a5c74),
            CloudCover = 0.45f,
        };

    /// <summary>
    /// Dress reads the first entry as the hall, so the list can't be empty. The shed rows, gantries
    /// and bunting use distances of their own and don't follow when it moves.
    /// </summary>
    public override IReadOnlyList<Stretch> Tunnels { get; } = [new(1500, 1590)];

    protected override Corner[] Corners =>
        [
            new(0, 330, 80, 0, 22),
            new(210, 350, 80, 0),
            new(250, 160, 80, 2),
            new(430, 150, 400, 13),
            new(640, 110, 85, 2, 22),
            new(620, -140, 100, 0),
            new(400, -250, 150, 0),
            new(230, -170, 100, 0),
            new(0, -280, 75, 0, 22),
        ];

    protected override float Banking => 3;
}
