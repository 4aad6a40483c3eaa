namespace Darodo.Career;

/// <summary>The device's knowledge of where it is.</summary>
public interface ILocationService
{
    public enum State
    {
        Stopped,
        Initializing,
        Running,
        Failed,
    }

    bool IsAllowed { get; }
    State Status { get; }
    Fix LastFix { get; }

    void Start();

    void Stop();

    /// <summary>Degrees, metres and seconds.</summary>
    public readonly record struct Fix(
        float Latitude,
        float Longitude,
        float Altitude,
        float Accuracy,
        double Timestamp
    );
}
