namespace Darodo.Content;

/// <summary>A car that only stands there: body, wheels, lamp glows and shadow, without any behaviour.</summary>
public static class CarFigure
{
    static readonly string[] WheelNames = ["WheelFL", "WheelFR", "WheelRL", "WheelRR"];

    /// <summary>A tree with the children "Case", "Wheels", "HeadLights", "TailLights" and "Shadow".</summary>
    public static Node Build(CarModel model, CarDetail detail, PresetSettings preset)
    {
        var root = new Node(EnumHandler.GetCarNamePartByID(model.Id));
        AddBody(root.AddChild("Case"), model, detail, preset);
        AddWheels(root.AddChild("Wheels"), model, detail, preset);
        root.AddChild("HeadLights").Add(new DrawnMesh(model.HeadGlow, CarMaterials.Glow(0.7f)));
        root.AddChild("TailLights").Add(new DrawnMesh(model.TailGlow, CarMaterials.Glow()));

        var shadow = root.AddChild("Shadow", model.Shell.Panels.Centre with { Y = 0.01f });
        (shadow.LocalEuler, shadow.LocalScale) = (new(90, 0, 0), new(ShadowSize(model), 1));
        shadow.Add(new DrawnMesh(Shapes.Quad(1, 1).ToMesh("Shadow"), CarMaterials.Shadow(followsRoad: false)));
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

    static void AddWheels(Node parent, CarModel model, CarDetail detail, PresetSettings preset)
    {
        var mesh = WheelShapes.Single(preset.id_wheel_model, detail).ToMesh("Wheel");
        var material = CarMaterials.Wheel().Painted(model.Id, CustomParts.Wheel, preset);
        for (var i = 0; i < WheelNames.Length; i++)
        {
            var wheel = parent.AddChild(WheelNames[i], model.Stance.Hub(i)).AddChild("Tyre");
            (wheel.LocalEuler, wheel.LocalScale) = (
                new(i * 23, i % 2 == 0 ? 180 : 0, 0),
                model.Stance.WheelScale(i)
            );
            wheel.Add(new DrawnMesh(mesh, material));
        }
    }
}
