/*
 * Moves at the same speed along each axis, not straight at the target, until every gap is 1 or
 * less.
 */
namespace Darodo.Developer;

/// <summary>Closes in on a target along each axis separately.</summary>
public sealed class ojectFolower : Component
{
    public Node _target = null!;
    public float _speed = 10;

    protected override void OnFrame()
    {
        static float Way(float gap) => gap > 0 ? 1 : -1;

        var gap = _target.Position - Node.Position;
        // One axis beyond 1 keeps all three moving.
        if (!Vector3.LessThanOrEqualAll(Vector3.Abs(gap), Vector3.One))
            Node.Position += new Vector3(Way(gap.X), Way(gap.Y), Way(gap.Z)) * _speed * Clock.Delta;
    }
}
