namespace Darodo.Racing;

/// <summary>The sounds of buttons and screens by name, at the player's sound volume.</summary>
public static class UiSounds
{
    public const string Folder = "UiSounds/";

    public static SoundClip? Clip(string name) => Assets.Load<SoundClip>(Folder + name);

    public static void Play(string name, float volume = 1, float pitch = 1) => Play(Clip(name), volume, pitch);

    public static void Play(SoundClip? clip, float volume = 1, float pitch = 1) =>
        FlatSound.Play(clip, volume * UserSettings.Instance.SoundVolume, pitch);
}
