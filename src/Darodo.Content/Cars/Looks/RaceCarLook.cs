/*
 * FitChassis comes first, since Dress needs the chassis for its body collider and wheels. Dress
 * then builds the wheels and weapons, adds the components that refer to them, and returns the
 * handles together with the shield, flames and particles. The "Case" node gets no mesh here; it is
 * only passed to the components that work with the body. The shadow mesh and the template of the
 * opponents' levels are static and shared by all cars.
 */
namespace Darodo.Content;

/// <summary>Everything that is seen of a race car. Its body comes later, from the combined layout.</summary>
/// <param name="Weapons">Holds the <see cref="WeaponInitializer"/> and all nine pivots.</param>
/// <param name="Fire">The flames of a burning car.</param>
/// <param name="HitSparks">Thrown up by a landing.</param>
public sealed record RaceCarLook(
    CarVisual Visual,
    Shield Shield,
    NitroBurn Nitro,
    Node Weapons,
    Node ExplosionPivot,
    ParticleEmitter Fire,
    ParticleEmitter HitSparks
)
{
    const float SeenWithin = 180; // metres
    const float FineWheelsWithin = 14;

    static readonly Mesh ShadowMesh = ShadowGrid();

    /// <summary>
    /// The three renderers are created without a mesh. Reaches must rise from level to level, and
    /// the last one is float.MaxValue so that some level fits at any distance.
    /// </summary>
    static readonly Template OpponentLevels = new(() =>
    {
        var root = new Node("Levels");
        DetailLevels.Level Level(int number, float reach) =>
            new(reach, root.AddChild($"lod{number}").Add<DrawnMesh>());
        return root.With(new DetailLevels { Levels = [Level(1, 35), Level(2, 80), Level(3, float.MaxValue)] });
    });

    /// <summary>Fits a dormant root with a chassis of this car's measurements.</summary>
    public static CarChassis FitChassis(Node root, CarIDs car)
    {
        var model = CarModel.Of(car);
        // The hubs go in by index 0 to 3. AddWheels uses the same index to pick each tyre's scale,
        // so the order must stay the same in both places.
        return CarChassis.Fit(
            root,
            [.. Enumerable.Range(0, 4).Select(model.Stance.Hub)],
            model.CollisionBounds
        );
    }

    /// <summary>Adds the looks and their components to a dormant root that has its chassis.</summary>
    public static RaceCarLook Dress(Node root, CarIDs car, CarChassis chassis)
    {
        var model = CarModel.Of(car);
        var body = root.AddChild("Case");
        // Wheels and weapons have to exist before the components below, which keep references to
        // them.
        var wheels = AddWheels(root, model, chassis);
        var weapons = WeaponMounts.Add(root, model);
        var visual = new CarVisual
        {
            bodyCollider = chassis.BodyCollider,
            carCase = body,
            wheels = wheels,
            weaponRendererSet = weapons,
            respawnMaterial = CarMaterials.Ghost(Color.Hex(0x40bfff)),
            burnMaterial = CarMaterials.Burn(),
            wheelBurnMaterial = CarMaterials.WheelBurn(),
        };
        // Require finds the DetailLevels only because AddWheels has already put one on the wheels
        // node.
        root.With(
            visual,
            Lamps(root, model),
            new CarRaceResourceController
            {
                carID = car,
                caseObject = body,
                lodSystemPrefab = OpponentLevels,
                wheelLevels = wheels.Require<DetailLevels>(),
            },
            new VisualController
            {
                carID = car,
                carCase = body,
                wheels = wheels,
            },
            new CarShadowController
            {
                mesh = ShadowMesh,
                mat = CarMaterials.Shadow(followsRoad: true),
                shadowScale = CarFigure.ShadowSize(model),
                lenghtwiseOffset = model.Shell.Panels.Centre.Z,
                verticalOffset = RoadSurface.AbovePaint,
            },
            new optimizeMethodB_v2 { distance = SeenWithin }
        );
        return new(
            visual,
            ShieldLook.Add(root, model),
            NitroLook.Add(root, model),
            weapons,
            root.AddChild("ExplosionPivot", new(0, 0.8f, 0)),
            CarParticles.AddFire(root.AddChild("Burning", model.Shell.Bonnet)),
            CarParticles.AddLandingSparks(root.AddChild("LandingSparks", new(0, 0.1f, 0)))
        );
    }

    static Node AddWheels(Node root, CarModel model, CarChassis chassis)
    {
        var wheels = root.AddChild("Wheels");
        // Rim and paint come from the car's base preset. Both detail levels use the one material
        // made from it, so the wheels keep their paint when the level changes.
        var stock = PresetSettings.GetBasePresetForCar(model.Id);
        var material = CarMaterials.WheelPack().Painted(model.Id, CustomParts.Wheel, stock);
        var fine = wheels
            .AddChild("Pack1")
            .Add(new DrawnMesh(WheelMeshes.Of(stock.id_wheel_model, CarDetail.Player), material));
        var coarse = wheels
            .AddChild("Pack2")
            .Add(new DrawnMesh(WheelMeshes.Of(stock.id_wheel_model, CarDetail.Near), material));
        // These nodes carry no mesh. They hang under the chassis wheels and so follow them, and
        // the WheelsBatch receives them together with the two pack renderers.
        Node[] tyres =
        [
            .. chassis.Wheels.Select(
                (wheel, i) => new Node("Tyre", wheel.model) { LocalScale = model.Stance.WheelScale(i) }
            ),
        ];
        // The fine pack serves up to 14 metres and the coarse one everything beyond.
        return wheels.With(
            new DetailLevels { Levels = [new(FineWheelsWithin, fine), new(float.MaxValue, coarse)] },
            new WheelsBatch { packRenderers = [fine, coarse], wheels = tyres }
        );
    }

    static BrakeLights Lamps(Node root, CarModel model)
    {
        // The beam is pitched by 90 degrees and its Glow child by -90. The two cancel out, so the
        // glow mesh stays in the car's own axes; change one and the other must follow.
        var beam = new Node("HeadLights", root) { LocalEuler = new(90, 0, 0) };
        new Node("Glow", beam) { LocalEuler = new(-90, 0, 0) }.Add(
            new DrawnMesh(model.HeadGlow, CarMaterials.Glow())
        );
        return new()
        {
            headLightsModel = beam,
            tailLightsModel = root.AddChild("TailLights")
                .With(new DrawnMesh(model.TailGlow, CarMaterials.Glow())),
        };
    }

    /// <summary>
    /// The grid is a flat square of side 1 around the origin, which leaves the real size to
    /// shadowScale.
    /// </summary>
    static Mesh ShadowGrid()
    {
        var mesh = Shapes.Grid(3, 3, (u, v) => new(u - 0.5f, 0.5f - v, 0)).ToMesh("Shadow");
        // Turns the UVs into whole grid steps: 1/3 becomes 1 and 2/3 becomes 2. Rounding removes
        // float error, such as 0.9999 for 1.
        mesh.SecondUvs = [.. mesh.Uvs.Select(uv => Vector2.Round(uv * 3))];
        // The shader lowers it to the road, which is far below a car in mid-air.
        mesh.Bounds = mesh.Bounds.Including(new Vector3(0, 0, 5));
        return mesh;
    }
}
