/*
 * Draws a bolt from this node to its target and, as the main ray, tells when the target is lost.
 * Fire must follow the setting of the fields: it sizes the arrays, makes the first path and starts
 * the bolt's growth. In each frame Propagate grows the bolt until contactTime is over, after which
 * Spark places explosions, and ComplexRender faces the target, moves currentPoints toward
 * futurePoints and writes the line in world space. As the points are kept in the node's own space,
 * the bolt swings with the node between new paths.
 */
namespace Darodo.Racing;

/// <summary>One bolt from this node to a target, along a bowed and jagged path that is renewed several times a second.</summary>
public sealed class LightningRay : Component
{
    public delegate void RayEvent();

    const float EndScatter = 0.4f;

    public float radius; // of the jitter
    public int numberOfPoints = 2;
    public Node? target;
    public float frequency = 1; // new paths a second
    public bool flow; // glides to each new path
    public float flowVelocity = 1;
    public bool isTwitching = true;
    public float maxHitDistance;
    public float maxAngle;
    public float xCurvature = 2;
    public float yCurvature = 1;
    public Template? explosion;
    public float contactTime = 0.3f;

    LineStrip lineRenderer = null!;
    Vector3[] currentPoints = []; // in the ray's own space
    Vector3[] futurePoints = [];
    Vector3 deviation;
    bool fireOn;
    bool propAnimating;
    float currentDistance;
    float firedAt;
    float nextPathTime;
    float nextSparkTime;

    /// <summary>Raised by the main ray in every frame in which the target is out of reach, angle or sight.</summary>
    public event RayEvent? FinishedRay;

    public bool MainRay { get; set; }

    public void Fire()
    {
        Initialize();
        if (target is null)
            return;
        ShowProgress(propagation: 0, clot: 0);
        fireOn = true;
        propAnimating = true;
        firedAt = Clock.Now;
        // Makes the first ComplexRender fill futurePoints, which still lie at the origin, before
        // MovePoints draws the bolt toward them.
        nextPathTime = 0;
    }

    protected override void OnFrame()
    {
        if (!fireOn || !target.IsAlive())
            return;
        if (propAnimating)
            Propagate();
        else if (Clock.Now > nextSparkTime)
            Spark(target);

        ComplexRender(target);
    }

    void Initialize()
    {
        lineRenderer = Node.Require<LineStrip>();
        // Two points are the least that work: RoughPolyLine divides by the count less one, and
        // GenerateNewPath reads the second point.
        lineRenderer.Count = Math.Max(2, numberOfPoints);
        currentPoints = new Vector3[lineRenderer.Count];
        futurePoints = new Vector3[lineRenderer.Count];
        if (target is not null)
            GenerateNewPath(currentPoints, target);
    }

    Vector3 GetA() => Node.Position;

    /// <summary>
    /// Aims one unit above the target's position, shifted by the current scatter; without a live
    /// target, straight ahead at full reach.
    /// </summary>
    Vector3 GetB() =>
        target.IsAlive() ? target.Position + Direction.Up + deviation : GetA() + Node.Forward * maxHitDistance;

    void Propagate()
    {
        propAnimating = Clock.Now < firedAt + contactTime;
        if (propAnimating)
            ShowProgress((Clock.Now - firedAt) / contactTime, clot: 0);
        else
        {
            ShowProgress(propagation: 1, clot: 3);
            // A random first wait keeps the rays of one bundle from sparking in step; after that
            // Spark waits one second each time.
            nextSparkTime = Clock.Now + Rng.Float(0, 0.7f);
        }
    }

    void ShowProgress(float propagation, float clot) =>
        lineRenderer.Material.Set("_RayPropagation", propagation).Set("_ClotOpacity", clot);

    void Spark(Node victim)
    {
        nextSparkTime = Clock.Now + 1;
        explosion
            ?.Instantiate(GetExplosionPos(victim), Quaternion.Identity)
            .Get<ObjectFollower>()
            ?.Follow(victim);
    }

    Vector3 GetExplosionPos(Node victim)
    {
        // Seen from behind, a car's near end is farther from its middle than its side is.
        float standOff = Vector3.Dot(Node.Forward, victim.Forward) > 0.85f ? 1.5f : 0.3f;
        // Moves the spark from the bolt's end toward the shooter, on the flat, so that it shows on
        // the near side of the car.
        return GetB() + Direction.Up * 0.4f + (GetA() - victim.Position).Flat().Unit() * standOff;
    }

