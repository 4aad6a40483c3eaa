using static Darodo.Game.KCCarDynamics;

namespace Darodo.Content;

/// <summary>The kinds of ground that tyres know. Give one to every collider that can be driven on.</summary>
public static class RoadSurfaces
{
    public static readonly SurfaceMaterial Track = new("Track");
    public static readonly SurfaceMaterial Grass = new("Grass");
    public static readonly SurfaceMaterial Sand = new("Sand");
    public static readonly SurfaceMaterial Dirt = new("Dirt");
    public static readonly SurfaceMaterial Oil = new("Oil", friction: 0.1f);

    /// <summary>A new list each time: the tuning tools edit a car's own.</summary>
    public static MyPhysicMaterial[] ForTyres() =>
        [
            new() { physicMaterial = Track },
            new()
            {
                physicMaterial = Grass,
                surfaceType = SurfaceType.grass,
                grip = 0.75f,
                rollingFriction = 0.05f,
                isSkidSmoke = false,
            },
            new()
            {
                physicMaterial = Sand,
                surfaceType = SurfaceType.sand,
                grip = 0.8f,
                rollingFriction = 0.07f,
            },
            new()
            {
                physicMaterial = Dirt,
                surfaceType = SurfaceType.offroad,
                grip = 0.9f,
                rollingFriction = 0.025f,
            },
            new()
            {
                physicMaterial = Oil,
                surfaceType = SurfaceType.oil,
                grip = 0.3f,
                staticFriction = 0.3f,
                isSkidSmoke = false,
            },
        ];
}
