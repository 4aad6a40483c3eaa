/*
 * Models each upgradable part as a simple shape and wraps it in a template that makes a glowing
 * node. Of does the wrapping: it puts off the modelling until a node is wanted and gives every
 * part the same look. Showroom hands the list to the garage screen, which finds a part by its
 * position, so the order in All must be kept.
 */
namespace Darodo.Content;

/// <summary>The car's parts as the upgrade screens show them: in light, and through the body.</summary>
static class PartHolograms
{
    /// <summary>
    /// One template serves the first four entries. The origin is the wheel's hub, with the arm
    /// reaching to -0.4 and the strut up to 0.42. The spring is six separate rings, from 0.1 to
    /// 0.375 up the strut, and no true coil.
    /// </summary>
    static readonly Template Suspension = Of(
        "Suspension",
        () =>
            new Shape(
                Shapes.Cylinder(0.2f, 0.04f, 20).Turned(roll: 90),
                Shapes.Torus(0.3f, 0.015f, 24, 5).Turned(roll: 90).Moved(0.12f, 0, 0),
                Shapes.Rod(default, new(-0.4f, 0, 0), 0.03f),
                Shapes.Rod(new(-0.15f, 0, 0), new(-0.15f, 0.42f, 0), 0.025f),
                Shapes.Torus(0.07f, 0.014f, 12, 5).Repeated(6, new(0, 0.055f, 0)).Moved(-0.15f, 0.1f, 0)
            )
    );

    /// <summary>In the order of <see cref="MenuGarage2.carpartPrefabs"/>.</summary>
    public static Template[] All =>
        [
            Suspension,
            Suspension,
            Suspension,
            Suspension,
            Of("Ram", Ram),
            Of("Engine", WorkshopProps.EngineBlock),
            Of("Nitro", Bottles),
            Of("Cage", Cage),
            Of("Shield", Emitter),
        ];

    /// <summary>
    /// The lazy mesh sits outside the template's function, so the shape is modelled on first need
    /// and then shared, however often the function runs.
    /// </summary>
    static Template Of(string name, Func<Shape> shape)
    {
        var mesh = new Lazy<Mesh>(() => shape().ToMesh(name));
        return new(() =>
        {
            // Green and blue lie above 1, so the part shines brighter than any plain colour.
            var light = CarMaterials.Ghost(new(0.35f, 2.2f, 3));
            // Without the depth test the car's body can't hide the part. The copy keeps the rest
            // of the state as the ghost material set it.
            light.State = light.State with { TestDepth = false };
            return new Node($"{name} hologram").With(new DrawnMesh(mesh.Value, light));
        });
    }

    /// <summary>
    /// Four uprights stand at -0.51, -0.17, 0.17 and 0.51, and the three spikes at -0.34, 0 and
    /// 0.34, midway between them. A change of the 0.34 step needs both shifts changed as well.
    /// </summary>
    static Shape Ram() =>
        new(
            Shapes
                .Tube(
                    [new(-0.85f, 0, -0.25f), new(-0.6f, 0, 0), new(0.6f, 0, 0), new(0.85f, 0, -0.25f)],
                    0.045f
                )
                .Repeated(2, new(0, 0.22f, 0))
                .Moved(0, -0.12f, 0),
            Shapes
                .BevelledBox(0.07f, 0.46f, 0.14f, 0.02f)
                .Repeated(4, new(0.34f, 0, 0))
                .Moved(-0.51f, 0, 0.04f),
            Shapes.Rod(default, new(0, 0, 0.25f), 0.05f, 8, 0).Repeated(3, new(0.34f, 0, 0)).Moved(-0.34f, 0, 0)
        );

    /// <summary>
    /// After the number of sides the figures go in pairs, radius then height, from the base up to
    /// the closed tip. The shift by one step centres the row of three.
    /// </summary>
    static Shape Bottles() =>
        Kit.Turned(
                14,
                0,
                -0.3f,
                0.1f,
                -0.28f,
                0.11f,
                0.14f,
                0.08f,
                0.24f,
                0.03f,
                0.28f,
                0.03f,
                0.36f,
                0.05f,
                0.37f,
                0,
                0.39f
            )
            .Turned(pitch: 70)
            .Repeated(3, new(0.26f, 0, 0))
            .Moved(-0.26f, 0, 0);

    /// <summary>
    /// The hoops end up at z -0.7 and 0.3. The side's two upper points have the same z and height
    /// and nearly the hoops' width there, so the tubes seem welded; move one and the other must
    /// follow.
    /// </summary>
    static Shape Cage()
    {
        var hoop = Shapes.Tube(
            [new(-0.75f, -0.4f, 0), new(-0.58f, 0.5f, 0), new(0.58f, 0.5f, 0), new(0.75f, -0.4f, 0)],
            0.035f,
            bend: 0.15f
        );
        // Modelled for +x only, and mirrored below for the other side.
        Shape side = new(
            Shapes.Tube(
                [
                    new(0.6f, -0.3f, 1.7f),
                    new(0.72f, 0.1f, 0.9f),
                    new(0.56f, 0.5f, 0.3f),
                    new(0.56f, 0.5f, -0.7f),
                    new(0.6f, -0.3f, -1.7f),
                ],
                0.035f
            ),
            Shapes.Rod(new(0.75f, -0.38f, -1.7f), new(0.75f, -0.38f, 1.7f), 0.05f),
            Shapes.Rod(new(0.75f, -0.38f, 0.3f), new(0.66f, 0.1f, -0.7f), 0.03f)
        );
        return new(hoop.Repeated(2, new(0, 0, 1)).Moved(0, 0, -0.7f), side, side.Scaled(-1, 1, 1));
    }

    /// <summary>
    /// The six blocks reach from 0.2 to 0.46 out from the middle, so they cross the inner ring and
    /// stop short of the outer one.
    /// </summary>
    static Shape Emitter() =>
        new(
            Shapes.Sphere(0.16f, 16),
            Shapes.Torus(0.3f, 0.03f, 24, 6),
            Shapes.Torus(0.52f, 0.012f, 32, 4).Moved(0, -0.05f, 0),
            Shapes.BevelledBox(0.08f, 0.08f, 0.26f, 0.02f).Moved(0, 0, 0.33f).Around(6)
        );
}
