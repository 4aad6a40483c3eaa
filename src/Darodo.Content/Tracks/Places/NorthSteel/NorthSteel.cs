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
            Sun = new(0.62f, 0.4f, 0.3f),
            AmbientSky = new(0.4f, 0.5f, 0.74f),
            AmbientGround = new(0.27f, 0.31f, 0.45f),
            Zenith = Color.Hex(0x14234d),
            Fog = Color.Hex(0x5d74a3),
            FogDensity = 0.0017f,
            Glow = new(0.62f, 0.2f, -0.12f),
            CloudLight = Color.Hex(0xc98a78),
            CloudShade = Color.Hex(0x2c3a63),
            CloudCover = 0.55f,
            TunnelLight = new(1, 0.55f, 0.2f),
        };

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
