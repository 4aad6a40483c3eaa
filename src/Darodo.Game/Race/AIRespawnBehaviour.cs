namespace Darodo.Game;

/// <summary>Puts a car that can no longer race back on the road.</summary>
public sealed class AIRespawnBehaviour : Component
{
    // TODO(carstate): everything but what the race hub needs.
    public float respawnDuration = 5;

    public void StartRespawn(bool restoreHealth, bool addForce) { }

    public void StartRespawn(Vector3 position, Quaternion rotation) { }
}
