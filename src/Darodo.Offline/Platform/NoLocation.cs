namespace Darodo.Offline;

/// <summary>Stands in for the device's location service, as one that the player has switched off.</summary>
public sealed class NoLocation : ILocationService
{
    public bool IsAllowed => false;
    public ILocationService.State Status => ILocationService.State.Stopped;
    public ILocationService.Fix LastFix => default;

    public void Start() { }

    public void Stop() { }
}
