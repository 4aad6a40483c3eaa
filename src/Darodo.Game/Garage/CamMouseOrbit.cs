namespace Darodo.Game;

/// <summary>Orbits the camera round the car in the garage.</summary>
public sealed class CamMouseOrbit : Component
{
    // TODO(garage): everything but what the race hub needs.
}
