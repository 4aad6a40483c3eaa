/*
 * Build lays out the tuning scene: AddPlace makes sky, ground and walls and gives the sun, which
 * the cars need, so it runs before they are built. Then come the chase camera, a map camera that
 * looks down, the cars, and a node with the start and settings components. AddPlace and AddCamera
 * also serve PrototypeYard, so a change to either shows there too. Air feeds the sky, the sun, the
 * camera's background and, through Daylight, the lighting.
 */
namespace Darodo.Developer;

/// <summary>A wide walled square with cars to tune on it.</summary>
static class DemoGround
{
    const float Side = 2000;
    const float Tile = 20;

    /// <summary>
    /// Picked by place in the list, which must therefore hold at least seven models.
    /// </summary>
    static readonly CarIDs[] Cars = [CarModel.All[0].Id, CarModel.All[3].Id, CarModel.All[6].Id];

    static readonly Atmosphere Air = new()
    {
        SunBearing = 220,
        SunHeight = 48,
        Sun = new(0.9f, 0.84f, 0.74f),
        AmbientSky = new(0.44f, 0.5f, 0.6f),
        AmbientGround = new(0.26f, 0.25f, 0.24f),
        Zenith = Color.Hex(0x3f78c8),
        Fog = Color.Hex(0xc4d4e4),
        FogDensity = 0.002f,
    };

    /// <summary>Gives the chase camera and the cars, the driver's first.</summary>
    public static (Node Camera, Node[] Cars) Build(bool stressTest)
    {
        var sun = AddPlace();
        var camera = AddCamera().With(new KCCarCameras(), new KCCarCamerasController());
        // Looks straight down from 80 units up; a half height of 25 shows 50 units of ground from
        // top to bottom.
        new Node("MapCamera")
        {
            Tag = "MapCamera",
            Position = new(0, 80, 0),
            Euler = new(90, 0, 0),
        }.With(
            new Camera
            {
                Depth = 1,
                Orthographic = true,
                HalfHeight = 25,
                Viewport = new(0.87f, 0.735f, 0.125f, 0.222f),
                SeenLayers = ~Layers.Mask(Layers.Sky),
            },
            new KCCarCameras(),
            new KCCarCamerasController()
        );
        var cars = Array.ConvertAll(Cars, car => DemoCar.Build(car, sun));
        // The driver's car stands at the origin, the second at (5, 6) and the third at (-5, 6) in
        // x and z.
        foreach (var (place, car) in cars.Index())
            car.Position = new(place == 2 ? -5 : place * 5, 0.05f, place == 0 ? 0 : 6);
        new Node("Starter").With(
            new KCStartGame { skidmarks = CarParticles.SkidMarks },
            new KCSettingsMenu
            {
                stressTest = stressTest,
                carsNumber = Cars.Length,
                grid = Instruments.GraphPaper(600, 300),
                gridWidth = 600,
                gridHeight = 300,
                powerStyle = new()
                {
                    Color = Color.Hex(0xff8a7a),
                    Alignment = Pivot.Right,
                    Offset = new(-140, 0),
                },
                torqueStyle = new() { Alignment = Pivot.Left, Offset = new(6, 0) },
            }
        );
        return (camera, cars);
    }

    public static Node AddCamera() =>
        new Node("Camera") { Tag = Camera.MainTag, Position = new(0, 4, -8) }.With(
            new Camera
            {
                Near = 0.1f,
                Far = Track.ViewDistance * 1.5f,
                Background = Air.Fog,
            },
            new SoundListener()
        );

    /// <summary>Sky, ground and walls. Gives the sun.</summary>
    public static Light AddPlace()
    {
        SkyDome.Build(Air).With(new Daylight());
        // Pale lines run along two edges only; repeated side by side they close into squares.
        var paving = new Painting(256, 256, Color.Hex(0x6a6e74))
            .Mottle(0.12f)
            .Grain(0.08f)
            .Rectangle(0, 0, 1, 0.008f, Color.Hex(0xd8d8d0))
            .Rectangle(0, 0, 0.008f, 1, Color.Hex(0xd8d8d0));
        // The box is 2 high and centred at -1, so its top is level with the ground at 0.
        new Node("Ground") { Layer = Layers.Road }.With(
            new DrawnMesh(
                Shapes.Floor(Side, Side, 40, 40).MappedFromAbove(Tile).ToMesh("Ground"),
                new Material(Shader.Lit) { Texture = paving.ToTexture() }
            ),
            new CollisionBox
            {
                Centre = new(0, -1, 0),
                Size = new(Side, 2, Side),
                Surface = RoadSurfaces.Track,
            }
        );
        var wall = Shapes.Box(Side, 8, 4).Painted(Palette.Amber).ToMesh("Wall");
        foreach (int yaw in (int[])[0, 90, 180, 270])
        {
            var node = new Node("Wall") { Euler = new(0, yaw, 0) };
            // Forward turns with the yaw, so one formula sets a wall 1000 units out on each side.
            node.Position = node.Forward * Side / 2;
            // The collider is 120 high against the drawn 8, so a car in the air meets it too.
            node.With(
                new DrawnMesh(wall, new Material(Shader.Lit)),
                new CollisionBox { Size = new(Side, 120, 4) }
            );
        }
        return new Node("Sun") { Rotation = Rotations.Facing(-Air.TowardsSun) }.Add(
            new Light { Kind = LightKind.Sun, Color = Air.Sun }
        );
    }

    sealed class Daylight : Component
    {
        protected override void OnCreated() => Lighting.Current = Air.ToLighting();
    }
}
