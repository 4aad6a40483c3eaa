namespace Darodo.Racing;

/// <summary>Flies a hover bike: past the player to a place ahead, where it attacks for a while, and then away.</summary>
public sealed class MarauderBehavior : Component
{
    const float ClosingStep = 0.1f; // metres a frame
    const float LeavingStep = 0.4f;
    const float EntryDistance = -20;
    const float GoneDistance = 300;
    const float LaneOffset = 3;
    const float FollowRate = 3;
    const float WreckSeconds = 2;
    const float GentleTurn = 0.16f; // degrees a frame
    const float Bank = 30;

    /// <summary>It follows the player's lane instead of its own.</summary>
    public bool isFlexible;
    public int LaneIndex; // 1 left, 2 right
    public float releaseTime = 15;
    public float nearHeight = 4;
    public float farHeight = 2;
    public Renderer bikeRenderer = null!;
    public Material burnMaterial = null!;
    public ParticleEmitter explosion = null!;
    public ParticleEmitter fire = null!;

    BaseInfo baseInfo = null!;
    MarauderWeaponController weaponController = null!;
    DroneLevitation drLevitation = null!;
    CarHandler player = null!;
    Material? bikeMaterial;
    AudioController? explSound;
    AudioController? appearSound;
    AudioController? engineSound;
    Vector3 deviation;
    float height;
    float distance = 50; // ahead of the player
    float initDistance;
    bool released;
    bool start;
    bool isActive;

    AIDriverController playerAI => player.aiDriverController;

    RigidBody Body => field ??= Node.Require<RigidBody>();

    public static Vector3 ClampVector(Vector3 vector, float magnitude) =>
        vector * MathF.Min(magnitude / (vector.Length() + 0.001f), 1);

    public void Init()
    {
        distance = 0;
        height = nearHeight;
        playerAI.Get_WP_FromNearestCentralByDistance(EntryDistance, out var position, out var rotation);
        Node.Rotation = rotation;
        if (isFlexible)
            LaneIndex = 0;
        CalculateDeviation(LaneIndex, 1);
        Node.Position = position + deviation + Node.Up * height;
        baseInfo.RestoreHealthShield();
        SetActive(true);
        weaponController.SetActiveState(false);
        start = true;
        appearSound?.Play();
    }

    public void SetDistance(float dist)
    {
        initDistance = dist;
        if (!start)
            distance = dist;
    }

    public void Release()
    {
        released = true;
        start = false;
        weaponController.SetActiveState(false);
    }

    public bool IsActive() => Node.Active;

    public void SetActive(bool active)
    {
        // A sound cannot start on an inactive node.
        Node.Active |= active;
        SetActiveSoft(active);
        Node.Active = active;
    }

    public void SetActiveSoft(bool active)
    {
        weaponController.SetActiveState(active);
        baseInfo.IsImmortal = !active;
        drLevitation.IsActive = active;
        released = false;
        isActive = active;
        if (active)
            engineSound?.Play();
        else
            engineSound?.Stop();
    }

    public void CalculateDeviation(int lnIndx, float dump) =>
        deviation = Maths.Lerp(
            deviation,
            Node.Right
                * lnIndx switch
                {
                    1 => -LaneOffset,
                    2 => LaneOffset,
                    _ => 0,
                },
            dump
        );

    public bool IsBackDriving(Vector3 displ) => Vector3.Dot(displ.Flat(), Node.Forward) < 0;

    public void UpdatePosition()
    {
        var (goal, rotation) = PoseOnTrack();
        CalculateDeviation(isFlexible ? playerAI.LaneIndx : LaneIndex, FollowRate * Clock.Delta);
        var wanted = (goal + deviation - Node.Position) * Maths.Saturate(FollowRate * Clock.Delta);
        var displacement = ClampVector(
            wanted,
            released ? 100 : Clock.Delta * Maths.Clamp((playerAI.CarSpeed + 50) / Maths.KmhPerMps, 30, 150)
        );
        if (released || !IsBackDriving(displacement))
        {
            Steer(rotation, wanted);
            Node.Position += displacement;
        }
        else
            drLevitation.WingAndCorpusRotation(Vector3.Zero, 0);
        CorrectHeight();
    }

