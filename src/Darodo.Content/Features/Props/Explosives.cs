/*
 * Finishes a barrel that PropModel.Build has already given a body and a box. Arm hangs the effects
 * and a charred double on it as children and hands them to an ObstacleBehavior.
 */
namespace Darodo.Content;

/// <summary>Makes a barrel one that explodes.</summary>
static class Explosives
{
    const float BlastRadius = 7;

    static readonly ColorRamp Venom = new(
        (0, Color.Hex(0xf4ffc8)),
        (0.25f, Color.Hex(0x9bf02c)),
        (0.6f, Color.Hex(0x3f7a1c, 0.8f)),
        (1, Color.Hex(0x1c2a14, 0))
    );

    static readonly Material Charred = new(Shader.Lit, "Charred")
    {
        Texture = PropLooks.Rust.Texture,
        Color = Color.Hex(0x383430),
    };

    public static Node Arm(Node barrel, Mesh mesh, Material paint, ObstacleBehavior.ObstacleType type)
    {
        // Fuel passes no ramp for its blast and gets a steady fire; any other type explodes in
        // Venom and leaves fire null.
        bool isFuel = type == ObstacleBehavior.ObstacleType.FuelBarrel;
        var explosion = Pyro.Explosion("Explosion", radius: 2.4f, isFuel ? null : Venom);
        explosion.SetParent(barrel, keepWorldPose: false);
        explosion.LocalPosition = mesh.Bounds.Centre;
        // The charred double shares the barrel's mesh and starts disabled, so that at first only
        // the painted one is drawn.
        return barrel.With(
            new DrawnMesh(mesh, paint),
            new BaseInfo { maxHealth = 1, health = 1 },
            new ObstacleBehavior
            {
                type = type,
                damageRadius = BlastRadius,
                explosion = explosion.Require<ParticleEmitter>(),
                fire = isFuel
                    ? barrel.AddChild("Fire", mesh.Bounds.Centre).Add(Pyro.Flames(0.8f).Steadily(30))
                    : null,
                burnedBarel = barrel.AddChild("Burned").Add(new DrawnMesh(mesh, Charred) { Enabled = false }),
            }
        );
    }
}
