/*
 * Holds a charge level that Init fills, cars draw down and time restores. A car that enters the
 * trigger is refused below half charge; otherwise it is offered a full or a half refill, and the
 * pad usually drops to Half. OnFrame then raises the level until the pad is Full again. The module
 * type must be set before Init, which takes the colour and the first picture from it.
 */
namespace Darodo.Racing;

/// <summary>A pad that refills ammunition, health or nitro: in full when it is fully charged, else by half.</summary>
public sealed class RechargeModule : Component
{
    public enum ChargeState
    {
        Full,
        Half,
        Empty,
    }

    const int BurstParticles = 100;

    /// <summary>Three for each module type, in the order of the charge states.</summary>
    public Node?[] rechargePlanes = new Node?[9];
    public ParticleEmitter? explosionParticles;
    public ModuleType moduleType;
    public float timeToRecharge = 0.9f; // seconds of the flash on the player's screen
    public Color nitroRecharge;
    public Color ammoRecharge;
    public Color healthRecharge;
    public float maxCharge = 100;
    public float chargeCoef = 10; // a second

    ModulePickUpEffect? pickUpEffect;
    Node? activePlane;
    float chargingLevel;

    /// <summary>The player took ammunition from a pad.</summary>
    public static event Action? weaponRecharged;

    public ChargeState chargeState { get; private set; } = ChargeState.Empty;

    float halfCharge => maxCharge / 2;

    Color TypeColor =>
        moduleType switch
        {
            ModuleType.Health => healthRecharge,
            ModuleType.Nitro => nitroRecharge,
            _ => ammoRecharge,
        };

    public void Init()
    {
        // Inactive nodes are searched too, since the next line switches the effect off and a
        // repeated Init must still find it.
        pickUpEffect = Node.GetBelow<ModulePickUpEffect>(includeInactive: true);
        pickUpEffect?.Node.Active = false;
        explosionParticles?.StartColor = TypeColor.WithAlpha(1);
        ChangeSateWithSprite(ChargeState.Full);
    }

    /// <summary>
    /// Sets the state and its matching level, but leaves the picture alone. Empty keeps the level
    /// as it was.
    /// </summary>
    public void ChangeSate(ChargeState state)
    {
        chargeState = state;
        if (state != ChargeState.Empty)
            chargingLevel = state == ChargeState.Full ? maxCharge : halfCharge;
    }

    public void ChangeSateWithSprite(ChargeState state)
    {
        ChangeSate(state);
        SwitchPlane((int)moduleType, (int)state);
    }

    public void SwitchPlane(int moduleType, int amount)
    {
        activePlane?.Active = false;
        // Each module type owns three neighbouring slots: type 1 at Half (1) gives 3 * 1 + 1 = 4.
        // A null slot shows nothing.
        activePlane = rechargePlanes[3 * moduleType + amount];
        activePlane?.Active = true;
    }

    protected override void OnFrame()
    {
        // The level grows only while Half, as && skips the addition otherwise. With the defaults,
        // going from 50 to 100 at 10 a second takes 5 seconds.
        if (chargeState == ChargeState.Half && (chargingLevel += Clock.Delta * chargeCoef) >= maxCharge)
            ChangeSateWithSprite(ChargeState.Full);
    }

    protected override void OnTriggerBegan(Collider other)
    {
        if (Hits.MortalCarOf(other.Node) is not { } car)
            return;
        if (chargingLevel < halfCharge)
        {
            if (car.IsPlayer)
                CombatSound.PlayAt(NotReadySound, Node.Position);
            return;
        }

        bool isFull = chargingLevel >= maxCharge;
        bool taken = car.Recharge(moduleType, isFull, true, true, WeaponType.None) > 0;
        // A full pad that gave nothing stays Full. Otherwise the level is set to half again, so a
        // pad at 80 of 100 goes back to 50, whether or not the car took anything.
        ChangeSate(isFull && !taken ? ChargeState.Full : ChargeState.Half);
        // Without an effect node the statistics and the event are skipped as well.
        if (taken && pickUpEffect is not null)
            Celebrate(car, pickUpEffect);
    }

    /// <summary>The picture changes only when the car has passed.</summary>
    protected override void OnTriggerEnded(Collider other) => SwitchPlane((int)moduleType, (int)chargeState);

    string NotReadySound =>
        moduleType switch
        {
            ModuleType.Health => "EMPT_HLTH",
            ModuleType.Nitro => "EMPT_NTR",
            _ => "EMPT_WPN",
        };

    void Celebrate(CarInfo car, ModulePickUpEffect effect)
    {
        if (car.Node.Get<CarAchievementStats>() is { } stats)
            Count(stats);
        if (car.IsPlayer && moduleType == ModuleType.Ammo)
            weaponRecharged?.Invoke();
        effect.Flash(moduleType, car.IsPlayer, TypeColor, timeToRecharge);
        explosionParticles?.Emit(BurstParticles);
    }

    void Count(CarAchievementStats stats)
    {
        if (moduleType == ModuleType.Health)
            stats.numberOfHealthPickUps++;
        else if (moduleType == ModuleType.Nitro)
            stats.numberOfNitroPickUps++;
        else
            stats.numberOfAmmoPickUps++;
    }
}
