/*
 * Holds the figures from which the steelworks track is laid out and lit. Dress takes the stretch
 * of its rolling mill from Tunnels.
 */
namespace Darodo.Content;

/// <summary>A steelworks in the snow at dusk. The tutorial regrids on its second straight, so that must stay long.</summary>
sealed partial class NorthSteel : Track
{
    public override int Id => 1;

    public override Atmosphere Atmosphere { get; } =
        new()
        {
            SunBearing = -50,
            SunHeight = 13,
            Sun = new(0.78f, 0.48f, 0.34f),
            AmbientSky = new(0.46f, 0.58f, 0.84f),
            AmbientGround = new(0.38f, 0.44f, 0.62f),
            Zenith = Color.Hex(0x14295c),
            Fog = Color.Hex(0x6682b8),
            FogDensity = 0.0017f,
            Glow = new(0.7f, 0.2f, -0.2f),
            CloudLight = Color.Hex(0xd89484),
            CloudShade = Color.Hex(0x34447a),
            CloudCover = 0.55f,
            TunnelLight = new(1, 0.55f, 0.2f),
        };

    /// <summary>
    /// The first entry becomes the mill, so the list can't be empty. A new length also changes how
    /// ribs and travelling cranes fit, as Dress spaces them over the shortened stretch. The pipe
    /// racks, landmarks and gantries keep their own distances, so check them against it and against
    /// Corners.
    /// </summary>
    public override IReadOnlyList<Stretch> Tunnels { get; } = [new(560, 690)];

    protected override Corner[] Corners =>
        [
            new(0, 300, 90, 0),
            new(170, 400, 110, 5),
            new(480, 400, 85, 13, 22),
            new(520, 190, 90, 12),
            new(370, 50, 80, 5),
            new(480, -140, 75, 0, 22),
            new(360, -330, 90, -3),
            new(190, -250, 90, 0),
            new(0, -330, 75, 0, 22),
        ];
}
