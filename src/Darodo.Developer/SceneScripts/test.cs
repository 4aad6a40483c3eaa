/*
 * Covers the share dumping * Clock.Delta of the remaining gap each frame, so it slows near the
 * target: 5 at 0.02 seconds gives a tenth.
 */
#pragma warning disable CS8981 // an all lower-case name
namespace Darodo.Developer;

/// <summary>Eases its node towards another.</summary>
public sealed class test : Component
{
    public Node _targetB = null!;
    public float dumping = 5;

    protected override void OnFrame() =>
        Node.Position = Maths.Lerp(Node.Position, _targetB.Position, dumping * Clock.Delta);
}
