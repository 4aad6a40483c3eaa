namespace Darodo.Engine;

/// <summary>The ears, usually on a camera. The one enabled last hears; with none, every source is flat.</summary>
public sealed class SoundListener : Component
{
    /// <summary>Holds every source where it is, until cleared or the scene changes.</summary>
    public static bool Paused
    {
        get => World.Current.Get<SoundSystem>().IsPaused;
        set => World.Current.Get<SoundSystem>().IsPaused = value;
    }

    protected override void OnEnabled() => World.Current.Get<SoundSystem>().Listeners.Add(this);

    protected override void OnDisabled() => World.Current.Get<SoundSystem>().Listeners.Remove(this);
}
