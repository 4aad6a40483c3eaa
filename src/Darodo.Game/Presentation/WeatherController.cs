namespace Darodo.Game;

/// <summary>Snow, rain and the wind of speed.</summary>
public sealed class WeatherController : Component
{
    // TODO(features): everything but what the race hub needs.
    public void SetWindOrientation(bool direct) { }

    public void EnableParticles(bool on, float rate) { } // TODO(features)
}
