/*
 * Sets the slider from the profile once at the start, then polls it each frame and writes a large
 * enough move back as the music or sound volume.
 */
namespace Darodo.Menus;

/// <summary>Ties the slider beside it to the music or sound volume, and plays a sample as it moves.</summary>
public sealed class SliderSound : Component
{
    public enum SoundType
    {
        music,
        sfx,
    }

    const float SmallestStep = 0.01f;

    public SoundClip? audioClip;
    public float pitch = 1;
    public SoundType soundType;

    float previousValue;

    Slider slider => field ??= Node.Require<Slider>();

    static UserSettings Profile => UserSettings.Instance;

    /// <summary>
    /// Both values start equal, so the first frame does not take the loaded volume for a move.
    /// </summary>
    protected override void OnStart() =>
        previousValue = slider.Value = soundType == SoundType.sfx ? Profile.SoundVolume : Profile.MusicVolume;

    protected override void OnFrame()
    {
        float volume = slider.Value;
        // Measured from the last applied value, not the last frame, so a slow drag adds up: from
        // 0.50, a move to 0.505 waits and 0.511 is applied.
        if (MathF.Abs(volume - previousValue) <= SmallestStep)
            return;
        previousValue = volume;
        FlatSound.Play(audioClip, volume, pitch);
        if (soundType == SoundType.sfx)
        {
            Profile.SoundVolume = volume;
            return;
        }
        Profile.MusicVolume = volume;
        MusicPlayer.instance?.ChangeVolume(1);
    }
}