    public void CorrectHeight()
    {
        if (Hits.FindRoad(Node.Position + Direction.Up, height + 1, out var road))
            Node.Position = Node.Position with { Y = road.Point.Y + height };
        float gap = Vector3.Distance(Node.Position, player.Node.Position);
        height = Maths.Lerp(height, gap < 15 ? nearHeight : farHeight, Clock.Delta);
        if (gap < 1.5f)
            Node.Position += Node.Up * (nearHeight - gap);
    }

    public void Explode()
    {
        SetActiveSoft(false);
        ShowWrecked(true);
        explSound?.Play();
        explosion.Play();
        fire.Play();
        Body.Blast(250_000, Node.Position - Node.Forward * 2 + Node.Up, 10);
        Body.AngularVelocity = new(Rng.Float(-7, 7), Rng.Float(-7, 7), Rng.Float(-7, 7));
        StartRoutine(DeactivateAfter(WreckSeconds));
    }

    protected override void OnCreated()
    {
        baseInfo = Node.Require<BaseInfo>();
        weaponController = Node.Require<MarauderWeaponController>();
        drLevitation = Node.GetBelow<DroneLevitation>()!;
        player = SceneManager.Instance!.playerCarHandler;
        bikeMaterial = bikeRenderer.SharedMaterial;
        baseInfo.ExplosionOccured += Explode;
        // Every pick-up gives the player new aim lists, which hold only cars.
        player.carWeapon.weaponsInitialized += JoinAimLists;
        JoinAimLists();
        explSound = AudioFactory.Attach("DRN_EXPL", Node);
        appearSound = AudioFactory.Attach("DRN_APPEAR", Node);
        engineSound = AudioFactory.Attach("DRN_ENGINE", Node);
    }

    protected override void OnFrame()
    {
        // It gains ground by the frame, and so would go on through a pause.
        if (!isActive || Clock.Delta == 0)
            return;
        if (start && (distance += ClosingStep) > initDistance)
            Attack();
        if (released && (distance += LeavingStep) > GoneDistance)
            SetActive(false);
        else
            UpdatePosition();
    }

    protected override void OnDestroyed()
    {
        baseInfo.ExplosionOccured -= Explode;
        player.carWeapon.weaponsInitialized -= JoinAimLists;
    }

    void JoinAimLists()
    {
        player.carWeapon.FrontWeapon.AddCarToAimList(baseInfo);
        player.carWeapon.BackWeapon.AddCarToAimList(baseInfo);
    }

    void Attack()
    {
        start = false;
        distance = initDistance;
        weaponController.SetActiveState(true);
        StartRoutine(ReleaseAfter(releaseTime));
    }

    (Vector3, Quaternion) PoseOnTrack()
    {
        (Vector3 Position, Quaternion Rotation) pose;
        if (released || playerAI.IsShortCut())
            playerAI.Get_WP_FromNearestCentralByDistance(distance, out pose.Position, out pose.Rotation);
        else
            playerAI.Get_WP_FromNearestByDistance(distance, out pose.Position, out pose.Rotation);
        return pose;
    }

    void Steer(Quaternion rotation, Vector3 move)
    {
        var prevRotation = Node.Rotation;
        var prevDirection = Node.Forward;
        Node.Rotation = Rotations.Lerp(prevRotation, rotation, 2 * Clock.Delta);
        float bank =
            Rotations.Angle(prevRotation, Node.Rotation) < GentleTurn
                ? 0
                : Bank * Maths.Sign(Vector3.Cross(Node.Forward, prevDirection).Y);
        drLevitation.WingAndCorpusRotation(ClampVector(Vector3.Cross(Node.Up, move) * 10, 3), bank);
    }

    IEnumerable<Wait> ReleaseAfter(float waitTime)
    {
        yield return Wait.Seconds(waitTime);
        if (isActive)
            Release();
    }

    IEnumerable<Wait> DeactivateAfter(float waitTime)
    {
        yield return Wait.Seconds(waitTime);
        explosion.Stop();
        fire.Stop();
        ShowWrecked(false);
        Body.Velocity = Body.AngularVelocity = Vector3.Zero;
        Node.Active = false;
    }

    void ShowWrecked(bool wrecked)
    {
        Node.Require<Collider>().IsTrigger = !wrecked;
        Body.UsesGravity = wrecked;
        bikeRenderer.SharedMaterial = wrecked ? burnMaterial : bikeMaterial;
    }
}
