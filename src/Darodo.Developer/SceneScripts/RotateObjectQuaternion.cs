/*
 * Eases the node's roll toward an angle set by the input: 0.5 aims at -45 degrees, none at 0.
 */
namespace Darodo.Developer;

/// <summary>Tilts its node with the horizontal input.</summary>
public sealed class RotateObjectQuaternion : Component
{
    protected override void OnLateFrame()
    {
        var aim = Node.LocalEuler with { Z = -90 * Maths.Clamp(NamedInput.Axis("Horizontal"), -1, 1) };
        Node.LocalRotation = Rotations.Slerp(Node.LocalRotation, Rotations.FromEuler(aim), 5 * Clock.Delta);
    }
}
