/*
 * Answers a garage event in up to three ways: a burst of sparks, a reaction of the car and a
 * sound. ApplyEffect picks them by type; StartSparks only sets the template and the times, and
 * OnFrame then spawns the sparks one by one until the burst ends. Car reactions go to the
 * CarEffectVisualizer, which drops them while it is busy.
 */
namespace Darodo.Menus;

/// <summary>Celebrates what happens in the garage with sparks, a sound and a reaction of the car.</summary>
public sealed class GarageEffectsHandler : Component
{
    public enum EffectType
    {
        CarPurchase,
        WeaponPurchase,
        WeaponCollectionCompleted,
        CarCollectionCompleted,
        CarSelection,
        FWeaponSelection,
        BWeaponSelection,
        UpgradeInstall,
        UpgradeWeaponInstall,
        GarageDust,
        Rebuild,
        CustomizationPaint,
        CustomizationRimsChange,
    }

    const float SparkSeconds = 1.2f;
    const float BlinkDelay = 0.5f;

    public Template purchaseEffect = null!;
    public Template upgradeEffect = null!;
    public Template? musicPref;
    public SoundClip? weaponPurchClip;
    public SoundClip? upgradeClip;
    public SoundClip? upgradeWeaponClip;
    public SoundClip? rebuildClip;

    /// <summary>
    /// The template that OnFrame copies for the current burst, not a spark already in the scene.
    /// </summary>
    Template? effectInstance;
    /// <summary>
    /// The end of the burst, while actTimer is the earliest time for the next spark. At 0 no burst
    /// runs.
    /// </summary>
    float timer;
    float actTimer;
    float frequency;

    public static GarageEffectsHandler? Instance { get; private set; }

    /// <summary>
    /// A type without a case, such as GarageDust, still reaches PlayAudio, which then clears the
    /// clip.
    /// </summary>
    public void ApplyEffect(EffectType type)
    {
        switch (type)
        {
            case EffectType.CarPurchase or EffectType.WeaponPurchase or EffectType.WeaponCollectionCompleted:
                StartSparks(purchaseEffect, 10);
                break;
            case EffectType.CarCollectionCompleted:
                StartSparks(purchaseEffect, 10);
                // Zero delay, as the fade starts at once anyway; the lamps and weapons wait
                // BlinkDelay before their first blink.
                StartOnCar(CarEffectVisualizer.Effects.FadeCloth, 0);
                break;
            case EffectType.CarSelection:
                StartOnCar(CarEffectVisualizer.Effects.HeadLights, BlinkDelay);
                break;
            case EffectType.FWeaponSelection:
                StartOnCar(CarEffectVisualizer.Effects.FrontWeapon, BlinkDelay);
                break;
            case EffectType.BWeaponSelection:
                StartOnCar(CarEffectVisualizer.Effects.BackWeapon, BlinkDelay);
                break;
            case EffectType.UpgradeInstall
            or EffectType.UpgradeWeaponInstall
            or EffectType.CustomizationPaint
            or EffectType.CustomizationRimsChange:
                StartSparks(upgradeEffect, 15);
                StartOnCar(CarEffectVisualizer.Effects.CarShake, 0);
                break;
            case EffectType.Rebuild:
                ProjectorHandler.Instance?.StartMotion();
                break;
        }
        PlayAudio(type);
    }

    protected override void OnCreated()
    {
        Instance = this;
        musicPref?.Instantiate(Node.Position, Quaternion.Identity);
    }

    protected override void OnFrame()
    {
        if (Clock.Now >= timer || Clock.Now <= actTimer)
            return;
        // The ranges are fixed coordinates, not offsets from this node's position.
        effectInstance?.Instantiate(
            new(Rng.Float(-2, 2), Rng.Float(1, 1.8f), Rng.Float(-1.7f, 1.7f)),
            Quaternion.Identity
        );
        // At most one spark a frame: at 10 per second they come 0.1 s apart, so 1.2 s with its 0.1
        // s lead holds no more than 11, and fewer at a low frame rate.
        actTimer = Clock.Now + 1 / frequency;
    }

    protected override void OnDestroyed() => Instance = null;

    /// <summary>
    /// Searches anew on each call, so no reference to a replaced car is kept; without a visualizer
    /// nothing happens.
    /// </summary>
    static void StartOnCar(CarEffectVisualizer.Effects effect, float delay) =>
        Find.First<CarEffectVisualizer>()?.StartEffect(effect, delay);

    /// <summary>
    /// A burst started during another takes over its template and restarts the time, so the two
    /// never overlap.
    /// </summary>
    void StartSparks(Template spark, float perSecond)
    {
        effectInstance = spark;
        InitTime(SparkSeconds, perSecond);
    }

    void InitTime(float seconds, float perSecond)
    {
        // The clamp keeps 1 / frequency between 0.05 and 1 second, and so rules out a division by
        // zero.
        frequency = Maths.Clamp(perSecond, 1, 20);
        timer = Clock.Now + seconds;
        actTimer = Clock.Now + 0.1f;
    }

    void PlayAudio(EffectType type)
    {
        var source = Node.Require<SoundSource>();
        // Types not listed, such as CarPurchase and the selections, get null, so the clip of an
        // earlier event isn't played again for them.
        source.Clip = type switch
        {
            EffectType.WeaponPurchase
            or EffectType.WeaponCollectionCompleted
            or EffectType.CarCollectionCompleted => weaponPurchClip,
            EffectType.UpgradeInstall => upgradeClip,
            EffectType.UpgradeWeaponInstall => upgradeWeaponClip,
            EffectType.Rebuild => rebuildClip,
            _ => null,
        };
        // Read at each event, so a changed sound setting counts from the next one.
        source.Volume = UserSettings.Instance.SoundVolume;
        source.Play();
    }
}
