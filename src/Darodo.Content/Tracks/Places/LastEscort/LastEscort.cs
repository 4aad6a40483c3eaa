namespace Darodo.Content;

/// <summary>A harbour at sunset.</summary>
sealed partial class LastEscort : Track
{
    public override int Id => 3;

    public override Atmosphere Atmosphere { get; } =
        new()
        {
            SunBearing = -32,
            SunHeight = 14,
            Sun = new(1.05f, 0.68f, 0.34f),
            AmbientSky = new(0.54f, 0.49f, 0.58f),
            AmbientGround = new(0.52f, 0.38f, 0.3f),
            Zenith = Color.Hex(0x39457a),
            Fog = Color.Hex(0xd88c62),
            FogDensity = 0.0011f,
            Glow = new(0.2f, 0.13f, -0.08f),
            CloudLight = Color.Hex(0xffbd78),
            CloudShade = Color.Hex(0x7d5468),
            CloudCover = 0.45f,
        };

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
