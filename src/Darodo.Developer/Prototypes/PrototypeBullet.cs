/*
 * Flies straight ahead until it has gone past _maxDistance or struck something, then destroys its
 * node. OnFrame moves first and then casts a ray over the path behind, which catches what a long
 * step would have jumped over.
 */
namespace Darodo.Developer;

/// <summary>The shot of a <see cref="GreatBullet"/>. It finds hits by looking back along its path.</summary>
public sealed class PrototypeBullet : Component
{
    const float LongestLookBack = 30;

    public float _speed = 5;
    public float _maxDistance = 200;
    public Template _spriteAfterBullet = null!;

    Vector3 _initPosition;

    protected override void OnStart() => _initPosition = Node.Position;

    protected override void OnFrame()
    {
        if (Vector3.Distance(_initPosition, Node.Position) > _maxDistance)
        {
            Node.Destroy();
            return;
        }
        Node.Position += Node.Forward * _speed * Clock.Delta;
        Node.Rotation *= Rotations.FromEuler(0, 0, 150 * Clock.Delta);
        // Not farther back than the start: 0.1 after 0.1 of flight, 30 after 80.
        float back = MathF.Min(Vector3.Distance(_initPosition, Node.Position), LongestLookBack);
        if (!Physics.CastRay(Node.Position - Node.Forward * back, Node.Forward, out var hit, back))
            return;
        TqDebug.Log("ok");
        _spriteAfterBullet.Instantiate(hit.Point, Node.Rotation);
        Node.Destroy();
    }
}
