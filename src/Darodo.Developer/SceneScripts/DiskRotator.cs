/*
 * Turns the node every frame in one of two ways, chosen by isDeviating, which Activate sets and
 * StopDeviation clears.
 */
namespace Darodo.Developer;

/// <summary>Spins a disk: about its own axis, or tilted and wobbling about its parent's vertical.</summary>
public sealed class DiskRotator : Component
{
    public float rotationSpeed = 2000; // degrees a second
    public float deviationAngle = 15;
    public Vector3 rotateAxis = Direction.Back;

    Vector3 initRotation;
    bool isDeviating;

    public void Activate() => isDeviating = true;

    public void StopDeviation() => isDeviating = false;

    public void RotateBySpeed(float speed) => Node.Turn(rotateAxis, speed * Clock.Delta);

    protected override void OnStart()
    {
        initRotation = Node.LocalEuler;
        // Picks a tilt between half and all of the set angle, 7.5 to 15 by default, so that disks
        // differ.
        deviationAngle = Rng.Float(deviationAngle / 2, deviationAngle);
    }

    protected override void OnFrame()
    {
        if (!isDeviating)
        {
            RotateBySpeed(rotationSpeed);
            return;
        }
        Node.Turn(Node.DirectionToLocal(Node.Parent?.Up ?? Direction.Up), rotationSpeed * Clock.Delta);
        // Set after the turn, which may have changed X, so the tilt stays constant.
        Node.LocalEuler = Node.LocalEuler with { X = initRotation.X + deviationAngle };
    }
}
