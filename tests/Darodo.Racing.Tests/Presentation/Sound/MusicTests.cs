/*
 * Follows MusicPlayer through intros, the playlist, pauses and the hand-over to a cut scene. Every
 * test starts with a fresh player from its asset, and volumes and play heads are compared with the
 * simulated time that has passed.
 */
namespace Darodo.Racing.Tests.Presentation.Sound;

public sealed class MusicTests : GameTest
{
    readonly MusicPlayer player;

    public MusicTests() => player = Assets.Instantiate(SoundContent.MusicPlayerPath)!.Require<MusicPlayer>();

    SoundSource Music => player.Node.Require<SoundSource>();

    [Theory]
    [InlineData(1, "steel")]
    [InlineData(2, "sands")]
    [InlineData(3, "harbour")]
    [InlineData(4, "speedway")]
    [InlineData(7, "ruins")]
    [InlineData(8, "slums")]
    [InlineData(9, "steel")]
    public void Each_track_fades_in_its_own_intro(int track, string song)
    {
        UserSettings.Instance.MusicVolume = 0.8f;
        player.PlayIntroMusic(track);
        Run(1);
        // The fade climbs by 0.5 a second whatever the target: at a setting of 0.8 it stands at
        // 0.5 after one second and is complete after 1.6.
        Assert.Equal(0.5f, player.CurrentVolume, 0.02f);
        Run(1);
        Assert.Equal((song, true, 0.8f), (Music.Clip!.Name, Music.IsPlaying, player.CurrentVolume));
    }

    [Fact]
    public void The_playlist_takes_over_from_the_intro_survives_a_pause_and_goes_on_after_a_gap()
    {
        player.PlayIntroMusic(1);
        var intro = Music.Clip;
        player.PlayMusic();
        Run(10);
        Assert.NotSame(intro, Music.Clip);

        player.Pause(true);
        Clock.Scale = 0;
        // Asking for music during a pause must not break the silence.
        player.PlayMusic();
        Run(5);
        Assert.False(Music.IsPlaying);
        Clock.Scale = 1;
        player.Pause(false);

        // Ten seconds of the song were heard before the pause, and the five seconds spent paused
        // must not count against the rest.
        Assert.Equal(Music.Clip!.Seconds - 10, RunUntil(() => !Music.IsPlaying, 200), 0.1f);
        Assert.Equal(player.delayBetweenTracks, RunUntil(() => Music.IsPlaying), 0.1f);
    }

    [Fact]
    public void Music_is_handed_to_a_cut_scene_and_back()
    {
        var story = SoundContent.AddCutsceneMusic(new Node("Menu"));
        var theme = story.cutscAudioSource!;
        player.PlayGarageMusic();
        Run(11);

        story.EnableCutsceneMusic(0.5f);
        Run(2.1f);
        // The player's own music sinks to 0.001, not to zero.
        Assert.Equal((true, 1, 0.001f), (theme.IsPlaying, theme.Volume, player.CurrentVolume));

        story.DisableCutsceneMusic(0.5f, fadeInOtherIn: true);
        Run(0.25f);
        Assert.Equal(0.5f, theme.Volume, 0.01f);
        Run(0.75f);
        Assert.False(theme.IsPlaying);
        // One second has passed since the hand-back, so the song has begun anew; at volume 0.1 it
        // also returns far more slowly than the theme left.
        Assert.Equal(1, Music.Time, 0.01f);
        Assert.Equal(0.1f, player.CurrentVolume, 0.01f);

        story.DisableCutsceneMusic(0, fadeInOtherIn: false);
        story.EnableCutsceneMusic(0.5f);
        // No time passes between these calls, so this covers the moment of the request alone.
        Assert.False(theme.IsPlaying);
    }
}
