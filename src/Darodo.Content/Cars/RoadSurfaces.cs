using static Darodo.Racing.KCCarDynamics;

namespace Darodo.Content;

/// <summary>The kinds of ground that tyres know. Give one to every collider that can be driven on.</summary>
public static class RoadSurfaces
{
    /// <summary>Low, and made up for by high grip factors in the physics table, so that oil has something to take.</summary>
    public const float TrackGrip = 0.2f;

    public static readonly SurfaceMaterial Track = new("Track");
    public static readonly SurfaceMaterial Grass = new("Grass");
    public static readonly SurfaceMaterial Sand = new("Sand");
    public static readonly SurfaceMaterial Snow = new("Snow");
    public static readonly SurfaceMaterial Dirt = new("Dirt");
    public static readonly SurfaceMaterial Oil = new("Oil", friction: 0.1f);

    /// <summary>A new list each time: the tuning tools edit a car's own.</summary>
    public static MyPhysicMaterial[] ForTyres() =>
        [
            new() { physicMaterial = Track, grip = TrackGrip },
            new()
            {
                physicMaterial = Grass,
                surfaceType = SurfaceType.grass,
                grip = 0.8f * TrackGrip,
                rollingFriction = 0.1f,
                isSkidSmoke = false,
                dust = Color.Hex(0x8a8250, 0.5f),
            },
            new()
            {
                physicMaterial = Sand,
                surfaceType = SurfaceType.sand,
                grip = 0.85f * TrackGrip,
                rollingFriction = 0.12f,
                dust = Color.Hex(0xe0b070),
            },
            new()
            {
                physicMaterial = Snow,
                surfaceType = SurfaceType.sand, // it sounds the same
                grip = 0.75f * TrackGrip,
                rollingFriction = 0.12f,
                dust = Color.White,
            },
            new()
            {
                physicMaterial = Dirt,
                surfaceType = SurfaceType.offroad,
                grip = 0.92f * TrackGrip,
                rollingFriction = 0.07f,
                dust = Color.Hex(0xa88868, 0.8f),
            },
            new()
            {
                physicMaterial = Oil,
                surfaceType = SurfaceType.oil,
                grip = 0.3f * TrackGrip,
                staticFriction = 0.3f,
                isSkidSmoke = false,
            },
        ];
}
