/*
 * Add gives a car a Shield component with two templates, one for the bubble's shell and one for
 * the burst. The bubble is an ellipsoid sized from the collision bounds and cached for each
 * CarModel. The shards are a single mesh cut from the unit sphere, shared by all cars and
 * stretched to the car's radii by the burst's clip.
 */
namespace Darodo.Content;

/// <summary>A car's shield bubble, and the shards that it bursts into.</summary>
static class ShieldLook
{
    const float BurstSeconds = 0.55f;

    static readonly Shape Ball = Shapes.Sphere(1, 18);
    static readonly Dictionary<CarModel, Mesh> Bubbles = [];
    /// <summary>
    /// Must stay below Ball: static fields are initialised in the order they are written, and
    /// Shattered reads Ball.
    /// </summary>
    static readonly Mesh Shards = Shattered();

    public static Shield Add(Node car, CarModel model)
    {
        var box = model.CollisionBounds;
        // A share of the box plus a fixed margin: a half height of 0.5 gives 0.5 * 1.5 + 0.2 =
        // 0.95.
        var radii = box.HalfSize * new Vector3(1.45f, 1.5f, 1.25f) + new Vector3(0.1f, 0.2f, 0);
        if (!Bubbles.TryGetValue(model, out var bubble))
            Bubbles[model] = bubble = Ball.Scaled(radii.X, radii.Y, radii.Z).ToMesh("Shield");
        return car.AddChild("Shield", box.Centre)
            .Add(
                new Shield
                {
                    materialPrefab = CarMaterials.Shield(),
                    shieldPrefab = new(() => new Node("Shell").With(new DrawnMesh(bubble))),
                    breakExplosion = new(() => Burst(radii)),
                    layerColors =
                    [
                        Color.Hex(0x58c8ff),
                        Color.Hex(0x2c8cff),
                        Color.Hex(0x2460f0),
                        Color.Hex(0x1c48c8),
                        Color.Hex(0x2030a0),
                        Color.Hex(0x202080),
                    ],
                    enemyMultiplier = 1.6f,
                    timeRespawnCycle = 0.8f,
                    timeRespawnFade = 0.3f,
                    timeEffect = 0.35f,
                    timeFade = 0.25f,
                    rechargeTime = 0.9f,
                    shineIntensity = 1,
                    dotRadius = 0.6f,
                }
            );
    }

    static Node Burst(Vector3 radii)
    {
        // The shards reach 1.4 times the bubble's radii after 0.165 seconds, when alpha is still
        // 0.7, and then drift on to 1.7 times while they fade out.
        var motion = new MotionClip(ShieldExplosion.Motion)
            .Scale("", (0, radii), (BurstSeconds * 0.3f, radii * 1.4f), (BurstSeconds, radii * 1.7f))
            .Drive(
                "",
                Curve.Lines((0, 1), (BurstSeconds, 0)),
                static (node, alpha) =>
                {
                    var shards = node.Require<DrawnMesh>();
                    shards.Enabled = alpha > 0;
                    shards.Material.Color = Color.Hex(0x58b8ff, alpha);
                }
            );
        // Every burst needs its own material, because the clip writes the fading colour into it; a
        // shared one would fade all bursts together. The mesh stays disabled until the clip drives
        // alpha above zero.
        var burst = new Node("Shield burst").With(
            new DrawnMesh(Shards, new Material(Shader.Additive)) { Enabled = false },
            new ClipPlayer(motion)
        );
        return burst.With(new ShieldExplosion { animationPrefab = burst });
    }

    static Mesh Shattered()
    {
        var shards = new Shape();
        foreach (
            var (i, corners) in Ball.Indices.Select(index => Ball.Vertices[index].Position).Chunk(3).Index()
        )
        {
            // Corners are taken relative to the centre, so each shard shrinks about itself. A luck
            // of 0.5 leaves 0.475 of the triangle's size.
            var centre = (corners[0] + corners[1] + corners[2]) / 3;
            float luck = Noise.Hash(i);
            var shard = new Shape().AddFace([
                .. corners.Select(corner => (corner - centre) * (0.25f + 0.45f * luck)),
            ]);
            // The turn must come before the move, or the shard would swing around the car instead
            // of tilting in place.
            shards.Add(
                shard
                    .Turned(luck * 90, Noise.Hash(i, 1) * 90)
                    .Moved(centre * (0.9f + 0.25f * Noise.Hash(i, 2)))
                    .Painted(Color.White.WithAlpha(0.3f + 0.7f * Noise.Hash(i, 3)))
            );
        }
        return shards.ToMesh("Shield shards");
    }
}
