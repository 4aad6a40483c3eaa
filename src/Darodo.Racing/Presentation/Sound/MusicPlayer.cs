/*
 * Plays music through one sound source in two modes. Garage and intro music go through FadeInLoop,
 * which loops a single clip; PlayMusic turns on the playlist, whose clips OnStart drew at random
 * and OnFrame starts one after another by a timer. Volume fades are shared by both modes:
 * ChangeVolume sets a target and a signed rate, and OnFrame moves the volume until the target is
 * met.
 */
namespace Darodo.Racing;

/// <summary>Plays a scene's music: the garage loop, a track's intro loop, or the race's playlist.</summary>
public sealed class MusicPlayer : Component
{
    public const string MusicFolder = "Music/";
    public const string IntroFolder = "Track Intro/";

    public static MusicPlayer? instance { get; private set; }

    public string[] musicSources = [];
    public string[] trackIntroMusic = [];
    public string garageMusic = "";
    public int clipsPerTrack = 3;
    public float delayBetweenTracks = 1;

    readonly List<SoundClip> allClips = [];
    int currentClip;
    bool isPaused;
    bool isPlaying; // the playlist, as opposed to a loop
    /// <summary>
    /// The clock time after which the next playlist clip starts.
    /// </summary>
    float timer;
    bool isChanging;
    float changeSpeed;
    float finalVolume;

    public float CurrentVolume => Source.Volume;

    SoundSource Source => field ??= Node.Require<SoundSource>();

    public void PlayGarageMusic() => FadeInLoop(GetGarageClip(), 0.1f);

    public void PlayIntroMusic(int trackId)
    {
        // Track ids not listed share the first intro. An index past the end of the array yields no
        // clip.
        int index = trackId switch
        {
            2 => 3,
            3 => 5,
            4 => 1,
            7 => 4,
            8 => 2,
            _ => 0,
        };
        FadeInLoop(GetTrackIntroClip(index), 0.5f);
        // Readies the first playlist clip while the intro plays. Before OnStart has filled the
        // list this does nothing.
        allClips.FirstOrDefault()?.Prepare();
    }

    /// <summary>Starts the playlist on the next frame.</summary>
    public void PlayMusic()
    {
        // A request made while paused is dropped, but Pause(false) turns the playlist on itself.
        if (isPaused)
            return;
        // Zero lies in the past, so the test in OnFrame passes at once.
        timer = 0;
        Source.Loops = false;
        isPlaying = true;
        ChangeVolume(0.5f, 1);
    }

    public void Pause(bool pause)
    {
        isPaused = pause;
        isPlaying = !pause;
        if (pause)
            Source.Pause();
        else
            Source.Play();
    }

    /// <summary>Fades, at <paramref name="speed"/> a second, to a share of the player's music volume.</summary>
    public void ChangeVolume(float speed, float finalShare)
    {
        finalVolume = ShareOfMusicVolume(finalShare);
        // The lower bound keeps a fade from standing still, and the sign gives its direction. At
        // speed 0.5, going from 0 to 0.8 takes 1.6 seconds.
        changeSpeed = Maths.Clamp(speed, 0.01f, 10) * (finalVolume < CurrentVolume ? -1 : 1);
        isChanging = true;
    }

    /// <summary>Jumps to a share of the player's music volume.</summary>
    public void ChangeVolume(float finalShare) => Source.Volume = finalVolume = ShareOfMusicVolume(finalShare);

    protected override void OnCreated() => instance = this;

    protected override void OnStart()
    {
        // With no sources the count becomes 0, so nothing is picked from an empty array.
        clipsPerTrack = Maths.Clamp(clipsPerTrack, 0, musicSources.Length);
        // Each pick is independent, so a clip may appear twice in the playlist.
        for (int i = 0; i < clipsPerTrack; i++)
            if (Assets.Load<SoundClip>(MusicFolder + Rng.Pick(musicSources)) is { } clip)
                allClips.Add(clip);
        Source.Volume = 0;
    }

    protected override void OnFrame()
    {
        if (isPlaying && Clock.Now > timer)
            StartMusicTrackWithDelay();
        if (isChanging)
            isChanging = ChangeVolumeBy(changeSpeed * Clock.Delta);
    }

    protected override void OnDestroyed()
    {
        // A newer player may have taken the place already, and must keep it.
        if (instance == this)
            instance = null;
    }

    static float ShareOfMusicVolume(float share) => Maths.Saturate(share) * UserSettings.Instance.MusicVolume;

    SoundClip? GetGarageClip() => Assets.Load<SoundClip>(MusicFolder + garageMusic);

    SoundClip? GetTrackIntroClip(int index) =>
        index < trackIntroMusic.Length ? Assets.Load<SoundClip>(IntroFolder + trackIntroMusic[index]) : null;

    void FadeInLoop(SoundClip? clip, float speed)
    {
        Source.Clip = clip;
        Source.Loops = true;
        Source.Volume = 0;
        Source.Play();
        ChangeVolume(speed, 1);
    }

    bool ChangeVolumeBy(float delta)
    {
        float next = CurrentVolume + delta;
        bool goesOn = delta > 0 ? next < finalVolume : next > finalVolume;
        // The last step lands exactly on the target instead of overshooting it.
        Source.Volume = goesOn ? next : finalVolume;
        return goesOn;
    }

    void StartMusicTrackWithDelay()
    {
        if (allClips.Count == 0)
            return;
        var clip = allClips[currentClip];
        Source.Stop();
        Source.Clip = clip;
        Source.Play();
        currentClip = (currentClip + 1) % allClips.Count;
        // The pause between clips counts from the clip's end: 180 seconds with a delay of 1 starts
        // the next after 181.
        timer = Clock.Now + clip.Seconds + delayBetweenTracks;
    }
}
