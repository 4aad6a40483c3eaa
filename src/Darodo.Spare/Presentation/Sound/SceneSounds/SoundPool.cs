/*
 * Plays crash sounds from a fixed set of Sound nodes made at creation. PlaySoundOnce lets the
 * first of two reports through CheckPair, takes a free slot, moves it to the contact and plays it.
 * A routine gives the slot back after the clip's length.
 */
namespace Darodo.Spare;

/// <summary>Plays one crash sound for a collision that both sides report.</summary>
public sealed class SoundPool : Component
{
    public enum SoundType
    {
        CRASH,
    }

    public const int numberOfCrashSounds = 40;

    public static SoundPool? instance { get; private set; }

    /// <summary>A node with a <see cref="Sound"/>.</summary>
    public Template sound = null!;

    /// <summary>
    /// Meetings reported once so far; the second report removes its entry.
    /// </summary>
    readonly List<Pair> pairs = [];
    readonly SoundSettings[] crashSoundPool = new SoundSettings[numberOfCrashSounds];

    /// <summary>True for the first report of two nodes meeting, false for the second, in either order.</summary>
    public bool CheckPair(Node firstObject, Node secondObject)
    {
        // Pair equality depends on order, so (A, B) and (B, A) are both tried.
        if (pairs.Remove(new(firstObject, secondObject)) || pairs.Remove(new(secondObject, firstObject)))
            return false;
        pairs.Add(new(firstObject, secondObject));
        return true;
    }

    public void PlaySoundOnce(SoundType type, Node objectTriggered, Contact collision)
    {
        // CheckPair comes first because it records the report, which has to happen even when
        // nothing will be played.
        if (
            !CheckPair(objectTriggered, collision.Other.Node)
            || type != SoundType.CRASH
            || !SoundPreference.IsOn
        )
            return;
        // Slots that started while sound was off have removed themselves.
        if (Array.Find(crashSoundPool, static slot => slot.isFree && slot.sound.IsAlive()) is not { } free)
            return;
        // With every slot busy the crash stays silent; otherwise the slot is taken before playing
        // so that the next crash picks another.
        free.isFree = false;
        free.sound.Node.SetPose(
            collision.PointCount > 0 ? collision.Point : objectTriggered.Position,
            objectTriggered.Rotation
        );
        free.sound.PlaySound(loop: false, forceToPlay: false, destroy: false);
        StartRoutine(FreeAfterClip(free));
    }

    protected override void OnCreated()
    {
        instance = this;
        for (int i = 0; i < crashSoundPool.Length; i++)
            crashSoundPool[i] = new(sound.Instantiate(Node.Position, Node.Rotation).Require<Sound>());
    }

    protected override void OnDestroyed()
    {
        if (instance == this)
            instance = null;
    }

    static IEnumerable<Wait> FreeAfterClip(SoundSettings slot)
    {
        yield return Wait.Seconds(slot.sound.ClipSeconds);
        // The sound may have been destroyed during the wait.
        slot.sound.IfAlive()?.StopSound();
        slot.isFree = true;
    }

    readonly record struct Pair(Node First, Node Second);

    sealed class SoundSettings(Sound sound)
    {
        public readonly Sound sound = sound;
        public bool isFree = true;
    }
}
