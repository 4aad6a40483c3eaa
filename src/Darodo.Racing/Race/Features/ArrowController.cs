/*
 * Moves an arrow around its parent, the player's car, and lights one of several renderers by the
 * enemy's distance. OnFrame moves it in each frame while the enemy is in the zone, but picks the
 * renderer only once per checkFrequence. The two static fields are shared by all arrows and reset
 * whenever one starts.
 */
namespace Darodo.Racing;

/// <summary>Floats over the player's car and points at one opponent behind it, the brighter the nearer.</summary>
public sealed partial class ArrowController : Component
{
    const int NoStage = -1;
    const float CloserAtStandstill = 0.4f; // metres

    /// <summary>False while the view looks back or the player's car is a wreck.</summary>
    public static bool IsCamLooking = true;

    /// <summary>The player's share of top speed.</summary>
    public static float SpeedMultiplier;

    /// <summary>
    /// Entry i shows the stage of radiusAlpha[i], so this needs at least as many entries.
    /// </summary>
    public Renderer[] arrowRenders = [];
    public float radius;

    /// <summary>For each stage, the distance beyond which it shows; farthest first.</summary>
    public float[] radiusAlpha = [];
    public float arrowBackDistance;
    public float arrowUpDistance;
    public CarInfo? enemy;
    public float minCosAngle = 0.7f;
    public float checkFrequence = 0.5f; // seconds
    public float angSpeed = 5;

    Node parentTransform = null!;
    int currentIndex;
    float timer;
    float backDistance;

    public void SetBrightness(int i)
    {
        // Only the stage last set is switched off, so renderers should be changed through this
        // method alone.
        if (currentIndex != NoStage)
            arrowRenders[currentIndex].Enabled = false;
        currentIndex = i;
        if (i != NoStage)
            arrowRenders[i].Enabled = true;
    }

    /// <summary>
    /// The default cosine of 0.7 admits about 45 degrees to either side of straight back.
    /// </summary>
    public bool IsEnemyInZone(Node? target) =>
        target.IsAlive()
        && GetDistance(target) < MathF.Abs(radius)
        && Vector3.Dot(GetDirectionToEnemy(target), -parentTransform.Forward) > minCosAngle;

    public void ChangeLocation(Node target)
    {
        float ease = Clock.Delta * angSpeed;
        // At standstill the arrow settles 0.4 m closer than arrowBackDistance, at top speed at the
        // full distance.
        backDistance = Maths.Lerp(
            backDistance,
            arrowBackDistance - CloserAtStandstill * (1 - SpeedMultiplier),
            ease
        );
        Node.Position =
            parentTransform.Position
            + parentTransform.Up * arrowUpDistance
            + GetDirectionToEnemy(target).Flat() * backDistance;
        Node.Face(Maths.Lerp(Node.Position, target.Position, ease));
    }

    public float GetDistance(Node target) => Vector3.Distance(parentTransform.Position, target.Position);

    public Vector3 GetDirectionToEnemy(Node target) => (target.Position - parentTransform.Position).Unit();

    protected override void OnStart()
    {
        parentTransform = Node.Parent!;
        backDistance = arrowBackDistance;
        IsCamLooking = true;
        SpeedMultiplier = 0;
    }

    protected override void OnFrame()
    {
        if (!enemy.IsAlive() || enemy.ImmortalFilter)
        {
            // This skips the timer, so the arrow vanishes at once when its enemy is gone.
            SetBrightness(NoStage);
            return;
        }
        bool isShown = IsCamLooking && IsEnemyInZone(enemy.Node);
        if (isShown)
            ChangeLocation(enemy.Node);
        if (Clock.Now <= timer + checkFrequence)
            return;
        timer = Clock.Now;
        SetBrightness(isShown ? StageAt(GetDistance(enemy.Node)) : NoStage);
    }

    int StageAt(float distance)
    {
        // With thresholds 30, 20 and 10, a distance of 25 gives stage 1; at 10 or less nothing
        // matches and the current stage stays.
        for (int i = 0; i < radiusAlpha.Length; i++)
            if (distance > radiusAlpha[i])
                return i;
        return currentIndex;
    }
}
