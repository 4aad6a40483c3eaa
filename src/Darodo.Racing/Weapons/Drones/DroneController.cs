/*
 * Takes a drone through an animated way out, free flight and an animated way back. Both animated
 * ways have two legs in the parent's space, by way of the point above the rest, and Animate moves
 * the drone along them while canAnimate is set. In free flight, marked by isActive, the drone has
 * no parent; OnFrame draws it to its place beside the car and turns it towards the target chosen
 * by drAttackBehavior. HideDrone breaks off either state and puts the drone back at once.
 */
namespace Darodo.Racing;

/// <summary>Flies a drone out of its rest on the car, along beside the car, and back.</summary>
public sealed class DroneController : Component
{
    const float RestSeconds = 5; // of each cool-down
    const float Arrived = 0.05f;
    const float FollowRate = 25;
    const float TrackingShare = 0.7f;

    /// <summary>It flies on the right and watches behind; the other on the left, ahead.</summary>
    public bool isBackDrone = true;
    public float coolDownTime = 10;
    public float height = 2.2f;
    public float rotorDumping = 5;

    Node car = null!;
    Node parent = null!;
    Vector3 initialPosition;
    Quaternion initialRotation;
    Vector3 newPosition; // in the parent's space on the way out and back, in the world in free flight
    /// <summary>
    /// The moment of the last call to SetWholeActivity, from which free flight is timed.
    /// </summary>
    float timer;
    float baseMotionDumping;
    /// <summary>
    /// Legs completed on the current way; the second arrival ends it.
    /// </summary>
    int baseCount;
    bool canAnimate;
    bool forthAnimation;
    bool hadTarget;

    /// <summary>In free flight.</summary>
    public bool isActive { get; private set; }

    public DroneAttackBehavior drAttackBehavior => field ??= Node.Require<DroneAttackBehavior>();

    DroneLevitation? drLevitation => field ??= Node.GetBelow<DroneLevitation>();

    public Vector3 CalculateCarXZForward() => car.Forward.Flat().Unit();

    public Vector3 CalculateDroneXZForward() => Node.Forward.Flat().Unit();

    public void ReleaseDrone() => ComplexAnimation(forward: true);

    public void HideDrone()
    {
        // With neither flag set the drone is already at rest.
        if (!canAnimate && !isActive)
            return;
        canAnimate = false;
        BaseAnimation(-1);
        // Comes before Reset, because the rest pose is local to the parent that this call gives
        // back.
        SetWholeActivity(false);
        Reset();
    }

    public void Reset() => (Node.LocalPosition, Node.LocalRotation) = (initialPosition, initialRotation);

    public void SetWholeActivity(bool flag)
    {
        timer = Clock.Now;
        isActive = flag;
        drLevitation?.IsActive = flag;
        drAttackBehavior.Activate(flag);
        Node.SetParent(flag ? null : parent);
    }

    public void ComplexAnimation(bool forward)
    {
        forthAnimation = forward;
        canAnimate = true;
        baseCount = 0;
        // The pull of the first leg, strong on the way out and gentle on the way back; Animate
        // sets 3 for the second leg.
        baseMotionDumping = forward ? 10 : 2;
        newPosition = GetBasePoint(1);
        BaseAnimation(forward ? 1 : -1);
    }

    public void BaseAnimation(float speed)
    {
        if (Node.GetBelow<ClipPlayer>() is not { } droneAnimation)
            return;
        droneAnimation.Play();
        foreach (var playback in droneAnimation.Playbacks)
        {
            playback.Speed = speed;
            // Played backwards, a clip has to start from its end.
            playback.Time = speed > 0 ? 0 : playback.Clip.Length;
        }
    }

    /// <summary>In the parent's space: 0 is the rest, 1 the point above it, 2 the place in flight.</summary>
    public Vector3 GetBasePoint(int baseNumber) =>
        baseNumber switch
        {
            0 => initialPosition,
            1 => initialPosition
                + Direction.Up
                    * (height - Vector3.Distance(car.Position, parent.PointToWorld(initialPosition))),
            _ => parent.PointToLocal(GetDestinationPoint(forwardOffset: false)),
        };

