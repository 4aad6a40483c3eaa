/*
 * Fades between music sources over time. EnableCutsceneMusic and DisableCutsceneMusic choose which
 * source rises and which falls, then SetAudioScene sets the deadline and starts playback, and
 * OnFrame moves the volumes until the deadline passes. The menu's music is left to MusicPlayer,
 * which is told to drop almost to silence or to play again. EnableNoise stands apart from the
 * fade.
 */
namespace Darodo.Menus;

/// <summary>Cross-fades between the menu's music and a cut-scene's, and plays the hologram's radio noise.</summary>
public sealed class StartCutsceneMusic : Component
{
    const float AllButSilent = 0.001f;

    /// <summary>A story screen with music of its own puts its source here.</summary>
    public SoundSource? cutscAudioSource;
    public SoundSource commAudioSource = null!;

    bool isFading;
    bool fadeInOther = true;
    SoundSource? fadeInAudio;
    SoundSource? fadeOutAudio;
    float timeToStop;
    float timeToFade;

    public void EnableNoise()
    {
        commAudioSource.Volume = UserSettings.Instance.SoundVolume;
        commAudioSource.Play();
    }

    public void EnableCutsceneMusic(float timeToFadeIn)
    {
        fadeInAudio = cutscAudioSource;
        fadeOutAudio = null;
        SetAudioScene(timeToFadeIn, enableCutsMusic: true);
    }

    public void DisableCutsceneMusic(float timeToFadeIn, bool fadeInOtherIn)
    {
        fadeInAudio = null;
        fadeOutAudio = cutscAudioSource;
        fadeInOther = fadeInOtherIn;
        SetAudioScene(timeToFadeIn, enableCutsMusic: false);
    }

    public void SetAudioScene(float timeToFadeIn, bool enableCutsMusic)
    {
        isFading = true;
        // Kept above 0 because OnFrame divides by it; a time of 0 or less ends the fade on the
        // next OnFrame.
        timeToFade = timeToFadeIn > 0 ? timeToFadeIn : 0.001f;
        timeToStop = Clock.Now + timeToFadeIn;
        if (enableCutsMusic)
            MusicPlayer.instance?.ChangeVolume(timeToFade, AllButSilent);
        else
            BringBackMenuMusic();

        if (!fadeInOther)
            return;
        if (fadeInAudio.IsAlive())
            FadeInFromSilence(fadeInAudio);
        else
            BringBackMenuMusic();
    }

    protected override void OnFrame()
    {
        if (!isFading)
            return;
        // The frame that finds the deadline passed still runs to the end: progress is then 1, so
        // the rising source lands on the user's volume and the falling one is stopped.
        isFading = Clock.Now < timeToStop;
        // With 0.5 seconds left of a 2 second fade this gives 1 - 0.5 / 2 = 0.75.
        float progress = isFading ? Maths.Saturate(1 - (timeToStop - Clock.Now) / timeToFade) : 1;
        float musicVolume = UserSettings.Instance.MusicVolume;
        if (fadeInOther)
            fadeInAudio.IfAlive()?.Volume = progress * musicVolume;
        if (isFading)
            fadeOutAudio.IfAlive()?.Volume = (1 - progress) * musicVolume;
        else
            fadeOutAudio.IfAlive()?.Stop();
    }

    static void FadeInFromSilence(SoundSource music)
    {
        music.Volume = 0;
        music.Play();
    }

    static void BringBackMenuMusic() => MusicPlayer.instance?.PlayGarageMusic();
}
