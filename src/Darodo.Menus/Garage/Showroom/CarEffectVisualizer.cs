/*
 * Plays one effect at a time, counted down in stepsLeft. StartEffect sets the count and the time
 * of the first step, and OnFrame takes a step whenever the timer has passed. Lamps and weapons do
 * their work in those steps; the shake and the sheet do theirs at once in StartEffect.
 */
namespace Darodo.Menus;

/// <summary>The showroom car's reactions, one at a time: blinking lamps or weapons, a shake, a vanishing dust sheet.</summary>
public sealed class CarEffectVisualizer : Component
{
    public enum Effects
    {
        None,
        HeadLights,
        FrontWeapon,
        BackWeapon,
        CarShake,
        FadeCloth,
    }

    /// <summary>Even, so that what blinks ends up shown.</summary>
    const int blinkCounts = 6;
    const float ClothSeconds = 2;

    public List<Flare> headLightsGlow = [];
    public List<Renderer> headLights = [];

    List<float> initBrightness = [];
    Effects effectType;
    int stepsLeft;
    float timer;

    public void StartEffect(Effects effect, float delay)
    {
        // A request during a running effect is dropped, not queued.
        if (stepsLeft > 0)
            return;
        effectType = effect;
        timer = Clock.Now + delay;
        // The single step of the shake or the sheet changes nothing; it only holds off other
        // effects until the timer has passed.
        stepsLeft = effect is Effects.HeadLights or Effects.FrontWeapon or Effects.BackWeapon ? blinkCounts : 1;
        if (effect == Effects.CarShake)
        {
            Node.Get<ClipPlayer>()?.Play();
            Node.GetAllBelow<MultiTextureProjector>(includeInactive: true).ForEach(scan => scan.ResetColors());
        }
        else if (effect == Effects.FadeCloth)
            Node.GetBelow<CarClothController>()?.FadeCloth(ClothSeconds);
    }

    /// <summary>
    /// Matched to headLightsGlow by index, so a flare added to that list later would have no
    /// brightness to return to.
    /// </summary>
    protected override void OnCreated() => initBrightness = headLightsGlow.ConvertAll(glow => glow.Brightness);

    protected override void OnFrame()
    {
        if (stepsLeft == 0 || Clock.Now <= timer)
            return;
        // Counts down first, so 6 gives 5, hidden, then 4, shown, and so on to 0, shown.
        bool shown = --stepsLeft % 2 == 0;
        timer = Clock.Now + (effectType == Effects.HeadLights ? 0.15f : 0.12f);
        if (effectType == Effects.HeadLights)
            ShowLights(shown);
        else if (effectType is Effects.FrontWeapon or Effects.BackWeapon)
            Node.GetBelow<MenuWeaponInitializer>()?.SetActive(shown, effectType == Effects.FrontWeapon);
    }

    void ShowLights(bool on)
    {
        for (int i = 0; i < headLightsGlow.Count; i++)
            headLightsGlow[i].Brightness = on ? initBrightness[i] : 0;
        foreach (var lamp in headLights)
            lamp.Enabled = on;
    }
}
