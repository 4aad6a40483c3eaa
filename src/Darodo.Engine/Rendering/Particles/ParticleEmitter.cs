using System.Buffers;

namespace Darodo.Engine;

/// <summary>Makes, moves and draws particles, in game time. They move whether or not anything is drawn.</summary>
public sealed partial class ParticleEmitter : Renderer
{
    const float LongestStride = 20; // metres a frame; any farther is a jump, and leaves no particles on its way
    const float WarmingStep = 0.1f;
    const float GroundReach = 10; // metres, from one above the particle

    Particle[] particles = [];
    int count;
    float time; // since the delay ended
    float owed; // the fraction of a particle that the rates have earned
    bool hasPlayed;
    Vector3? lastPosition;
    Vector3 ownVelocity;

    public ParticleEmitter() => SharedMaterial = EffectMaterials.Glow;

    public bool PlaysWhenEnabled { get; set; } = true;
    public bool Loops { get; set; } = true;

    /// <summary>Seconds of emitting, or of one round of a loop.</summary>
    public float Duration { get; set; } = 1;
    public float Delay { get; set; }

    /// <summary>Starts as if it had long been playing: for weather and chimneys.</summary>
    public bool StartsWarm { get; set; }

    /// <summary>Destroys the node once this emitter and all below it have played out.</summary>
    public bool DestroysNodeWhenDone { get; set; }

    /// <summary>Particles a second.</summary>
    public float Rate { get; set; }
    public float RatePerMetre { get; set; }

    /// <summary>Particles let out at once, at times within the duration.</summary>
    public (float Time, int Count)[] Bursts { get; set; } = [];
    public int MaxParticles { get; set; } = 1000;

    /// <summary>Whether particles stay behind when the node moves, rather than move with it.</summary>
    public bool InWorldSpace { get; set; } = true;
    public EmitterShape Shape { get; set; } = EmitterShape.Sphere();

    public Spread Lifetime { get; set; } = 1;
    public Spread Speed { get; set; } = 1;

    /// <summary>The side of a particle's square, in metres. The node's scale multiplies it, and the speed.</summary>
    public Spread Size { get; set; } = 0.5f;
    public Spread Angle { get; set; }
    public Spread Spin { get; set; }
    public Color StartColor { get; set; } = Color.White;

    /// <summary>When set, each particle gets a colour between this and <see cref="StartColor"/>.</summary>
    public Color? OtherStartColor { get; set; }

    /// <summary>The share of the node's own velocity that a particle in world space starts with.</summary>
    public float InheritedVelocity { get; set; }

    /// <summary>In world space: gravity, lift or wind.</summary>
    public Vector3 Acceleration { get; set; }

    /// <summary>How fast speed is lost: the share per second, for small values.</summary>
    public float Drag { get; set; }

    /// <summary>The speed at which each particle swings about its path, in metres a second.</summary>
    public float Turbulence { get; set; }

    /// <summary>
    /// The layers of the ground that particles melt into, where they would else meet it in a hard line.
    /// The material has to fade them by the second texture coordinate, their height in metres.
    /// </summary>
    public int GroundLayers { get; set; }

    public bool IsEmitting { get; private set; }

    /// <summary>Emitting, or with particles still alive.</summary>
    public bool IsPlaying => IsEmitting || count > 0;

    /// <summary>The live particles, oldest first. They may be edited.</summary>
    public Span<Particle> Particles => particles.AsSpan(0, count);

    /// <summary>Starts emitting, here and below. An emitter that is looping already goes on undisturbed.</summary>
    public void Play() => ForAll(Node, static emitter => emitter.Begin());

    /// <summary>Stops emitting, here and below; the particles live out their time.</summary>
    public void Stop() => ForAll(Node, static emitter => emitter.IsEmitting = false);

    /// <summary>Lets out particles now, emitting or not.</summary>
    public void Emit(int amount)
    {
        var matrix = Node.DrawMatrix;
        for (int i = 0; i < amount && count < MaxParticles; i++)
            Emit(Born(matrix));
    }

    /// <summary>Lets out one particle at a place and velocity of the simulation space; the rest is drawn as usual.</summary>
    public void Emit(Vector3 position, Vector3 velocity) =>
        Emit(Born(Node.DrawMatrix) with { Position = position, Velocity = velocity });

    public void Emit(in Particle particle)
    {
        if (count >= MaxParticles)
            return;
        if (count == particles.Length)
            MakeRoom(Math.Max(16, count * 2));
        particles[count] = particle;
        if (GroundLayers != 0)
            particles[count].Ground = GroundUnder(particle.Position);
        count++;
        hasPlayed = true;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (PlaysWhenEnabled)
            Begin();
    }

    protected override void OnDisabled()
    {
        count = 0;
        IsEmitting = false;
        hasPlayed = false;
        MakeRoom(0);
        base.OnDisabled();
    }

    protected override void OnLateFrame()
    {
        if (IsPlaying && Clock.Delta > 0)
        {
            // Not in Begin: whoever enables an emitter often places it afterwards.
            if (StartsWarm && IsEmitting && lastPosition == null)
                for (float left = Lifetime.Max; left > 0; left -= WarmingStep)
                    Advance(WarmingStep);
            Advance(Clock.Delta);
        }
        else if (DestroysNodeWhenDone && hasPlayed && !AnyPlaying(Node))
            Node.Destroy();
    }

