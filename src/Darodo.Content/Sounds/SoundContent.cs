using static Darodo.Content.Waves;

namespace Darodo.Content;

/// <summary>Registers every sound and piece of music, and builds the nodes that scenes need to play them.</summary>
public static class SoundContent
{
    /// <summary>A template; the menu and each race scene hold one instance.</summary>
    public const string MusicPlayerPath = "MusicPlayer";

    const string WeatherFolder = "Weather/";

    public static SoundClip Rain => Load(WeatherFolder + "rain");
    public static SoundClip Snow => Load(WeatherFolder + "snow");

    public static void Register()
    {
        RaceSounds.Register();
        WeaponSounds.Register();
        SignatureSounds.Register();
        CarSounds.Register();
        InterfaceSounds.Register();
        RegisterWeather();
        foreach (
            var song in Songbook.Races.Concat([
                Songbook.Garage,
                Songbook.Cutscene,
                Songbook.ChapterIntro,
                Songbook.ChapterOutro,
                Songbook.Results,
            ])
        )
            Assets.Register(MusicPlayer.MusicFolder + song.Name, song.ToClip);
        foreach (var song in Songbook.TrackIntros)
            Assets.Register(MusicPlayer.IntroFolder + song.Name, song.ToClip);
        Assets.RegisterTemplate(MusicPlayerPath, MusicPlayerNode);
        Button.SoundVolume = () => UserSettings.Instance.SoundVolume;
    }

    public static Node MusicPlayerNode() =>
        new Node("MusicPlayer").With(
            new SoundSource { Volume = 0 },
            new MusicPlayer
            {
                garageMusic = Songbook.Garage.Name,
                musicSources = [.. Songbook.Races.Select(song => song.Name)],
                trackIntroMusic = [.. Songbook.TrackIntros.Select(song => song.Name)],
            }
        );

    /// <summary>A loop such as <see cref="Rain"/>, heard while its node is active.</summary>
    public static SoundSource Ambience(SoundClip clip) =>
        new()
        {
            Clip = clip,
            Loops = true,
            PlaysWhenEnabled = true,
            Volume = UserSettings.Instance.SoundVolume,
        };

    /// <summary>Adds the menu's cut-scene music and radio noise under <paramref name="parent"/>.</summary>
    public static StartCutsceneMusic AddCutsceneMusic(Node parent)
    {
        var node = parent.AddChild("CutsceneMusic");
        return node.Add(
            new StartCutsceneMusic
            {
                cutscAudioSource = node.Add(StoryMusic(Songbook.Cutscene)),
                commAudioSource = node.Add(new SoundSource { Clip = UiSounds.Clip("radio_noise") }),
            }
        );
    }

    /// <summary>For the chapter intro screen's root. <see cref="StartCutsceneMusic"/> starts it.</summary>
    public static SoundSource ChapterIntroMusic() => StoryMusic(Songbook.ChapterIntro);

    /// <summary>For the chapter outro screen's root.</summary>
    public static SoundSource ChapterOutroMusic() => StoryMusic(Songbook.ChapterOutro);

    /// <summary>For the root of the screens after a race, which starts it.</summary>
    public static SoundSource ResultsMusic() => StoryMusic(Songbook.Results);

    static SoundSource StoryMusic(Song song) =>
        new()
        {
            Clip = Load(MusicPlayer.MusicFolder + song.Name),
            Loops = true,
            Volume = 0,
        };

    static void RegisterWeather()
    {
        Weather(
            "rain",
            () =>
                Noise().BandPass(3600, 0.4f) * Wander(0.5f, 0.15f, 2)
                + Ticks(240).BandPass(Wander(2800, 0.5f, 200), 4) * 0.9f
                + Rumble(200) * 0.1f
        );
        Weather(
            "snow",
            () =>
                Noise().BandPass(Wander(480, 0.5f, 0.7f), 5) * Wander(3, 0.6f, 0.6f)
                + Noise().BandPass(Wander(1150, 0.3f, 0.5f), 12)
                + Rumble(120) * 0.2f
        );

        static void Weather(string name, Func<Signal> design) =>
            Assets.Register(WeatherFolder + name, () => Mastering.Loop(name, 6, design, level: 0.3f));
    }

    static SoundClip Load(string path) => Assets.Load<SoundClip>(path)!;
}
