/*
 * Add hangs a NitroBurn root on the car with three inactive groups under it: flame blades, jets
 * and halos. The list of jet nodes is built once and handed to both the stream and the glow
 * controller, so the two work on the same objects. The jet mesh, the halo mesh, the flame texture
 * and the jet material are static and shared by all cars, while the flame mesh is made for each
 * call because it depends on the car's pipes.
 */
namespace Darodo.Content;

/// <summary>The flames at a car's exhausts: orange tongues, a blue jet and a glow.</summary>
static class NitroLook
{
    static readonly Texture FlameSheet = PaintFlames();

    /// <summary>
    /// The outline runs in pairs of radius and height. The foot is at zero, so scaling a jet
    /// stretches it away from its pipe and not into it.
    /// </summary>
    static readonly Mesh Jet = Shapes
        .Lathe(Outline.Of(0.05f, 0, 0.15f, 0.25f, 0.13f, 0.75f, 0.02f, 1.5f), 10, 180)
        .ToMesh("Nitro jet");
    static readonly Mesh Halo = Haloes.Of([(default, 0.5f, Color.Hex(0x3070ff))], Direction.Back);
    static readonly Material JetMaterial = new(ShaderFiles.Define("Nitro jet", "nitro-jet"));

    public static NitroBurn Add(Node car, CarModel model)
    {
        var root = car.AddChild("NitroBurn");
        var pipes = model.Shell.Exhausts;
        Node fire = new("Fire", root) { Active = false },
            stream = new("Stream", root) { Active = false },
            glow = new("Glow", root) { Active = false };

        // Three crossed blades at each pipe, so that the flame has body from any side.
        var blade = Shapes
            .Quad(0.55f, 1.15f)
            .Moved(0, 0.55f, 0)
            .Turned(pitch: -90)
            .Around(3, Direction.Forward);
        // The blades of all pipes are merged into one mesh, so every pipe shows the same frame at
        // the same time.
        fire.AddChild("Flame")
            .With(
                new DrawnMesh(
                    new Shape(pipes.Select(blade.Moved)).ToMesh("Flame"),
                    new Material(Shader.Additive) { Texture = FlameSheet }
                ),
                new NitroAnimation
                {
                    firstFPS = 30,
                    firstTimeToPlay = 0.07f,
                    secondFPS = 24,
                    secondTimeToPlay = 0.3f,
                    thirdFPS = 20,
                    thirdTimeToPlay = 0.5f,
                }
            );

        // Each pipe has a node of its own here, because the stream controller takes separate
        // objects with a range of scales.
        var jets = pipes.ConvertAll(pipe =>
            new Node("Jet", stream) { LocalPosition = pipe, LocalEuler = new(-90, 0, 0) }.With(
                new DrawnMesh(Jet, JetMaterial)
            )
        );
        stream.Add(
            new NitroStreamController
            {
                objects = jets,
                minScale = new(0.75f),
                maxScale = new(1.25f),
                fps = 30,
            }
        );
        glow.Add(
            new NitroGlowController
            {
                glow = pipes.ConvertAll(pipe =>
                    glow.AddChild("Halo", pipe + Direction.Back * 0.15f)
                        .With(new DrawnMesh(Halo, CarMaterials.Glow()))
                ),
                stream = jets,
                coeff = 1.5f,
            }
        );
        return root.Add(
            new NitroBurn
            {
                Fire = fire,
                Stream = stream,
                Glow = glow,
                streamStartDelay = 0.15f,
            }
        );
    }

    /// <summary>Frames 0-1 ignite, 2-6 flare, 7 links and 8-11 loop. Each flame rises from the foot of its cell.</summary>
    static Texture PaintFlames() =>
        new Painting(
            256,
            256,
            (u, v) =>
            {
                // Columns count from the left and rows from the top: u 0.3 and v 0.9 give 1 + (3 -
                // 3) * 4 = frame 1.
                int frame = (int)(u * 4) + (3 - (int)(v * 4)) * 4;
                // Height within the cell over the flame's own height, so 1 is the tip. In frame 0,
                // a cell height of 0.2 gives 0.5.
                float along =
                    v
                    * 4
                    % 1
                    / (
                        frame < 2 ? 0.4f + 0.15f * frame
                        : frame < 8 ? 0.95f
                        : 0.75f
                    );
                // The noise grows with the height, so the foot stays centred while the tip sways.
                float across = u * 4 % 1 * 2 - 1 + (Noise.At(along * 4, frame * 7) - 0.5f) * 0.6f * along;
                // 0.2 at foot and tip, 0.575 halfway. Past the tip it can turn negative, hence the
                // floor of 0.01 in the division below.
                float width = 0.2f + 1.5f * along * (1 - along);
                // Saturating 1 - along matters: beside and above the flame, two negative factors
                // would otherwise multiply into heat.
                float heat = Maths.Saturate(
                    (1 - MathF.Abs(across) / MathF.Max(width, 0.01f))
                        * Maths.Saturate(1 - along)
                        * (0.8f + 2.2f * Noise.At(across * 3, along * 5, 3, frame))
                );
                return new Color(
                    1,
                    0.3f + 0.6f * heat,
                    0.05f + 0.55f * heat * heat,
                    heat * Noise.Ramp(0, 0.05f, along)
                );
            }
        ).ToTexture("Exhaust flames");
}
