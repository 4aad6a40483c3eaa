/*
 * Builds the node tree of a still car out of the meshes that CarModel prepares and new materials
 * from CarMaterials. The preset decides the wheel shape, and CarPaints writes its colours into the
 * body, glass and wheel materials. All places come from the model's Stance and Shell, so the
 * tyres, their dark patches and the shadow agree. GarageCarLook extends this tree and CarPictures
 * photographs it, and both find parts by the child names given here.
 */
namespace Darodo.Content;

/// <summary>A car that only stands there: body, wheels, lamp glows and shadow, without any behaviour.</summary>
public static class CarFigure
{
    /// <summary>
    /// In the order in which Stance counts wheels, because the index picks both the name and the
    /// hub.
    /// </summary>
    static readonly string[] WheelNames = ["WheelFL", "WheelFR", "WheelRL", "WheelRR"];

    /// <summary>A tree with the children "Case", "Wheels", "HeadLights", "TailLights" and "Shadow".</summary>
    public static Node Build(CarModel model, CarDetail detail, PresetSettings preset)
    {
        var root = new Node(EnumHandler.GetCarNamePartByID(model.Id));
        AddBody(root.AddChild("Case"), model, detail, preset);
        AddWheels(root.AddChild("Wheels"), model, detail, preset);
        root.AddChild("HeadLights").Add(new DrawnMesh(model.HeadGlow, CarMaterials.Glow(0.7f)));
        root.AddChild("TailLights").Add(new DrawnMesh(model.TailGlow, CarMaterials.Glow()));

        root.AddChild("Shadow").Add(new DrawnMesh(Shadow(model), CarMaterials.Shadow(followsRoad: false)));
        return root;
    }

    internal static Vector2 ShadowSize(CarModel model) =>
        new(model.Stance.HalfTrack * 2 + 1.05f, model.Shell.Panels.Size.Z + 0.35f);

    /// <summary>The names' endings tell the game which parts take body paint and which glass tint.</summary>
    internal static void AddBody(Node parent, CarModel model, CarDetail detail, PresetSettings preset)
    {
        var meshes = model.Meshes(detail);
        parent
            .AddChild("Body_Base")
            .Add(new DrawnMesh(meshes.Body, CarMaterials.Body().Painted(model.Id, CustomParts.Case, preset)));
        // A model without kit or glass at this detail gets no such child at all. The kit keeps the
        // plain body material, as no preset colour is written into it.
        if (meshes.Kit != null)
            parent.AddChild("Kit_Pro").Add(new DrawnMesh(meshes.Kit, CarMaterials.Body()));
        if (meshes.Glass != null)
            parent
                .AddChild("Glass_Win")
                .Add(
                    new DrawnMesh(
                        meshes.Glass,
                        CarMaterials.Glass().Painted(model.Id, CustomParts.Window, preset)
                    )
                );
    }

    /// <summary>A patch under the body, and a darker one where each tyre stands.</summary>
    static Mesh Shadow(CarModel model)
    {
        // The pitch lays the upright quad flat. The height of the place is replaced by 1 cm, so a
        // hub can be passed in although it lies a whole wheel radius above the ground.
        static Shape Patch(Vector2 size, Vector3 place) =>
            Shapes.Quad(size.X, size.Y).Turned(pitch: 90).Moved(place with { Y = 0.01f });
        var stance = model.Stance;
        return Patch(ShadowSize(model), model.Shell.Panels.Centre)
            .Add(
                Enumerable
                    .Range(0, 4)
                    .Select(wheel =>
                        Patch(new(stance.TyreWidth * 2.1f, stance.Radius(wheel) * 1.9f), stance.Hub(wheel))
                    )
            )
            .ToMesh("Shadow");
    }

    static void AddWheels(Node parent, CarModel model, CarDetail detail, PresetSettings preset)
    {
        // One mesh and one material serve all four wheels, so a change to this material shows on
        // each of them.
        var mesh = WheelShapes.Single(preset.id_wheel_model, detail).ToMesh("Wheel");
        var material = CarMaterials.Wheel().Painted(model.Id, CustomParts.Wheel, preset);
        for (int i = 0; i < WheelNames.Length; i++)
        {
            var wheel = parent.AddChild(WheelNames[i], model.Stance.Hub(i)).AddChild("Tyre");
            // Left wheels have even numbers and are turned half round, so that the same side of
            // the mesh faces outwards on both sides. The pitches of 0, 23, 46 and 69 degrees keep
            // the rims from standing alike.
            wheel.LocalEuler = new(i * 23, i % 2 == 0 ? 180 : 0, 0);
            wheel.LocalScale = model.Stance.WheelScale(i);
            wheel.Add(new DrawnMesh(mesh, material));
        }
    }
}
