/*
 * Supplies the data of one night track as overrides of Track's members: its id, light and fog, a
 * single tunnel from 690 to 790, the corners of its course and its banking.
 */
namespace Darodo.Content;

/// <summary>A city at night in the rain.</summary>
sealed partial class DowntownSlums : Track
{
    public override int Id => 8;

    public override Atmosphere Atmosphere { get; } =
        new()
        {
            SunBearing = 20,
            SunHeight = 50,
            Sun = new(0.1f, 0.15f, 0.24f),
            AmbientSky = new(0.3f, 0.35f, 0.54f),
            AmbientGround = new(0.27f, 0.15f, 0.3f),
            Zenith = Color.Hex(0x0c1030),
            Fog = Color.Hex(0x48286c),
            FogDensity = 0.003f,
            CloudLight = Color.Hex(0x8a3c88),
            CloudShade = Color.Hex(0x241c48),
            CloudCover = 0.65f,
            TunnelLight = new(0.3f, 0.9f, 1),
        };

    public override IReadOnlyList<Stretch> Tunnels { get; } = [new(690, 790)];

    /// <summary>
    /// The array is built anew on every read, unlike Atmosphere and Tunnels, which are built once
    /// per instance, so changing a returned array alters nothing here.
    /// </summary>
    protected override Corner[] Corners =>
        [
            new(0, 280, 70, 0, 22),
            new(-220, 280, 70, 0, 22),
            new(-220, 100, 70, 0),
            new(-480, 100, 75, 0, 22),
            new(-500, -170, 80, 8),
            new(-330, -330, 110, 8),
            new(-170, -220, 80, 0),
            new(0, -300, 70, 0, 22),
        ];

    protected override float Banking => 1.5f;
}
