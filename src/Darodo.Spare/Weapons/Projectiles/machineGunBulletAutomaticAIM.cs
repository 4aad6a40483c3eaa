/*
 * Moves a bullet forwards and bends its path towards a target while the aim assist holds. Each
 * frame Home corrects the direction before the move. The first failure clears isTargetCaptured for
 * good, and the bullet flies straight from then on.
 */
namespace Darodo.Spare;

/// <summary>A harmless bullet with aim assist, which flies only while <see cref="canFire"/> is set.</summary>
public sealed class machineGunBulletAutomaticAIM : Component
{
    const float LeastDistance = 7;
    const float AimDrop = 0.5f;

    public Node? gunTransform;
    public Node? targetTransform;
    public float aimDiametrPercentage;
    public float aimDistance;
    public float speed;
    public float xDisplacement;
    public float yDisplacement;
    public bool canFire;

    bool isTargetCaptured = true;

    protected override void OnFrame()
    {
        if (!canFire)
            return;
        isTargetCaptured =
            isTargetCaptured
            && gunTransform.IsAlive()
            && targetTransform.IsAlive()
            && Home(gunTransform, targetTransform);
        Node.Move(Direction.Forward * speed * Clock.Delta);
    }

    bool Home(Node gun, Node target)
    {
        // Measured from the gun, not from the bullet, so an aimDistance below LeastDistance
        // switches homing off altogether.
        float distance = Vector3.Distance(gun.Position, target.Position);
        if (
            distance < LeastDistance
            || distance > aimDistance
            || !AimAssist.Covers(gun, target.Position, aimDiametrPercentage, byScreen: true)
        )
            return false;
        AimAssist.CorrectBulletDirection(
            Node,
            gun,
            target.Position + target.Up * (yDisplacement - AimDrop) + Node.Right * xDisplacement
        );
        return true;
    }
}
