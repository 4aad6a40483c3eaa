/*
 * Moves the material's _Intensity in physics steps, up while brakeKey is held and back down to its
 * starting value after release.
 */
namespace Darodo.Developer;

/// <summary>Brightens a material while the driver brakes.</summary>
public sealed class KCBrakeLights : Component, IFollowsController
{
    const string Intensity = "_Intensity";
    const float FadeRate = 10; // per second

    public KCCarController? carController { get; set; }
    public Material? brakeLights;

    float startValue;
    float intensityValue;

    protected override void OnCreated() => startValue = brakeLights?.GetFloat(Intensity) ?? 0;

    protected override void OnPhysicsStep()
    {
        bool isBraking = carController?.brakeKey == true;
        // The limit is tested before the step is added, so the value can pass it by up to one
        // step. A rise of 1 takes about 0.1 s.
        if (
            brakeLights == null
            || (isBraking ? intensityValue >= startValue + 1 : intensityValue <= startValue)
        )
            return;
        intensityValue += (isBraking ? FadeRate : -FadeRate) * Clock.Delta;
        brakeLights.Set(Intensity, intensityValue);
    }
}