    static void ForAll(Node node, Action<ParticleEmitter> action)
    {
        for (int i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is ParticleEmitter emitter)
                action(emitter);
        for (int i = 0; i < node.Children.Count; i++)
            ForAll(node.Children[i], action);
    }

    static bool AnyPlaying(Node node)
    {
        for (int i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is ParticleEmitter { IsRunning: true, IsPlaying: true })
                return true;
        for (int i = 0; i < node.Children.Count; i++)
            if (AnyPlaying(node.Children[i]))
                return true;
        return false;
    }

    // Most emitters live for a moment, so they hand their arrays on to the next.
    void MakeRoom(int capacity)
    {
        var room = ArrayPool<Particle>.Shared.Rent(capacity);
        Particles.CopyTo(room);
        ArrayPool<Particle>.Shared.Return(particles);
        particles = room;
    }

    void Begin()
    {
        if (!(IsEmitting && Loops))
        {
            IsEmitting = true;
            hasPlayed = true;
            time = -Delay;
            owed = 0;
            lastPosition = null;
        }
    }

    void Advance(float delta)
    {
        MoveParticles(delta);
        if (!IsEmitting)
            return;

        var matrix = Node.DrawMatrix;
        var stride = matrix.Translation - (lastPosition ?? matrix.Translation);
        stride = stride.Length() > LongestStride ? default : stride;
        lastPosition = matrix.Translation;
        ownVelocity = stride / delta;

        float from = time,
            to = time += delta;
        float seconds = MathF.Min(to, Loops ? to : Duration) - MathF.Max(from, 0);
        if (seconds > 0)
            EmitAlong(matrix, stride, seconds);
        foreach (var burst in Bursts)
            if (Passes(burst.Time, from, to))
                Emit(burst.Count);
        IsEmitting = Loops || to < Duration;
    }

    bool Passes(float moment, float from, float to)
    {
        if (Loops && Duration > 0 && from > moment)
            moment += MathF.Ceiling((from - moment) / Duration) * Duration;
        return from <= moment && moment < to;
    }

    // Births are spread over the frame's time and way, or a fast emitter would leave clumps.
    void EmitAlong(in Matrix4x4 matrix, Vector3 stride, float seconds)
    {
        owed += Rate * seconds + RatePerMetre * stride.Length();
        int births = (int)owed;
        owed -= births;
        for (int i = 0; i < births && count < MaxParticles; i++)
        {
            float ago = 1 - (i + 1f) / births;
            var particle = Born(matrix);
            particle.Age = ago * seconds;
            particle.Position += particle.Velocity * particle.Age - (InWorldSpace ? stride * ago : default);
            Emit(particle);
        }
    }

    Particle Born(in Matrix4x4 matrix)
    {
        var (position, direction) = Shape.Draw();
        var particle = new Particle
        {
            Position = position,
            Velocity = direction * Speed.Draw(),
            Size = Size.Draw(),
            Color = OtherStartColor is { } other ? Color.Lerp(StartColor, other, Rng.Fraction()) : StartColor,
            Angle = Angle.Draw(),
            Spin = Spin.Draw(),
            Lifetime = Lifetime.Draw(),
            Variety = Rng.Fraction(),
        };
        if (!InWorldSpace)
            return particle;
        particle.Position = Vector3.Transform(position, matrix);
        particle.Velocity =
            Vector3.TransformNormal(particle.Velocity, matrix) + ownVelocity * InheritedVelocity;
        particle.Size *= ScaleOf(matrix);
        return particle;
    }

    void MoveParticles(float delta)
    {
        DropExpired(delta);
        var gain = (InWorldSpace ? Acceleration : Node.DirectionToLocal(Acceleration)) * delta;
        float kept = MathF.Exp(-Drag * delta);
        foreach (ref var particle in Particles)
        {
            particle.Age += delta;
            particle.Velocity = (particle.Velocity + gain) * kept;
            particle.Position += particle.Velocity * delta;
            particle.Angle += particle.Spin * delta;
        }
    }

    // Apart from the moving: a processor is slow to copy what it has only just written piece by piece.
    void DropExpired(float delta)
    {
        int alive = 0;
        for (int index = 0; index < count; index++)
        {
            if (particles[index].Age + delta >= particles[index].Lifetime)
                continue;
            if (alive < index)
                particles[alive] = particles[index];
            alive++;
        }
        count = alive;
    }

    Plane? GroundUnder(Vector3 point)
    {
        var toWorld = InWorldSpace ? Matrix4x4.Identity : Node.DrawMatrix;
        return Physics.CastRay(
            Vector3.Transform(point, toWorld) + Direction.Up,
            Direction.Down,
            out var hit,
            GroundReach,
            GroundLayers
        )
            ? new(hit.Normal, Vector3.Dot(hit.Normal, toWorld.Translation - hit.Point))
            : null;
    }

    static float ScaleOf(in Matrix4x4 matrix) => matrix.X.Length();
}
