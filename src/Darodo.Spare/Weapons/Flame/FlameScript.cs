/*
 * Steers an emitter's particles by hand. OnFrame starts and stops the emitter and destroys the
 * node when a finished flame has no particles left. OnLateFrame then carries the particles along
 * with the nozzle, shapes them by age and writes the volume's size to colliderFlame. The isActive
 * flag links the two: once it falls, the remaining particles only drift and disperse.
 */
namespace Darodo.Spare;

/// <summary>Shapes a flame's particles into a tongue, and tells the burning volume how wide it is.</summary>
public sealed class FlameScript : Component
{
    const float Length = 7;
    const float WidestVolume = 1.5f;
    const float YoungRemaining = 1.4f; // seconds
    const float JetSeconds = 0.4f;
    const float HighestJet = 10000; // metres

    public float sizeGrowAtFirst = 3.5f;
    public float scatterVelocity = 50;
    public float flyUpVelocity = 1;
    public bool gunIsFiring;

    /// <summary>Until a weapon clears it, the flame neither lights nor removes itself.</summary>
    public bool isPrefab = true;
    public ColliderFlame? colliderFlame;

    ParticleEmitter ps = null!;
    Vector3 lastPos;
    bool isActive = true; // it is still being fed

    public void setIsPrefab(bool b) => isPrefab = b;

    protected override void OnStart()
    {
        ps = Node.Require<ParticleEmitter>();
        lastPos = Node.Position;
    }

    protected override void OnFrame()
    {
        // This latches: one frame without gunIsFiring ends the flame for good, so the flag has to
        // be set before the first frame.
        isActive &= gunIsFiring;
        if (isActive && !isPrefab && !ps.IsEmitting)
            ps.Play();
        if (isActive)
            return;
        ps.Stop();
        if (!isPrefab && ps.Particles.IsEmpty)
            Node.Destroy();
    }

    protected override void OnLateFrame()
    {
        // Only the distance moved counts, not its direction: a move of 3 m sideways still pushes
        // the particles 3 m forward.
        var carried = Node.Forward * Vector3.Distance(Node.Position, lastPos);
        // Stored before the early return, so that movement without particles does not add up to
        // one big jump later.
        lastPos = Node.Position;
        if (ps.Particles.IsEmpty)
            return;
        if (isActive)
            SizeVolume();
        foreach (ref var particle in ps.Particles)
        {
            Disperse(ref particle);
            particle.Position += carried;
            if (isActive && ps.IsEmitting && particle.Age <= JetSeconds)
                Jet(ref particle);
        }
        if (isActive && ps.IsEmitting)
            GrowSome(ps.Particles);
    }

    void SizeVolume()
    {
        var spread = new Bounds(default, default);
        // Only particles with more than 1.4 seconds left are measured, in the node's own space,
        // and the box always includes the nozzle.
        foreach (var particle in ps.Particles)
            if (particle.Remaining > YoungRemaining)
                spread = spread.Including(Node.PointToLocal(particle.Position));
        // A spread of 1.2 becomes the new width, while 1.8 is over the limit and keeps the
        // previous one. Height has no such limit.
        colliderFlame?.cldrBodySize = new(
            spread.Size.X < WidestVolume ? spread.Size.X : colliderFlame.cldrBodySize.X,
            spread.Size.Y,
            Length
        );
    }

    void Disperse(ref Particle particle)
    {
        float remaining = particle.Remaining;
        // The rise starts at zero and gets faster towards the end: with 0.375 seconds left the
        // root is 0.5, half of flyUpVelocity.
        if (remaining <= 0.5f)
            particle.Position.Y += Clock.Delta * flyUpVelocity * MathF.Sqrt((0.5f - remaining) * 2);
        if (remaining <= 0.1f && particle.Velocity.Length() <= 10)
            particle.Velocity += Scatter() * scatterVelocity * (0.1f - remaining) * Clock.Delta;
    }

    /// <summary>Holds a young particle near the nozzle's axis, less and less as it ages.</summary>
    void Jet(ref Particle particle)
    {
        float progress = particle.Age / JetSeconds;
        var onAxis =
            Node.Position + Node.Forward * 2.5f * progress * (1 + Rng.Float(-0.25f, 0.25f) * particle.Age);
        if (particle.Size >= 0.2f)
            onAxis.Y -= 0.25f * particle.Size;
        particle.Velocity = Node.Forward * 6 + Scatter() * progress;
        // The pull towards the axis fades with the square of progress. At 0.2 seconds progress is
        // 0.5, so the particle keeps a quarter of its own position; at 0.4 seconds it keeps all of
        // it.
        particle.Position = Maths.Lerp(onAxis, particle.Position, progress * progress);
        particle.Position.Y = Maths.Clamp(particle.Position.Y, 0, HighestJet);
    }

    /// <summary>Half as many draws as there are particles, so that the young ones swell unevenly.</summary>
    void GrowSome(Span<Particle> particles)
    {
        // The caller returns early when there are no particles, so last is at least 0.
        int last = particles.Length - 1;
        for (int draw = 0; draw <= last / 2; draw++)
        {
            // Ten particles get five draws, and one drawn twice grows twice. With one or two
            // particles the last is taken without a draw.
            ref var particle = ref particles[last > 1 ? Rng.Int(1, last) : last];
            if (particle.Age is < 0.04f or > 0.25f)
                continue;
            particle.Size += sizeGrowAtFirst * Clock.Delta;
            particle.Position.Y -= Clock.Delta;
        }
    }

    static Vector3 Scatter() => new(Rng.Float(-1, 1), Rng.Float(-1, 1), Rng.Float(-1, 1));
}
