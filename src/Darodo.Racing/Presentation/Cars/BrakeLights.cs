/*
 * Drives a car's lamps from the physics step while Activate has them switched on. Switching off
 * also ends the per-step work, so the glow of the headlights is not turned on again behind the
 * caller's back.
 */
namespace Darodo.Racing;

/// <summary>Brightens the tail lights under braking, and shows the headlights' glow only from the front.</summary>
public sealed class BrakeLights : Component
{
    const float ShortestGlow = 0.5f; // seconds

    /// <summary>Its up axis points along the beam.</summary>
    public Node? headLightsModel;
    public Node tailLightsModel = null!;

    Renderer? brakeLights;
    CarHandler? carHandler;
    Camera? camMain;
    bool isActive;
    float timer;

    public void Activate(bool on)
    {
        isActive = on;
        brakeLights?.Enabled = on;
        headLightsModel?.Active = on;
    }

    protected override void OnCreated()
    {
        timer = Clock.Now;
        carHandler = Node.Get<CarHandler>();
        brakeLights = tailLightsModel?.GetBelow<Renderer>();
        camMain = Camera.Main;
    }

    protected override void OnPhysicsStep()
    {
        if (!isActive)
            return;
        // While the timer runs, the input is not read, so a short tap still shows: braking at 10.0
        // s keeps intensity 2 until after 10.5 s.
        if (brakeLights != null && Clock.Now > timer)
        {
            bool braking = carHandler is { BrakeInput: > 0 } or { HandBrakeInput: > 0 };
            brakeLights.Material.Set("_Intensity", braking ? 2 : 1);
            if (braking)
                timer = Clock.Now + ShortestGlow;
        }
        if (headLightsModel != null && camMain.IsAlive())
            headLightsModel.Active = Vector3.Dot(camMain.Node.Forward, headLightsModel.Up) <= 0;
    }
}
