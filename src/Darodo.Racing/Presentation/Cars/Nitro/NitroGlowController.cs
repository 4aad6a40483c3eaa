/*
 * Scales the glow nodes on each physics step from their sizes at start, by a factor drawn from the
 * y scale of the active flames. One length serves the whole glow list, and with no flame active it
 * is 1, which leaves the factor at 1.
 */
namespace Darodo.Racing;

/// <summary>Swells and shrinks the exhausts' glow with the length of the flames.</summary>
public sealed class NitroGlowController : Component
{
    public List<Node> glow = [];
    public List<Node> stream = [];
    public List<Node> fire = [];
    public float fireScale = 1;

    /// <summary>The larger, the less the glow follows.</summary>
    public float coeff = 1;

    List<Vector3> myScale = [];

    protected override void OnStart() => myScale = glow.ConvertAll(node => node.LocalScale);

    protected override void OnPhysicsStep()
    {
        float length = 1f;
        // A stream goes before the fire of the same index, and a later active pair replaces an
        // earlier one.
        for (int i = 0; i < Math.Max(stream.Count, fire.Count); i++)
            length = LengthOf(stream, i) ?? LengthOf(fire, i) * fireScale ?? length;
        // With coeff 2, a length of 0.6 gives 1 - 0.4 / 2 = 0.8.
        float factor = 1 - (1 - length) / coeff;
        // Worked from the stored start size, so nothing accumulates. The glow list must not grow
        // after OnStart, since the two lists share indexes.
        for (int i = 0; i < glow.Count; i++)
            glow[i].LocalScale = myScale[i] * factor - new Vector3(0, 0, 0.01f);
    }

    static float? LengthOf(List<Node> flames, int index) =>
        index < flames.Count && flames[index].ActiveInTree ? flames[index].LocalScale.Y : null;
}
