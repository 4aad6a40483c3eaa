namespace Darodo.Racing;

/// <summary>A rolling bomb that goes off on any car, its owner's too, or harmlessly when its time is up.</summary>
public sealed class FunnyBombScript : Component
{
    const float RollingMass = 100;

    public Template? myExplosion;
    public float activationTime = 0.5f;

    AudioController? actSound;
    float armedAfter = float.PositiveInfinity;
    float timeTillDie = float.PositiveInfinity;

    public GunInfo OwnerGunInfo { get; set; } = null!;
    public int OwnerCar { get; set; }

    bool mineActive => Clock.Now > armedAfter;

    /// <summary>The throw acts on the template's mass; only then does the bomb get heavy.</summary>
    public void Init(float initialImpulse, float timeToLive)
    {
        timeTillDie = Clock.Now + timeToLive;
        armedAfter = Clock.Now + activationTime;
        var body = Node.Require<RigidBody>();
        body.Push(Node.Forward * initialImpulse, PushKind.Impulse);
        body.Mass = RollingMass;
        actSound = CombatSound.Follow("FB_ACT", Node);
    }

    public void Explode()
    {
        if (!mineActive)
            return;
        armedAfter = float.PositiveInfinity;
        actSound?.Stop();
        CombatSound.PlayAt("FB_DMG", Node.Position);
        CameraSight.Show(myExplosion, Node.Position);
        Node.Destroy();
    }

    protected override void OnFrame()
    {
        if (Clock.Now >= timeTillDie)
            Explode();
    }

    protected override void OnContactBegan(Contact contact)
    {
        if (!mineActive || Hits.MortalCarOf(contact.OtherNode) is not { } car)
            return;
        Hits.Strike(car, OwnerGunInfo, OwnerCar, Node.Position, WeaponType.Funnybombs);
        Explode();
    }
}
