/*
 * Breaks in two ways: by a car's fast contact, or by the DamageTaken event, which calls
 * ApplyForce. Both lead to Break, which gives pieces a rigid body and blasts them away. OnFrame
 * hides the loose pieces after partsActivityDelay, and a routine deactivates the whole node after
 * mainActivityDelay. OnDisabled then puts the pieces back, so the next enabling starts with a
 * whole prop.
 */
namespace Darodo.Racing;

/// <summary>A prop that is knocked away by hits, and breaks into pieces. Hiding it makes it whole again.</summary>
public sealed class HitDetector : Component
{
    const int BusiestSounds = 7;
    const float PieceMass = 5;
    const float BreakRadius = 10;

    public float force = 1000; // on each piece
    public float relativeSpeed = 7; // a faster car breaks it
    public float minHitSpeed = 5; // a faster contact is heard
    public float partsActivityDelay = 3;
    public float mainActivityDelay = 7;
    public Node[] destructables = [];

    /// <summary>All pieces break off, and the prop itself stops being solid. Otherwise some do, at random.</summary>
    public bool destroyWhole;

    (Vector3 Position, Quaternion Rotation)[] restPoses = [];
    BaseInfo? baseInfo;
    bool strongHit;
    float piecesVanishAt;
    int hitSoundID = -1;

    public void ApplyForce(WeaponType weaponType, Vector3 hitPosition, float dmg)
    {
        if (WeaponRoster.Find(weaponType)?.PropPush is > 0 and var speed && Node.Get<RigidBody>() is { } body)
        {
            // Y is fixed at 0.7 before scaling to length 1, so the throw always points upwards: a
            // hit 0.7 away on the level gives 45 degrees, a farther one a flatter path.
            var away = ((Node.Position - hitPosition) with { Y = 0.7f }).Unit();
            body.AngularVelocity = 5 * Vector3.Cross(Direction.Up, away);
            body.Push(away * speed, PushKind.VelocityChange);
        }
        if (!strongHit)
            Break(hitPosition);
    }

    protected override void OnCreated()
    {
        baseInfo = Node.Get<BaseInfo>();
        // OnDisabled reads these back by the same index as destructables, so the two must stay in
        // step.
        restPoses = Array.ConvertAll(destructables, piece => (piece.LocalPosition, piece.LocalRotation));
    }

    protected override void OnStart()
    {
        string name = Node.Name.ToLowerInvariant();
        bool isLight = name.Contains("cone") || name.Contains("bar");
        hitSoundID = AudioFactory.Instance.GetSoundID(isLight ? "CONE_DRP" : $"TR_CRASH_{Rng.Int(1, 6)}");
        AudioFactory.Instance.SetHeapSize(hitSoundID, BusiestSounds);
        // OnContactBegan returns at or below minHitSpeed before it tests for a break. With 9
        // against a relativeSpeed of 7, a car at 8 would not break the prop, so the lower value is
        // used.
        minHitSpeed = MathF.Min(minHitSpeed, relativeSpeed);
    }

    protected override void OnEnabled()
    {
        baseInfo?.DamageTakingRestricted = true;
        baseInfo?.DamageTaken += ApplyForce;
        strongHit = false;
    }

    protected override void OnDisabled()
    {
        baseInfo?.DamageTaken -= ApplyForce;
        SetSolid(true);
        for (int i = 0; i < destructables.Length; i++)
        {
            if (destructables[i].IfAlive() is not { } piece || piece.Get<Collider>() is not { } collider)
                continue;
            piece.Get<RigidBody>()?.Destroy();
            collider.Enabled = false;
            (piece.LocalPosition, piece.LocalRotation) = restPoses[i];
            piece.Active = true;
        }
    }

    protected override void OnFrame()
    {
        if (!strongHit || Clock.Now <= piecesVanishAt)
            return;
        strongHit = false;
        // A rigid body marks a piece as broken off; pieces without one stay as they are.
        foreach (var piece in destructables)
            piece.Active &= piece.Get<RigidBody>() is null;
    }

    protected override void OnContactBegan(Contact contact)
    {
        float speed = contact.RelativeVelocity.Length();
        if (speed <= minHitSpeed)
            return;
        AudioFactory.Instance.GetDataFromHeap(hitSoundID)?.Play(Node.Position);
        if (!strongHit && speed > relativeSpeed && contact.OtherNode.Layer is Layers.Opponents or Layers.Player)
            Break(contact.Point);
    }

    void Break(Vector3 hitPosition)
    {
        // Bars another break until OnFrame clears it when the pieces vanish.
        strongHit = true;
        piecesVanishAt = Clock.Now + partsActivityDelay;
        StartRoutine(DeactivateAfter(mainActivityDelay));
        // A prop without pieces makes no breaking sound, but still disappears after the delay.
        if (destructables.Length == 0)
            return;

        CombatSound.PlayAt("WB_CRASH", Node.Position);
        if (destroyWhole)
            SetSolid(false);
        // Pick may draw the same piece twice: four draws from four pieces can give 2, 2, 0, 3,
        // which leaves piece 1 in place.
        for (int i = 0; i < destructables.Length; i++)
            BreakOff(destroyWhole ? destructables[i] : Rng.Pick(destructables), hitPosition);
    }

    void BreakOff(Node piece, Vector3 hitPosition)
    {
        if (!piece.Active || piece.Get<Collider>() is not { } collider)
            return;
        var body = piece.GetOrAdd<RigidBody>();
        body.Mass = PieceMass;
        collider.Enabled = true;
        body.Blast(force, hitPosition, BreakRadius);
    }

    void SetSolid(bool solid)
    {
        // Both change together: without its collider the prop would fall through the road if its
        // body were not kinematic.
        Node.Get<Collider>()?.Enabled = solid;
        Node.Get<RigidBody>()?.IsKinematic = !solid;
    }

    IEnumerable<Wait> DeactivateAfter(float waitTime)
    {
        yield return Wait.Seconds(waitTime);
        Node.Active = false;
    }
}
