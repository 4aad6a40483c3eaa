namespace Darodo.Racing;

/// <summary>Binds the slider on its node to one of the profile's volumes.</summary>
public sealed class GUISoundLevel : Component
{
    public enum SoundType
    {
        music,
        sfx,
    }

    public SoundType soundType;

    protected override void OnStart()
    {
        var slider = Node.Require<Slider>();
        slider.Value =
            soundType == SoundType.music
                ? UserSettings.Instance.MusicVolume
                : UserSettings.Instance.SoundVolume;
        slider.Changed.Add(() => Store(slider.Value));
    }

    void Store(float volume)
    {
        if (soundType == SoundType.sfx)
        {
            UserSettings.Instance.SoundVolume = volume; // it reaches the race on resuming
            return;
        }
        UserSettings.Instance.MusicVolume = volume;
        MusicPlayer.instance?.ChangeVolume(1);
    }
}
