/*
 * Swings the node's heading toward the target's and places it in front of the target at an eased
 * distance. ReleaseDrone starts a routine that slides the wanted distance out or back in, while
 * OnFrame follows it for as long as droneIsReleased is set.
 */
namespace Darodo.Developer;

/// <summary>A companion that, once released, keeps ahead of its target and banks into its turns.</summary>
public sealed class FollowRotation : Component
{
    public Node target = null!;
    public Node child = null!;
    public float rotationDamping = 10;
    public float positionDamping = 10;
    public float distanceToTarget = 3;
    public float speed = 1; // slides a second

    float distance;
    float angleSpring;

    public bool droneIsReleased { get; private set; }
    public bool isLerpingDistance { get; private set; }

    public void ReleaseDrone(bool release)
    {
        // An earlier slide must end first, or two routines would both write distance.
        StopRoutines();
        StartRoutine(LerpDistance(release));
    }

    protected override void OnFrame()
    {
        if (!droneIsReleased)
            return;
        float share = Maths.Saturate(Clock.Delta * rotationDamping);
        float step = Vectors.AngleAbout(Node.Forward.Flat(), target.Forward.Flat(), Direction.Up) * share;
        // The bank gathers against the turn and fades by the same share. With a share of 0.2 and
        // 50 degrees to go, step is 10 and a resting spring becomes -8.
        angleSpring = (angleSpring - step) * (1 - share);
        Node.Orbit(Node.Position, Direction.Up, step);
        float gap = Maths.Lerp(
            Vector3.Distance(target.Position, Node.Position),
            distance,
            Clock.Delta * positionDamping
        );
        Node.Position = target.Position + Node.Forward * gap;
        child.Rotation = target.Rotation * Rotations.About(Direction.Forward, angleSpring);
    }

    IEnumerable<Wait> LerpDistance(bool release)
    {
        isLerpingDistance = true;
        // A release counts at once, but a recall only after the slide, so OnFrame keeps following
        // on the way in.
        droneIsReleased |= release;
        var (from, goal) = release ? (0, distanceToTarget) : (distanceToTarget, 0f);
        for (float t = 0; distance != goal; )
        {
            distance = Maths.Lerp(from, goal, t += Clock.Delta * speed);
            // Lands exactly on the goal, which the loop's equality test relies on.
            if (t >= 1)
                distance = goal;
            yield return Wait.Seconds(0.01f);
        }
        droneIsReleased = release;
        isLerpingDistance = false;
    }
}
