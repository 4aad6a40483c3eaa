/*
 * Moves the node from its starting place to an offset and back, timed from the drivetrain's gear
 * changes. OnFrame runs two phases, goForward then goBack, which share startTime and the current
 * offset.
 */
namespace Darodo.Developer;

/// <summary>Nudges a car part out and back after each gear change.</summary>
public sealed class Testing : Component
{
    const float ShortestMove = 0.0001f; // seconds

    public bool gearChangReact;
    public Vector3 gearChangeInitOffset;
    public float epsilon = 0.001f;
    public float timeToMoveForwd = 0.5f;
    public float timeToMoveBckwd = 1.5f;

    KCDrivetrain drivetrain = null!;
    Vector3 initPos;
    Vector3 gearChangeOffset;
    float startTime;
    bool goForward;
    bool goBack;

    protected override void OnStart()
    {
        drivetrain = Node.Root.Require<KCDrivetrain>();
        initPos = Node.LocalPosition;
    }

    protected override void OnFrame()
    {
        if (!gearChangReact)
            return;
        // The start time is renewed on every frame of the change, so progress stays 0 and the part
        // waits at rest until the change is over.
        if (drivetrain.changingGear)
        {
            goForward = true;
            goBack = false;
            startTime = Clock.Now;
        }
        if (goForward)
        {
            MoveTo(gearChangeInitOffset * Progress(timeToMoveForwd));
            if (Vector3.Distance(gearChangeOffset, gearChangeInitOffset) < epsilon)
            {
                goForward = false;
                goBack = true;
                startTime = Clock.Now;
            }
        }
        else if (goBack)
        {
            // MoveTo stores the reduced offset, so the factors multiply: progress of 0.1 and then
            // 0.2 leaves 0.9 * 0.8 = 0.72 of it. The return is therefore faster than linear.
            MoveTo(gearChangeOffset * (1 - Progress(timeToMoveBckwd)));
            goBack = gearChangeOffset.Length() >= epsilon;
        }
    }

    float Progress(float seconds) => Maths.Saturate((Clock.Now - startTime) / MathF.Max(seconds, ShortestMove));

    void MoveTo(Vector3 offset) => Node.LocalPosition = initPos + (gearChangeOffset = offset);
}
