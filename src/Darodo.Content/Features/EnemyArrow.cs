/*
 * Builds a template holding an ArrowController and five versions of one arrow mesh, each with its
 * own colour and scale. The controller receives their renderers and the matching distances in the
 * same order, from far to near.
 */
namespace Darodo.Content;

/// <summary>The arrow that warns of an opponent behind: amber and faint from afar, red and large at the bumper.</summary>
public static class EnemyArrow
{
    /// <summary>
    /// Farthest first. Stages is made from this array, so it must stay declared above it, and the 4
    /// in its blend is the last index: a sixth distance would need a 5.
    /// </summary>
    static readonly float[] StageDistances = [34, 25, 17, 10, 0];

    /// <summary>Points along +z, with a ridge whose two slopes differ in shade.</summary>
    static readonly Mesh Head = new Shape(Wing(1, 1), Wing(-1, 0.7f)).ToMesh("Enemy arrow");

    static readonly Material[] Stages =
    [
        .. StageDistances.Select(
            (_, stage) =>
                new Material(Shader.AlphaBlended, "Enemy arrow").Set(
                    "_TintColor",
                    Color.Lerp(Color.Hex(0xffc23c, 0.45f), Color.Hex(0xff2a1c, 0.95f), stage / 4f)
                )
        ),
    ];

    public static Template Template { get; } = new(Build);

    static Node Build()
    {
        var arrow = new Node("Enemy arrow");
        // The list runs AddStage once for each material, so the children exist before the
        // controller is added.
        arrow.Add(
            new ArrowController
            {
                arrowRenders = [.. Stages.Select(AddStage)],
                radiusAlpha = StageDistances,
                radius = 45,
                arrowBackDistance = 3.25f,
                arrowUpDistance = 0.4f,
            }
        );
        // Comes last, so that it reaches the stage children too.
        arrow.SetLayerInTree(Layers.Readouts);
        return arrow;

        Renderer AddStage(Material material, int stage)
        {
            var node = arrow.AddChild($"Stage {stage}");
            // Runs from 0.55 for the farthest stage to 0.83 for the nearest.
            node.LocalScale = new(0.55f + 0.07f * stage);
            return node.Add(new DrawnMesh(Head, material) { Enabled = false });
        }
    }

    /// <summary>
    /// Side is 1 or -1 and mirrors the wing across the ridge. The tails reach back behind the
    /// ridge, leaving a notch between them.
    /// </summary>
    static Shape Wing(float side, float brightness)
    {
        var tip = new Vector3(0, 0, 0.32f);
        var ridge = new Vector3(0, 0.05f, 0);
        var shoulder = new Vector3(0.4f * side, 0, -0.14f);
        var tail = new Vector3(0.4f * side, 0, -0.4f);
        return new Shape()
            .AddFace(tip, shoulder, ridge)
            .AddFace(ridge, shoulder, tail)
            .Painted(Color.White.Shaded(brightness));
    }
}