    /// <summary>Beside the car, and swinging round it as the drone turns away from the car's heading.</summary>
    public Vector3 GetDestinationPoint(bool forwardOffset)
    {
        var carForward = CalculateCarXZForward();
        var droneForward = CalculateDroneXZForward();
        // With the drone along the car's heading the factors are 1 and 0, which gives the car's
        // right. Turned by 90 degrees they are 0 and plus or minus 1, which gives a point in front
        // of the car or behind it.
        var aside =
            MathF.Abs(Vector3.Dot(carForward, droneForward)) * car.Right.Flat().Unit()
            + Vector3.Cross(carForward, droneForward).Y * carForward;
        return car.Position
            + Direction.Up * height
            + (forwardOffset ? car.Forward : default)
            + (isBackDrone ? aside : -aside);
    }

    protected override void OnStart()
    {
        // Read while the drone still hangs on the car; in free flight it has no parent to find
        // either from.
        car = Node.Root;
        parent = Node.Parent!;
        (initialPosition, initialRotation) = (Node.LocalPosition, Node.LocalRotation);
        drAttackBehavior.backDrone = isBackDrone;
    }

    protected override void OnFrame()
    {
        // Arriving here can set isActive, and then the free flight below begins in the same frame.
        if (canAnimate)
            Animate();
        if (!isActive)
            return;
        // It follows the car as that is drawn, or it would shake.
        newPosition = GetDestinationPoint(forwardOffset: true) + car.DrawPosition - car.Position;
        // At 0.04 seconds a frame the pull is 1, which covers half of the remaining way.
        KeepHeight(Clock.Delta * FollowRate);
        ComplexRotate(Clock.Delta * rotorDumping);
        // A coolDownTime of 10 leaves 10 - 5 = 5 seconds of free flight, and the way back uses up
        // part of the rest.
        if (Clock.Now <= timer + coolDownTime - RestSeconds)
            return;
        // The parent must be back first, since the way home is reckoned in its space.
        SetWholeActivity(false);
        ComplexAnimation(forward: false);
    }

    void Animate()
    {
        if (Vector3.Distance(Node.LocalPosition, newPosition) < Arrived)
        {
            if (++baseCount == 2)
            {
                canAnimate = false;
                if (forthAnimation)
                    SetWholeActivity(true);
                else
                    Reset();
                return;
            }
            baseMotionDumping = 3;
            // Worked out once for the leg, but in the parent's space, so the goal travels along
            // with the car.
            newPosition = GetBasePoint(forthAnimation ? 2 : 0);
        }
        KeepLocalHeight(Clock.Delta * baseMotionDumping);
        Node.LocalRotation = Rotations.Lerp(
            Node.LocalRotation,
            initialRotation,
            Clock.Delta * rotorDumping * 0.3f
        );
    }

    void ComplexRotate(float alpha)
    {
        var target = drAttackBehavior.Target;
        var aim = target is null ? CalculateCarXZForward() : (target.Position - Node.Position).Unit();
        // Flattened, so the drone itself only turns level; the guns get the aim with its height
        // and do the pitching.
        var goal = Rotations.Facing(aim.Flat());
        float side = Maths.Sign(Vector3.Cross(aim, Node.Forward).Y);
        // Turns at 0.7 of the rate while there is a target, and for one more frame after losing
        // it.
        Node.Rotation = Rotations.Lerp(
            Node.Rotation,
            goal,
            alpha * (hadTarget || target is not null ? TrackingShare : 1)
        );
        hadTarget = target is not null;
        // What is left after this frame's turn, signed by side. The wings bank by it, up to 20
        // degrees, and the attack behavior compares its size with the firing angle.
        float angle = side * Rotations.Angle(goal, Node.Rotation);
        WingRotate(angle);
        drAttackBehavior.FireAngleCorrection(aim, angle);
    }

    /// <summary>
    /// The tilt axis lies across the drone's up and the way still to go, so the drone leans into
    /// its motion; capping that way at 0.3 caps the tilt.
    /// </summary>
    void WingRotate(float angle) =>
        drLevitation?.WingAndCorpusRotation(
            Vector3.Cross(Node.Up, (newPosition - Node.Position).Limited(0.3f)),
            Maths.Clamp(angle, -20, 20)
        );

    /// <summary>
    /// Moves the whole position in the world, not only the height; KeepLocalHeight does the same in
    /// the parent's space.
    /// </summary>
    void KeepHeight(float alpha) => Node.Position = DroneLevitation.Drawn(Node.Position, newPosition, alpha);

    void KeepLocalHeight(float alpha) =>
        Node.LocalPosition = DroneLevitation.Drawn(Node.LocalPosition, newPosition, alpha);
}
