/*
 * Adds the controller's steering each frame to the angles the node had at the start, and leaves
 * the node alone while there is no live controller.
 */
namespace Darodo.Developer;

/// <summary>Turns a cockpit's steering wheel with the steering.</summary>
public sealed class KCSteeringWheel : Component, IFollowsController
{
    public float maxSteeringAngle = 270;
    public bool rotateAroundY;
    public bool invertRotation;
    public KCCarController? carController { get; set; }

    Vector3 rest;

    protected override void OnStart() => rest = Node.LocalEuler;

    protected override void OnFrame()
    {
        if (!carController.IsAlive())
            return;
        // With 270 degrees, steering of 0.5 gives 135, or -135 when inverted.
        float angle = maxSteeringAngle * carController.steering * (invertRotation ? -1 : 1);
        Node.LocalEuler = rest + (rotateAroundY ? Vector3.UnitY : Vector3.UnitZ) * angle;
    }
}