    void ComplexRender(Node victim)
    {
        // Must come first: new paths are laid along the node's forward axis, and the range check
        // reads the distance stored here.
        ChangeCoordinateSystem(GetA(), GetB());
        if (Clock.Now > nextPathTime)
        {
            GenerateNewPath(futurePoints, victim);
            // A frequency of 4 gives a new path every 0.25 s.
            nextPathTime = Clock.Now + 1 / frequency;
        }
        MovePoints(currentPoints, futurePoints, Clock.Delta * flowVelocity);
        ResetLineRenderer(victim);
        if (MainRay && (CheckAngleRange() || CheckDistanceRange() || CheckRayHit()))
            OnFinishedRayEvent();
    }

    void ChangeCoordinateSystem(Vector3 a, Vector3 b)
    {
        currentDistance = Vector3.Distance(a, b);
        Node.Face(b);
    }

    void MovePoints(Vector3[] points, Vector3[] goals, float delta)
    {
        // Without flow the factor is 1 and the points jump to the new path; with it, a
        // flowVelocity of 1 and a frame of 0.02 s close 2 percent of the gap.
        for (int i = 0; i < points.Length; i++)
            points[i] = Maths.Lerp(points[i], goals[i], flow ? delta : 1);
    }

    void GenerateNewPath(Vector3[] points, Node victim)
    {
        // Chosen before the path is laid, because GetB adds it to the far end; ResetLineRenderer
        // uses the same value until the next path.
        deviation =
            victim.Forward * Rng.Float(-EndScatter, EndScatter)
            + victim.Right * Rng.Float(-EndScatter, EndScatter);
        RoughPolyLine(GetA(), GetB(), points);
        float step = points[1].Z;
        // The sideways part is nothing when the ray runs square to the victim's right axis, as
        // from straight behind, and grows as the ray comes from the side.
        var bow =
            Node.DirectionToLocal(victim.Right) * Vector3.Dot(Node.Forward, victim.Right) * step * xCurvature
            + Node.Up * yCurvature;
        // The end points are left alone so that the bolt stays attached. With five points the
        // inner three get 0.75, 1 and 0.75 of the bow.
        for (int i = 1; i < points.Length - 1; i++)
            points[i] += bow * ParabolaCoeff(i, points.Length - 1);
        if (isTwitching)
            Jitter(points);
    }

    void Jitter(Vector3[] points)
    {
        // The jitter grows with distance, from 0.7 of the radius close by to all of it at
        // maxHitDistance; halfway it is 0.85.
        float amplitude = radius * (currentDistance * 0.3f / maxHitDistance + 0.7f);
        for (int i = 1; i < points.Length - 1; i++)
        {
            // Going upward, the next point has not been shaken yet, so the direction comes from
            // the smooth path.
            var along = (points[i + 1] - points[i]).Unit();
            var up = Direction.Up.Across(along).Unit();
            var side = Vector3.Cross(up, along);
            points[i] += up * Rng.Float(-amplitude, amplitude) + side * Rng.Float(-amplitude, amplitude);
        }
    }

    /// <summary>Between the two cars as they are drawn, which is up to a physics step behind where they are.</summary>
    void ResetLineRenderer(Node victim)
    {
        var drawn = Node.DrawMatrix;
        for (int i = 0; i < currentPoints.Length - 1; i++)
            lineRenderer.Points[i] = Vector3.Transform(currentPoints[i], drawn);
        // The last point is taken from the target itself, not from the path, so that the bolt's
        // end stays on a car that moves between paths.
        lineRenderer.Points[^1] = victim.DrawPosition + Direction.Up + deviation;
    }

    bool CheckAngleRange() => Vectors.Angle(Node.Forward, Node.Root.Forward) > maxAngle;

    bool CheckDistanceRange() => currentDistance > maxHitDistance;

    /// <summary>By way of the bolt's middle, so that its bow may carry it over a crest.</summary>
    bool CheckRayHit()
    {
        // The halving rounds down: five points give index 2, the true middle, while two give index
        // 1, the far end.
        var middle = Node.PointToWorld(currentPoints[currentPoints.Length / 2]);
        return Hits.IsSightBlocked(Node.Position, middle)
            || Hits.IsSightBlocked(middle, Node.PointToWorld(currentPoints[^1]));
    }

    void OnFinishedRayEvent()
    {
        lineRenderer.Enabled = false;
        FinishedRay?.Invoke();
    }

    /// <summary>Evenly spaced along the ray's own axis.</summary>
    static void RoughPolyLine(Vector3 a, Vector3 b, Vector3[] points)
    {
        // Five points over a distance of 20 stand at 0, 5, 10, 15 and 20.
        float step = Vector3.Distance(a, b) / (points.Length - 1);
        for (int i = 0; i < points.Length; i++)
            points[i] = Direction.Forward * step * i;
    }

    /// <summary>0 at both ends, 1 in the middle.</summary>
    static float ParabolaCoeff(int i, int count) => 4f * i * (count - i) / (count * count);
}
