/*
 * Counts down the hits from TakeHit and goes from loose to flying to physics. Until the last hit,
 * WorkLoose adds a wider wobble and OnFrame lets Flap set its speed from the bouncing. The last
 * hit unparents detachObject and sets canFly, after which OnFrame calls Fly until HandToPhysics
 * runs, delayUntilPhysics seconds later.
 */
namespace Darodo.Developer;

/// <summary>A prototype of a car part that works loose under hits, flaps with the car's bouncing and at last flies off.</summary>
public sealed class DetachCarPart : Component
{
    /// <summary>
    /// Indexed by whereIsIt, so its order must follow OnCarPlacement: FRONT, RIGHT, BACK, LEFT.
    /// </summary>
    static readonly Vector3[] dirToFly = [Direction.Forward, Direction.Right, Direction.Back, Direction.Left];

    public OnCarPlacement whereIsIt;

    /// <summary>What flies off.</summary>
    public Node detachObject = null!;

    /// <summary>What then becomes a body, shaped by its mesh.</summary>
    public Node tempMeshObject = null!;
    public int hitsToLose = 2;
    public bool hasAnimation = true;
    public Vector3 rotAnglStart;
    public Vector3 rotAnglEnd = new(0, 0, -5.5f);
    public float[] keyFrameTime = [0, 0.5f, 1];
    public float objectMass = 1;
    public Vector3 speedToApply;
    public float delayUntilPhysics = 0.5f;
    public bool flyRotAxisRight;
    public bool flyRotAxisUp;
    public bool flyRotAxisForward;

    // Degrees per second.
    public float speedX = 1;
    public float speedY = 1;
    public float speedZ = 1;
    public float minDetectForce = 1;
    public float maxAnimSpeed = 10;
    public string? animName;

    ClipPlayer? clips;
    Vector3 initLocalAngles;
    Vector3 lastPos;
    bool canFly;

    public void TakeHit()
    {
        if (canFly)
            return;
        // With hitsToLose at 2 the first hit loosens the part and the second tears it off; at 0,
        // as without animation, the first does.
        if (--hitsToLose > 0)
        {
            WorkLoose();
            return;
        }
        clips?.Stop();
        detachObject.SetParent(null);
        canFly = true;
        CallAfter(delayUntilPhysics, HandToPhysics);
    }

    protected override void OnCreated()
    {
        clips = Node.Get<ClipPlayer>();
        initLocalAngles = Node.LocalEuler;
        lastPos = Node.Position;
        if (!hasAnimation)
            hitsToLose = 0;
    }

    protected override void OnFrame()
    {
        if (canFly)
            Fly();
        else if (animName != null && clips is { IsPlaying: true } && Clock.Delta > 0)
            Flap(clips[animName]);
        // Comes last, since Flap needs the place of the frame before.
        lastPos = Node.Position;
    }

    void WorkLoose()
    {
        if (clips == null)
            return;
        // hitsToLose is at least 1 here. From 3, the first hit swings by -5.5 / 2 = -2.75 degrees
        // and the second by -5.5.
        var end = initLocalAngles + rotAnglEnd / hitsToLose;
        bool first = animName == null;
        // Two names alternate, so the new clip can blend in from the one before instead of taking
        // its name.
        animName = animName == "firstAnim" ? "secondAnim" : "firstAnim";
        clips.Add(
            Wobble.Between(end with { Z = initLocalAngles.Z + rotAnglStart.Z }, end, keyFrameTime),
            animName
        );
        if (first)
            clips.Play(animName);
        else
            clips.BlendInto(animName);
    }

    void Flap(ClipPlayback wobble)
    {
        // The node's last place, seen from where it is now, shows how far it moved along its own
        // y. A move of 0.05 in 0.02 seconds is 2.5, for a wobble speed of at least 5.
        float bounce = MathF.Abs(Node.PointToLocal(lastPos).Y) / Clock.Delta;
        wobble.Speed =
            bounce > minDetectForce
                ? MathF.Max(MathF.Min(2 * bounce, maxAnimSpeed), wobble.Speed)
                : Maths.Lerp(wobble.Speed, 0, 0.75f * Clock.Delta);
    }

    void Fly()
    {
        var course = dirToFly[(int)whereIsIt] * speedToApply.Length() + Direction.Up;
        detachObject.Position += detachObject.DirectionToWorld(course) * 1.5f * Clock.Delta;
        detachObject.Rotation *= Rotations.FromEuler(
            new Vector3(flyRotAxisRight ? speedX : 0, flyRotAxisUp ? speedY : 0, flyRotAxisForward ? speedZ : 0)
                * Clock.Delta
        );
    }

    void HandToPhysics()
    {
        tempMeshObject.With(
            new RigidBody { Mass = objectMass },
            new CollisionMesh { IsConvex = true, Mesh = tempMeshObject.Require<DrawnMesh>().Mesh }
        );
        detachObject.Get<VanishInTime>()?.Enabled = true;
        // Stops Fly, so that it no longer competes with the new body, and makes CarCollision pass
        // over this part.
        Node.Active = false;
    }
}
