/*
 * Builds recharge pads, each with a full set of looks made in advance: one plane for each pairing
 * of module type and charge state. Add takes the trigger and flash from PickUps.Site, then hands
 * the planes, a burst of sparks and the flash colours to a RechargeModule. Plane makes one look
 * from PlateOf and Symbol, and caches its meshes so that later pads reuse them.
 */
namespace Darodo.Content;

/// <summary>The pads that refill a car: a lit plate on the road under a turning sign, which shrinks while the pad recharges.</summary>
public static class RechargePads
{
    const int States = 3;

    /// <summary>
    /// Indexed by the number of the ModuleType, as Brightness is by that of the ChargeState, so the
    /// order here must follow the enum.
    /// </summary>
    static readonly Color[] Colors = [Color.Hex(0xff5a4a), Color.Hex(0x6cf04a), Color.Hex(0x38dcff)];
    static readonly float[] Brightness = [1, 0.45f, 0.15f];
    static readonly Material Sign = new Material(Shader.Lit, "Pad sign").Set(
        "_Emission",
        new Color(0.6f, 0.6f, 0.6f)
    );
    static readonly Material Plate = new(Shader.Mark, "Pad plate");
    /// <summary>
    /// Keyed by plane index, type * States + state, because the colour baked into both meshes
    /// depends on the two together.
    /// </summary>
    static readonly Dictionary<int, (Mesh Plate, Mesh Sign)> Meshes = [];

    /// <summary>A pad controller above it must start it.</summary>
    public static Node Add(Node parent, ModuleType type)
    {
        var node = PickUps.Site(parent, $"{type} pad");
        var burst = Blasts.Sparks(Color.White, EmitterShape.Cone(30, 1.2f, Direction.Up), (3, 10));
        burst.PlaysWhenEnabled = false;
        // The planes and the burst are added to the node while this initializer runs, so they are
        // in place before the module is attached. The spread calls Plane in index order, which
        // fixes each look's position in the list.
        return node.With(
            new RechargeModule
            {
                moduleType = type,
                rechargePlanes =
                [
                    .. Enumerable.Range(0, Colors.Length * States).Select(index => Plane(node, index)),
                ],
                explosionParticles = node.AddChild("Burst").Add(burst),
                ammoRecharge = PickUps.FlashOf(Colors[(int)ModuleType.Ammo]),
                healthRecharge = PickUps.FlashOf(Colors[(int)ModuleType.Health]),
                nitroRecharge = PickUps.FlashOf(Colors[(int)ModuleType.Nitro]),
            }
        );
    }

    static Node Plane(Node pad, int index)
    {
        // Undoes the index: 7 gives type 7 / 3 = 2 and state 7 % 3 = 1, hence the third colour at
        // brightness 0.45.
        var (type, state) = ((ModuleType)(index / States), (RechargeModule.ChargeState)(index % States));
        var color = Colors[(int)type].Shaded(Brightness[(int)state]);
        if (!Meshes.TryGetValue(index, out var meshes))
            Meshes[index] = meshes = (
                PlateOf(type, color),
                Symbol(type, 0.16f).Painted(color).ToMesh($"{type} sign")
            );

        var plane = pad.AddChild($"{type} {state}").With(new DrawnMesh(meshes.Plate, Plate));
        // Planes start hidden, as a pad holds them all in the same place and they would overlap.
        plane.Active = false;
        if (state == RechargeModule.ChargeState.Empty)
            return plane;
        var sign = plane
            .AddChild("Sign")
            .With(new DrawnMesh(meshes.Sign, Sign), new ClipPlayer(PickUps.Hover) { PlaysWhenEnabled = true });
        // Hover writes position and angles but not scale, so this size lasts while the sign turns.
        // The clip also lifts the sign, which is why it is given no height here.
        sign.LocalScale = new(state == RechargeModule.ChargeState.Full ? 1.35f : 0.8f);
        sign.Add(new Flare { Size = new(2.6f), Color = color.WithAlpha(0.16f) });
        return plane;
    }

    static Mesh PlateOf(ModuleType type, Color color)
    {
        static Shape Flat(Vector2[] outline, float inset) => Shapes.Polygon(Outline.Inset(outline, inset));
        var edge = Outline.Rectangle(3.2f, 5, 0.6f, 1);
        // The layers lie in one plane, so they are listed from bottom to top: a dark rim 0.1 wide,
        // a coloured band 0.18 wide, a dim centre and the symbol. The turn makes what faced -z
        // face up.
        return new Shape(
            Flat(edge, 0).Painted(Color.Hex(0x14181e, 0.9f)),
            Flat(edge, 0.1f).Painted(color),
            Flat(edge, 0.28f).Painted(Color.Lerp(Color.Hex(0x14181e), color, 0.18f)),
            Symbol(type, depth: 0).Scaled(2, 3.4f, 1).Painted(color)
        )
            .Turned(pitch: 90)
            .Moved(0, 0.04f, 0)
            .ToMesh($"{type} plate");
    }

    /// <summary>Three cartridges, a cross or a bolt, a metre high and facing -z.</summary>
    static Shape Symbol(ModuleType type, float depth)
    {
        Shape Cut(Vector2[] outline) =>
            depth > 0 ? Shapes.Extrude(outline, depth, 0.025f) : Shapes.Polygon(outline);
        // The cross lists only its right half and is mirrored. The cartridges, 0.24 wide and 0.34
        // apart, are moved back by one step to centre the middle one. Ammo has no arm of its own
        // and takes the default.
        return type switch
        {
            ModuleType.Health => Cut(
                Outline.Mirrored(
                    Outline.Of(
                        0.17f,
                        -0.5f,
                        0.17f,
                        -0.17f,
                        0.5f,
                        -0.17f,
                        0.5f,
                        0.17f,
                        0.17f,
                        0.17f,
                        0.17f,
                        0.5f
                    )
                )
            ),
            ModuleType.Nitro => Cut(
                Outline.Of(-0.2f, -0.6f, 0.38f, 0.14f, 0.06f, 0.14f, 0.2f, 0.6f, -0.38f, -0.14f, -0.06f, -0.14f)
            ),
            _ => Cut(
                    Outline.Of(
                        -0.12f,
                        -0.48f,
                        0.12f,
                        -0.48f,
                        0.12f,
                        0.16f,
                        0.08f,
                        0.36f,
                        0,
                        0.52f,
                        -0.08f,
                        0.36f,
                        -0.12f,
                        0.16f
                    )
                )
                .Repeated(3, new(0.34f, 0, 0))
                .Moved(-0.34f, 0, 0),
        };
    }
}
