/*
 * Wraps one sound source so that a pool can lend it out. Play may place it at a point or at an
 * owner, and OnFrame then follows that owner if asked. OnFrame also notices when a sound that does
 * not loop has ended and calls Stop, which frees it for reuse or, if temporary, destroys its node.
 */
namespace Darodo.Racing;

/// <summary>One race sound, as handed out by <see cref="AudioFactory"/>.</summary>
public sealed class AudioController : Component
{
    public string sourceName = "";

    SoundSource? audioSource;
    Node? soundOwner;
    bool activeTime;
    bool canFollow;
    bool isChild;
    float constVolume;

    /// <summary>A temporary sound destroys itself when it stops.</summary>
    public bool Temporary { get; set; }

    /// <summary>A share of the volume that the sound was authored with.</summary>
    public float Volume
    {
        // The share scales the authored volume: 0.5 of a sound authored at 0.8 gives 0.4.
        set => audioSource?.Volume = Maths.Saturate(value) * constVolume;
    }

    public bool IsPlaying() => audioSource is { IsPlaying: true };

    /// <summary>Whether the pool may hand it out again.</summary>
    public bool IsEnble() => !IsPlaying() && !isChild;

    public void Play(Node? owner, bool follow)
    {
        soundOwner = owner;
        // A sound with a parent already moves with it, so its pose is left alone. If the owner is
        // gone, the sound plays where it is.
        if (audioSource is not null && !isChild && owner.IsAlive())
        {
            Node.SetPose(owner.Position, owner.Rotation);
            canFollow = follow;
        }
        Play();
    }

    public void Play(Vector3 position)
    {
        if (audioSource is not null && !isChild)
            Node.Position = position;
        Play();
    }

    public void Play()
    {
        audioSource?.Play();
        // Looping sounds are not watched for their end; the caller has to stop them.
        activeTime |= audioSource is { Loops: false };
    }

    public void Stop()
    {
        audioSource?.Stop();
        activeTime = false;
        canFollow = false;
        if (Temporary)
            Node.Destroy();
    }

    public void SetParent(Node? parent)
    {
        Node.SetParent(parent);
        Node.LocalPosition = Vector3.Zero;
        // Being a child also keeps the sound from being handed out again, even when silent.
        isChild = parent is not null;
    }

    protected override void OnCreated()
    {
        audioSource = Node.Get<SoundSource>();
        constVolume = audioSource?.Volume ?? 0;
        Temporary = false;
    }

    protected override void OnFrame()
    {
        // Once the owner is gone, following ends and the sound stays at its last place.
        if (canFollow && soundOwner.IsAlive())
            Node.SetPose(soundOwner.Position, soundOwner.Rotation);
        else
            canFollow = false;

        if (activeTime && !IsPlaying())
            Stop();
    }
}
