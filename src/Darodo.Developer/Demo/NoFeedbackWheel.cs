namespace Darodo.Developer;

/// <summary>Stands in where there is no driver for a feedback wheel.</summary>
public sealed class NoFeedbackWheel : IFeedbackWheel
{
    public void Open() { }

    public void StartEffect() { }

    public void SetForce(int x, int y) { }

    public void SetSelfCentring(bool on) { }

    public void StopEffect() { }

    public void Close() { }
}
