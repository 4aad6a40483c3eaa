/*
 * Lays a slick between two points as a strip of marks, fits a trigger sphere to it and destroys it
 * after oilLifeTime. AddSkidMark does all of this in one call, and the strip's shape comes from
 * the widths it passes on. The trigger only records whether the owner has driven in.
 */
namespace Darodo.Spare;

/// <summary>A lens-shaped slick with ragged edges, which dries up after a while. It harms nobody.</summary>
public sealed class OilSkidmarks : MarkStrip
{
    const int Steps = 20;

    public float oilLifeTime = 10;

    /// <summary>The owner has not driven into it yet.</summary>
    public bool plFirstEntrance = true;

    public OilSkidmarks() => maxMarks = 50;

    public float disappearTime { get; private set; }

    public void AddSkidMark(Vector3 pos1, Vector3 pos2, Vector3 normal, float intensity, float width)
    {
        for (int i = 0, last = -1; i <= Steps; i++)
        {
            // The width grows from 0.1 at mark 0 to 1 at marks 9 and 10, then shrinks to 0.1 at
            // mark 20.
            float share = i < Steps / 2 ? 0.1f * (i + 1) : 1 - 0.09f * (i - Steps / 2);
            last = AddSkidMark(
                Maths.Lerp(pos1, pos2, (float)i / Steps),
                normal,
                intensity,
                share * width,
                last
            );
        }
        BuildSkidmarkSystem();
        SetCollider((pos1 + pos2) / 2, width / 2);
        disappearTime = Clock.Now + oilLifeTime;
        StartRoutine(DestroyOilAfter(oilLifeTime));
    }

    public void SetCollider(Vector3 pos, float dimention)
    {
        if (Node.Get<CollisionSphere>() is { } sphere)
            (sphere.Centre, sphere.Radius) = (pos, dimention);
    }

    protected override float HalfWidth(float width) => width * Rng.Float(0.3f, 0.5f);

    protected override float StartHalfWidth(float width) => 0.01f;

    /// <summary>
    /// Once the owner's car has cleared the flag it stays cleared; other cars, or no car, leave it
    /// as it is.
    /// </summary>
    protected override void OnTriggerBegan(Collider other) =>
        plFirstEntrance &= Hits.MortalCarOf(other.Node)?.carInfoIndex != ownerCarID;

    IEnumerable<Wait> DestroyOilAfter(float waitTime)
    {
        yield return Wait.Seconds(waitTime);
        Node.Destroy();
    }
}
