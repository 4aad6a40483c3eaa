/*
 * Turns the still car of CarFigure into a showroom car and hands out the parts that effects need,
 * so that callers need not search the tree. Build adds the controller, the shake, upgrade points,
 * lamp flares, weapons, a dust sheet and an overlay to the same root. The costly meshes come from
 * Bake, which Build calls itself; calling Bake earlier on another thread only takes the wait out
 * of Build. The sheet is computed from the car's own shape, by hanging a grid over its highest
 * points.
 */
namespace Darodo.Content;

/// <summary>Everything that is seen of a showroom car, with the parts that the garage's effects work on.</summary>
/// <param name="Root">Faces +z from the floor. Holds the <see cref="VisualController"/> and a shake to play.</param>
/// <param name="Weapons">Holds the <see cref="WeaponInitializer"/> and all nine pivots.</param>
/// <param name="Cloth">A dust sheet whose material has "_Transparency". Its renderer starts disabled.</param>
/// <param name="Overlay">The body once more, without a material, for the scanner to draw on.</param>
public sealed record GarageCarLook(
    Node Root,
    Node Weapons,
    Renderer HeadLights,
    List<Flare> HeadLightGlows,
    Node Cloth,
    DrawnMesh Overlay
)
{
    /// <summary>
    /// One sheet mesh is shared by all looks of a model, so it must not be changed in place.
    /// </summary>
    static readonly Cache<CarModel, Mesh> Sheets = new(DustSheet, outlasts: 2);

    /// <summary>
    /// The tracks find children of the root by name. Case and weapons get the same keys and so stay
    /// together, while the wheels stand still: down 4.5 cm, up 2 cm, down 1.2 cm, then back to rest
    /// at 0.65 seconds.
    /// </summary>
    static readonly MotionClip Shake = new MotionClip("Shake")
        .Move(
            "Case",
            (0, default),
            (0.1f, new(0, -0.045f, 0)),
            (0.25f, new(0, 0.02f, 0)),
            (0.42f, new(0, -0.012f, 0)),
            (0.65f, default)
        )
        .Move(
            "Weapons",
            (0, default),
            (0.1f, new(0, -0.045f, 0)),
            (0.25f, new(0, 0.02f, 0)),
            (0.42f, new(0, -0.012f, 0)),
            (0.65f, default)
        );

    /// <summary>Makes the large meshes. Safe on any thread.</summary>
    public static void Bake(CarIDs car)
    {
        var model = CarModel.Of(car);
        // The two jobs run side by side, and the call returns when both are done. Reading the
        // cache entry is what makes the sheet, and its value is not needed here.
        Parallel.Invoke(() => model.Prepare(CarDetail.Showroom), () => _ = Sheets[model]);
    }

    /// <summary>Call it inside a template function.</summary>
    public static GarageCarLook Build(CarIDs car)
    {
        Bake(car);
        var model = CarModel.Of(car);
        var root = CarFigure.Build(model, CarDetail.Showroom, PresetSettings.GetBasePresetForCar(car));
        var wheels = root.Child("Wheels")!;
        // The wheels' node also serves as the node for their colliders.
        root.With(
            new VisualController
            {
                carID = car,
                isGarageCar = true,
                carCase = root.Child("Case")!,
                wheels = wheels,
                wheel_colliders = wheels,
            },
            new ClipPlayer(Shake)
        );
        // An inactive group, there only for the places and directions of its children.
        AddUpgradePoints(new("Upgrade_Positions", root) { Active = false }, model);

        var lamps = root.Child("HeadLights")!;
        // One flare for each headlamp, 12 cm in front of it so that the body does not swallow it.
        // A lamp of size 0.2 gets a flare of 0.6 by 0.1.
        var glows = model.Shell.HeadLamps.ConvertAll(lamp =>
            lamps
                .AddChild("Flare", lamp.Position + Direction.Forward * 0.12f)
                .Add(
                    new Flare
                    {
                        Size = new(lamp.Size * 3, lamp.Size * 0.5f),
                        Color = lamp.Color,
                        Brightness = 0.4f,
                        Aimed = true,
                    }
                )
        );
        // With gives back the node and Add gives back the component, which is why the sheet is
        // kept as a node and the overlay as a mesh.
        var cloth = root.AddChild("Cloth")
            .With(new DrawnMesh(Sheets[model], CarMaterials.Cloth()) { Enabled = false });
        var overlay = root.AddChild("Overlay").Add(new DrawnMesh(model.Meshes(CarDetail.Showroom).Body));
        return new(root, WeaponMounts.Add(root, model), lamps.Require<Renderer>(), glows, cloth, overlay);
    }

    static void AddUpgradePoints(Node group, CarModel model)
    {
        var shell = model.Shell;
        var stance = model.Stance;
        string[] corners = ["Front_Left", "Front_Right", "Back_Left", "Back_Right"];
        // The corner names follow Stance's order of wheels, and left ones are turned half round
        // just as in CarFigure.
        foreach (var (wheel, corner) in corners.Index())
            group.AddChild($"Chassis_{corner}_Dummy", stance.Hub(wheel)).LocalEuler = new(
                0,
                wheel % 2 == 0 ? 180 : 0,
                0
            );
        group.AddChild("Chassis_Ram_Dummy", new(0, stance.FrontRadius + 0.15f, shell.Panels.Max.Z + 0.1f));
        group.AddChild("Engine_Dummy", shell.Bonnet + Direction.Down * 0.15f);
        group.AddChild("NOS_Cylinders_Dummy", new(0, shell.Panels.Centre.Y + 0.15f, stance.RearAxle - 0.3f));
        group.AddChild("Health_Part_Position", shell.Panels.Centre);
        group.AddChild("Shield_Part_Position", shell.RoofMount);
    }

    /// <summary>Cloth hangs from the highest points round about, and falls in folds to the floor.</summary>
    static Mesh DustSheet(CarModel model)
    {
        // How steeply cloth drops away from a point that holds it up, per square metre of
        // distance: half a metre away it hangs 0.55 metres lower.
        const float Sag = 2.2f;
        // Plain boxes replace the wheels, as only their height and place matter to the cloth.
        var wheels = new Shape(
            Enumerable
                .Range(0, 4)
                .Select(wheel =>
                    Shapes
                        .Box(model.Stance.TyreWidth, 2 * model.Stance.Radius(wheel), 0.4f)
                        .Moved(model.Stance.Hub(wheel))
                )
        );
        var car = model.Build(CarDetail.Player).Whole.Add(wheels);
        // Points that can hold the cloth up. Snapping them to a grid of a twelfth of a metre lets
        // Distinct drop near doubles, and rounding upwards never puts a prop below the car: 0.52
        // becomes 0.583. One half is enough, because the car is taken as symmetric. At least one
        // must remain, or Max below throws.
        Vector3[] props =
        [
            .. car
                .Vertices.Select(v => Vector3.Round(v.Position * 12, MidpointRounding.ToPositiveInfinity) / 12)
                .Where(p => p.X >= 0 && p.Y > 0.3f)
                .Distinct(),
        ];
        var box = car.Extent;
        var surface = new TriangleTree(car);
        return Shapes
            .Grid(
                30,
                56,
                (u, v) =>
                {
                    var point = new Vector2(u * 2 - 1, v * 2 - 1);
                    // The inner part of the grid is stretched over the whole car, and the rest is
                    // held at the box's edge to become the hanging sides. That happens beyond
                    // 1/1.25 = 0.8 across and 1/1.12 = 0.893 along, the same limits from which the
                    // fall starts below; change them together.
                    var clamped = Vector2.Clamp(point * new Vector2(1.25f, 1.12f), -Vector2.One, Vector2.One);
                    var spot =
                        box.Centre + (box.HalfSize + new Vector3(0.03f)) * new Vector3(clamped.X, 0, clamped.Y);
                    // The props cover only the half where X is not negative, so a spot on the
                    // other side is looked up by its mirror image.
                    var mirrored = spot with { X = MathF.Abs(spot.X) };
                    // Takes the higher of the sagging cloth and the car's real surface, since a
                    // large triangle can rise above the sag between its corners. The ray starts at
                    // 9 metres and must begin above the car; where it hits nothing, 0.3 is used.
                    // The last 3 cm keep the cloth off the paint.
                    float height =
                        MathF.Max(
                            props.Max(p => p.Y - Sag * (p - mirrored).Flat().LengthSquared()),
                            surface.Cast(spot with { Y = 9 }, Direction.Down)?.Point.Y ?? 0.3f
                        ) + 0.03f;
                    // 0 on top of the car and 1 at the hem, where the cloth reaches 3 cm above the
                    // floor. At 0.9 across it is (0.9 - 0.8) / 0.2 = 0.5, halfway down.
                    float fall = Maths.Saturate(
                        MathF.Max(
                            Maths.Unlerp(0.8f, 1, MathF.Abs(point.X)),
                            Maths.Unlerp(0.893f, 1, MathF.Abs(point.Y))
                        )
                    );
                    // Lies between 0.03 and 0.15 metres and so is never negative: folds push the
                    // cloth outwards only, not into the car.
                    float fold =
                        0.09f
                        + 0.06f * MathF.Sin(spot.Z * 13 + spot.X * 11 + 4 * Noise.At(spot.Z * 2, spot.X * 2));
                    // The root keeps the top unmoved yet lets the sides swing out early: a quarter
                    // of the way down they already have half their push. At the hem it is at most
                    // 0.15 * 1.4 = 0.21 metres.
                    return spot with
                        {
                            Y = float.Lerp(height, 0.03f, fall),
                        }
                        + new Vector3(point.X, 0, point.Y).Unit() * fold * MathF.Sqrt(fall) * 1.4f;
                },
                180
            )
            .ToMesh("Dust sheet");
    }
}
