namespace Darodo.Content;

/// <summary>Pictures of cars for menus, on a clear background. They are drawn when first shown.</summary>
public static class CarPictures
{
    static readonly Lighting Studio = new() { FogColor = Color.Hex(0xb8c2d0), Zenith = Color.Hex(0x7f9cc8) };

    /// <summary>A three-quarter view that fills the picture, in the car's stock paint unless a preset is given.</summary>
    /// <param name="turn">Degrees round the car: 0 looks at its nose, 90 at its left side with the nose to the left.</param>
    /// <param name="fittings">Builds something more to show on the car.</param>
    public static LateTexture Of(
        CarIDs car,
        int width,
        int height,
        PresetSettings? preset = null,
        float turn = 42,
        CarDetail detail = CarDetail.Player,
        Color background = default,
        Func<Node>? fittings = null
    )
    {
        var model = CarModel.Of(car);
        Lazy<Vector3[]> outline = new(() =>
        {
            model.Prepare(detail);
            return OutlineOf(model, headroom: fittings is null ? 0 : 0.95f);
        });
        return new(
            () =>
            {
                var corners = outline.Value;
                var stage = new Template(() =>
                    CarFigure
                        .Build(model, detail, preset ?? PresetSettings.GetBasePresetForCar(car))
                        .With(new Node("Camera").With(new Camera { FieldOfView = 20, Background = background }))
                        .With(fittings?.Invoke() ?? new Node("Fittings"))
                ).Prototype;
                var camera = stage.GetBelow<Camera>()!;
                Frame(camera, corners, Rotations.FromEuler(12, 180 - turn, 0), (float)width / height);
                return Snapshot.OfTree(stage, camera, width, height, Studio);
            },
            () => Task.Run(() => outline.Value)
        );
    }

    /// <summary>All that has to fit into the picture.</summary>
    static Vector3[] OutlineOf(CarModel model, float headroom)
    {
        const float Tips = 0.17f; // metres: pipes and spikes end higher than on the rough model
        return
        [
            .. model.Build(CarDetail.Near).Whole.Vertices.Select(v => v.Position + Direction.Up * Tips),
            .. ShadowCorners(model),
            model.Shell.RoofMount + Direction.Up * headroom,
            model.Shell.TailMount + Direction.Up * headroom,
        ];
    }

    static IEnumerable<Vector3> ShadowCorners(CarModel model)
    {
        var dark = CarFigure.ShadowSize(model) * new Vector2(0.8f, 0.9f);
        return Outline
            .Level(Outline.Rectangle(dark.X, dark.Y), 0)
            .Select(corner => corner + model.Shell.Panels.Centre.Flat());
    }

    /// <summary>Moves the camera until the outline is centred and just fits.</summary>
    static void Frame(Camera camera, Vector3[] outline, Quaternion view, float aspect)
    {
        const float Margin = 1.06f;
        var points = Array.ConvertAll(outline, point => view.Inverted().Apply(point));
        float slope = MathF.Tan(camera.FieldOfView / 2 * Maths.DegreesToRadians) / Margin;
        (float Centre, float Depth) Fit(Func<Vector3, float> along, float spread)
        {
            var (high, low) = (
                points.Max(p => along(p) - p.Z * spread),
                points.Min(p => along(p) + p.Z * spread)
            );
            return ((high + low) / 2, (low - high) / (2 * spread));
        }
        var (across, up) = (Fit(p => p.X, slope * aspect), Fit(p => p.Y, slope));
        camera.Node.SetPose(view.Apply(new(across.Centre, up.Centre, MathF.Min(across.Depth, up.Depth))), view);
    }
}
