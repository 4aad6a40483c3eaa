/*
 * Turns the live particles into a bounding box and into quads for the draw list. Submit makes a
 * world-space copy of each particle, and AddQuad fades, orients and adds it to a borrowed mesh, so
 * drawing leaves the simulation untouched. Swing, size and colour over life are worked out here
 * from age and never stored. BoundsAt has to allow for whatever Submit adds to the bare positions.
 */
namespace Darodo.Engine;

public sealed partial class ParticleEmitter
{
    /// <summary>Multiplies a particle's size, over 0..1 of its life.</summary>
    public Curve? SizeOverLife { get; set; }

    /// <summary>Multiplies a particle's colour, over 0..1 of its life.</summary>
    public ColorRamp? ColorOverLife { get; set; }
    public ParticleFacing Facing { get; set; }

    /// <summary>A stretched particle is longer by the way it flies in this many seconds.</summary>
    public float StretchSeconds { get; set; } = 0.03f;

    /// <summary>The texture as a sheet of pictures, of which each particle gets one at random.</summary>
    public (int Columns, int Rows) Sheet { get; set; } = (1, 1);

    /// <summary>Particles nearer to the camera than this many metres fade, so that smoke does not blot out the view.</summary>
    public float NearFade { get; set; } = 1;

    internal override Bounds BoundsAt(in Matrix4x4 localToWorld)
    {
        if (count == 0)
            return Bounds.Empty;
        var box = Bounds.Empty;
        float size = 0,
            speedSquared = 0;
        foreach (ref var particle in Particles)
        {
            box = box.Including(particle.Position);
            size = MathF.Max(size, SizeOf(particle));
            speedSquared = MathF.Max(speedSquared, particle.Velocity.LengthSquared());
        }
        // A turned square's corner lies about 0.71 of its size from the centre, and the swing
        // stays under 0.81 of Turbulence, so both whole values are enough. The greatest of each
        // serves for the whole box.
        box = box.Grown(
            size
                + Turbulence
                + (Facing == ParticleFacing.Stretched ? MathF.Sqrt(speedSquared) * StretchSeconds : 0)
        );
        return InWorldSpace ? box : box.Transformed(localToWorld);
    }

    internal override void Submit(DrawList list, in Matrix4x4 localToWorld, float distance)
    {
        var toWorld = InWorldSpace ? Matrix4x4.Identity : localToWorld;
        // Born has already scaled particles in world space, and the identity gives 1 here; the
        // others get the node's scale now, taken from its X axis.
        float scale = ScaleOf(toWorld);
        var mesh = list.LendMesh(count);
        foreach (var particle in Particles)
            AddQuad(
                mesh,
                list.View,
                particle with
                {
                    Position = Vector3.Transform(particle.Position + SwingOf(particle), toWorld),
                    Velocity = Vector3.TransformNormal(particle.Velocity, toWorld),
                    Ground = particle.Ground is { } ground
                        ? ground with
                        {
                            D = ground.D - Vector3.Dot(ground.Normal, toWorld.Translation),
                        }
                        : null,
                },
                SizeOf(particle) * scale / 2
            );
        mesh.Submit(list, SharedMaterial!, distance);
    }

    void AddQuad(ScratchMesh mesh, in CameraView view, in Particle particle, float radius)
    {
        var sight = particle.Position - view.Position;
        var color = particle.Color * (ColorOverLife?.At(LifeOf(particle)) ?? Color.White);
        // Clear up to half of NearFade and full from NearFade on: with 1 metre, alpha is
        // multiplied by 0 at 0.5 m, 0.5 at 0.75 m and 1 at 1 m.
        if (NearFade > 0)
            color.A *= Maths.Saturate(2 * sight.Length() / NearFade - 1);
        if (color.A < 1f / 255)
            return;

        // Left at default, this leads to the plain square below, also for a stretched particle
        // with no direction across the view.
        var along =
            Facing == ParticleFacing.Stretched ? particle.Velocity.Across(sight.Unit()).Unit() : default;
        if (along != default)
        {
            // Moving the centre back by half the tail and lengthening the half-axis by as much
            // keeps the front edge in place. At 10 m/s and 0.03 s the back edge trails 0.3 m
            // farther behind.
            var halfTail = particle.Velocity * (StretchSeconds / 2);
            var side = Vector3.Cross(sight, along).Unit();
            mesh.Quad(
                particle.Position - halfTail,
                along * radius + halfTail,
                side * radius,
                color,
                PictureOf(particle),
                particle.Ground
            );
            return;
        }
        // Level quads lie in the horizontal plane whatever the camera does; the others take the
        // camera's axes. A positive angle turns right towards minus up.
        var (right, up) =
            Facing == ParticleFacing.Level ? (Direction.Right, Direction.Forward) : (view.Right, view.Up);
        var (sin, cos) = MathF.SinCos(particle.Angle * Maths.DegreesToRadians);
        mesh.Quad(
            particle.Position,
            (right * cos - up * sin) * radius,
            (right * sin + up * cos) * radius,
            color,
            PictureOf(particle),
            particle.Ground
        );
    }

    Rect PictureOf(in Particle particle)
    {
        var (columns, rows) = Sheet;
        int pictures = columns * rows;
        // The remainder brings a Variety of exactly 1 back to the first picture. Pictures count
        // from the top left, while the rectangle starts at the bottom: on a 4 by 2 sheet, 0.7
        // gives picture 5, at (0.25, 0). Columns and rows must be at least 1.
        int index = (int)(particle.Variety * pictures) % pictures;
        return new Rect(
            (float)(index % columns) / columns,
            1 - (index / columns + 1f) / rows,
            1f / columns,
            1f / rows
        );
    }

    // Three sines of unrelated pitch, each particle at phases of its own. Worked out only for those that are drawn.
    Vector3 SwingOf(in Particle particle)
    {
        if (Turbulence <= 0)
            return default;
        var pitch = new Vector3(2.3f, 1.7f, 2.9f);
        var phase = new Vector3(61, 137, 223) * particle.Variety;
        // Dividing by pitch makes Turbulence the peak speed along each axis, not the width of the
        // swing: at 1 m/s, x swings by 0.43 m.
        return Vector3.Sin(pitch * particle.Age + phase) * Turbulence / pitch;
    }

    float SizeOf(in Particle particle) => particle.Size * (SizeOverLife?.At(LifeOf(particle)) ?? 1);

    /// <summary>
    /// A particle without a lifetime counts as at its end, which avoids dividing by zero.
    /// </summary>
    static float LifeOf(in Particle particle) => particle.Lifetime > 0 ? particle.Age / particle.Lifetime : 1;
}
