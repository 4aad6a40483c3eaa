namespace Darodo.Developer;

/// <summary>A steering wheel that can push back.</summary>
public interface IFeedbackWheel
{
    void Open();
    void StartEffect();
    void SetForce(int x, int y);
    void SetSelfCentring(bool on);
    void StopEffect();
    void Close();
}
