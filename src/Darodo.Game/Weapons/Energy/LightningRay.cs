/*
 * Draws a bolt by keeping a path in the node's own space and turning the node toward the target.
 * Fire needs the target set beforehand; it sizes the point arrays, makes a first path and starts
 * the propagation effect. Each frame then aims the node, blends currentPoints toward futurePoints,
 * writes them to the line in world space and, on the main ray, tests whether the bolt is broken.
 * The field deviation scatters the bolt's end and is shared by aiming, path making and drawing.
 */
namespace Darodo.Game;

/// <summary>One bolt from this node to a target, along a bowed and jagged path that is renewed several times a second.</summary>
public sealed class LightningRay : Component
{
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

    LineStrip line = null!;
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
    public event Action? FinishedRay;

    public bool MainRay { get; set; }

    public void Fire()
    {
        line = Node.Require<LineStrip>();
        // At least two points are needed, as GenerateNewPath divides the distance by the last
        // index, which would be 0 for one point.
        line.Count = Math.Max(2, numberOfPoints);
        currentPoints = new Vector3[line.Count];
        futurePoints = new Vector3[line.Count];
        if (target is null)
            return;
        GenerateNewPath(currentPoints, target);
        ShowProgress(propagation: 0, clot: 0);
        (fireOn, propAnimating, firedAt, nextPathTime) = (true, true, Clock.Now, 0);
    }

    protected override void OnFrame()
    {
        if (!fireOn || !target.IsAlive())
            return;
        if (propAnimating)
            Propagate();
        else if (Clock.Now > nextSparkTime)
            Spark(target);

        var end = EndPoint(target);
        currentDistance = Vector3.Distance(Node.Position, end);
        // The path runs along the node's forward axis, so the node must face the end before points
        // are made or drawn.
        Node.Face(end);
        MovePoints(target);
        Draw(target);
        if (MainRay && IsBroken())
        {
            line.Enabled = false;
            FinishedRay?.Invoke();
        }
    }

    Vector3 EndPoint(Node victim) => victim.Position + Direction.Up + deviation;

    void Propagate()
    {
        // With a contactTime of 0.3, propagation is 0.5 at 0.15 seconds after firing. Once the
        // time is up the bolt is shown whole, and sparks may start within 0.7 seconds.
        propAnimating = Clock.Now < firedAt + contactTime;
        if (propAnimating)
            ShowProgress((Clock.Now - firedAt) / contactTime, clot: 0);
        else
        {
            ShowProgress(propagation: 1, clot: 3);
            nextSparkTime = Clock.Now + Rng.Float(0, 0.7f);
        }
    }

    void ShowProgress(float propagation, float clot) =>
        line.Material.Set("_RayPropagation", propagation).Set("_ClotOpacity", clot);

    void Spark(Node victim)
    {
        nextSparkTime = Clock.Now + 1;
        // Seen from behind, a car's near end is farther from its middle than its side is.
        float standOff = Vector3.Dot(Node.Forward, victim.Forward) > 0.85f ? 1.5f : 0.3f;
        // The spark sits above the bolt's end and is drawn back toward the ray by standOff, so
        // that it shows outside the car's body.
        var place =
            EndPoint(victim) + Direction.Up * 0.4f + (Node.Position - victim.Position).Flat().Unit() * standOff;
        explosion?.Instantiate(place, Quaternion.Identity).Get<ObjectFollower>()?.Follow(victim);
    }

    void MovePoints(Node victim)
    {
        // Fire sets nextPathTime to 0 so that futurePoints, still all zero, is filled before the
        // first blend. A frequency of 4 then renews it every 0.25 seconds.
        if (Clock.Now > nextPathTime)
        {
            GenerateNewPath(futurePoints, victim);
            nextPathTime = Clock.Now + 1 / frequency;
        }
        // Without flow the factor is 1 and the points jump to the new path. With flow, a Delta of
        // 0.02 and a flowVelocity of 5 close 0.1 of the gap per frame.
        for (int i = 0; i < currentPoints.Length; i++)
            currentPoints[i] = Maths.Lerp(
                currentPoints[i],
                futurePoints[i],
                flow ? Clock.Delta * flowVelocity : 1
            );
    }

    void GenerateNewPath(Vector3[] points, Node victim)
    {
        deviation =
            victim.Forward * Rng.Float(-EndScatter, EndScatter)
            + victim.Right * Rng.Float(-EndScatter, EndScatter);
        // Five points over 20 metres give last = 4 and step = 5, so the points lie at 0, 5, 10, 15
        // and 20.
        int last = points.Length - 1;
        float step = Vector3.Distance(Node.Position, EndPoint(victim)) / last;
        var bow =
            Node.DirectionToLocal(victim.Right) * Vector3.Dot(Node.Forward, victim.Right) * step * xCurvature
            + Node.Up * yCurvature;
        // The coefficient keeps both ends unbowed: for last = 4 it runs 0, 0.75, 1, 0.75, 0.
        for (int i = 0; i <= last; i++)
            points[i] = Direction.Forward * step * i + bow * ParabolaCoeff(i, last);
        if (isTwitching)
            Jitter(points);
    }

    void Jitter(Vector3[] points)
    {
        // The jitter grows with distance, from 0.7 of radius at zero to the full radius at
        // maxHitDistance.
        float amplitude = radius * (currentDistance * 0.3f / maxHitDistance + 0.7f);
        // The first and last points are left out so that the bolt stays attached at both ends.
        for (int i = 1; i < points.Length - 1; i++)
        {
            var along = (points[i + 1] - points[i]).Unit();
            var up = Direction.Up.Across(along).Unit();
            var side = Vector3.Cross(up, along);
            points[i] += up * Rng.Float(-amplitude, amplitude) + side * Rng.Float(-amplitude, amplitude);
        }
    }

    /// <summary>Between the two cars as they are drawn, which is up to a physics step behind where they are.</summary>
    void Draw(Node victim)
    {
        var drawn = Node.DrawMatrix;
        for (int i = 0; i < currentPoints.Length - 1; i++)
            line.Points[i] = Vector3.Transform(currentPoints[i], drawn);
        // The last point comes from the target itself, not from the path, so the bolt's end
        // follows a moving car between path renewals.
        line.Points[^1] = victim.DrawPosition + Direction.Up + deviation;
    }

    bool IsBroken()
    {
        if (Vectors.Angle(Node.Forward, Node.Root.Forward) > maxAngle || currentDistance > maxHitDistance)
            return true;
        // Sight is tested in two legs through the middle point, which follows the bolt's bow more
        // closely than one straight line would.
        var middle = Node.PointToWorld(currentPoints[currentPoints.Length / 2]);
        return Hits.IsSightBlocked(Node.Position, middle)
            || Hits.IsSightBlocked(middle, Node.PointToWorld(currentPoints[^1]));
    }

    /// <summary>0 at both ends, 1 in the middle.</summary>
    static float ParabolaCoeff(int i, int count) => 4f * i * (count - i) / (count * count);
}
