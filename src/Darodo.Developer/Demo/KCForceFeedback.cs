/*
 * Passes the steering force that KCCarDynamics on the same node works out to a feedback wheel.
 * Starting finds the dynamics, opens the device and starts its effect. Each frame then limits,
 * scales and sends the newest force, and quitting stops the effect before closing the device.
 */
namespace Darodo.Developer;

/// <summary>Turns the steered tyres' aligning moment into a force on the driver's wheel.</summary>
public sealed class KCForceFeedback : Component
{
    public IFeedbackWheel device = new NoFeedbackWheel();
    public int factor = 1000;
    public float multiplier = 0.5f;
    public int clampValue = 20;
    public bool invertForceFeedback;
    public float smoothingFactor = 0.5f; // only stored
    public float forceFeedback;
    public int force;
    public bool forceFeedbackEnabled;

    KCCarDynamics cardynamics = null!;

    public void InitialiseForceFeedback()
    {
        // The flag keeps a second call from opening the device and starting the effect again.
        if (forceFeedbackEnabled)
        {
            TqDebug.LogWarning("KestleCar: Force feedback attempted to initialise but was aleady running!");
            return;
        }
        device.Open();
        device.StartEffect();
        forceFeedbackEnabled = true;
    }

    public void ShutDownForceFeedback()
    {
        device.StopEffect();
        if (forceFeedbackEnabled)
            device.Close();
        else
            TqDebug.LogWarning("KestleCar:  Force feedback attempted to shutdown but wasn't running!");
    }

    protected override void OnStart()
    {
        cardynamics = Node.Require<KCCarDynamics>();
        InitialiseForceFeedback();
        device.SetSelfCentring(false);
    }

    protected override void OnFrame()
    {
        forceFeedback = Maths.Clamp(cardynamics.forceFeedback, -clampValue, clampValue);
        // The cast drops the fraction before factor is applied, so the force moves in steps of
        // factor: with the defaults, 7.9 * 0.5 = 3.95 becomes 3 and sends 3000.
        force = (invertForceFeedback ? -1 : 1) * factor * (int)(forceFeedback * multiplier);
        device.SetForce(force, 0);
    }

    protected override void OnAppQuit() => ShutDownForceFeedback();
}
