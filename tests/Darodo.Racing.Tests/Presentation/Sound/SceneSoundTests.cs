/*
 * Tests sounds placed in a scene: pooled crash sounds, single Sound components, engine gears, the
 * announcer and wrapped loops. Clips are silent and of known length, so the tests judge by play
 * state, volume and play head. The "sound" preference is stored before the components that read it
 * are created, and the pauses and volume updates are static calls that reach sounds across the
 * scene.
 */
namespace Darodo.Racing.Tests.Presentation.Sound;

using Sound = Darodo.Spare.Sound;

/// <summary>
/// The alias above has to stay below the namespace line. Placed before it, the name Sound would
/// find this namespace, which ends in the same word, ahead of the class.
/// </summary>
public sealed class SceneSoundTests : GameTest
{
    static readonly Template Crash = new(() =>
        new Node("Crash").With(new SoundSource { Clip = Silence(1) }, new Sound())
    );

    static int Playing => Find.All<SoundSource>().Count(source => source.IsPlaying);

    [Theory]
    [InlineData(1, 1)]
    [InlineData(0, 0)]
    public void A_crash_reported_by_both_sides_sounds_once_and_only_with_sound_on(int preference, int sounds)
    {
        LocalSettings.Set("sound", preference);
        var pool = new Node("Pool").Add(new SoundPool { sound = Crash });
        var (a, b) = (new Node("A").Add<CollisionBox>(), new Node("B").Add<CollisionBox>());
        RunFrames(2);

        // Both cars report the same crash with the pair reversed, and the second report is
        // swallowed. That uses up the pair, so a third report counts as a new crash and sounds
        // again.
        pool.PlaySoundOnce(SoundPool.SoundType.CRASH, a.Node, new(a, b));
        pool.PlaySoundOnce(SoundPool.SoundType.CRASH, b.Node, new(b, a));
        Assert.Equal(sounds, Playing);
        pool.PlaySoundOnce(SoundPool.SoundType.CRASH, a.Node, new(a, b));
        Assert.Equal(2 * sounds, Playing);
        // Pairs are tracked with sound off as well, since the mirrored pair is refused in both
        // rows.
        Assert.False(pool.CheckPair(b.Node, a.Node));
    }

    [Fact]
    public void A_forced_sound_plays_a_copy_that_removes_itself_and_a_pause_holds_both()
    {
        LocalSettings.Set("sound", 1);
        UserSettings.Instance.MusicVolume = 0.25f;
        var sound = Crash.Instantiate().Require<Sound>();
        // Not being an effect, the sound takes its volume from MusicVolume, here 0.25, and so does
        // its copy.
        sound.isSFX = false;
        sound.PlaySound(loop: true, forceToPlay: false, destroy: false);
        sound.PlaySound(loop: false, forceToPlay: true, destroy: false);
        Assert.Equal([0.25f, 0.25f], Find.All<SoundSource>().Select(source => source.Volume));

        Sound.Pause(true);
        Assert.Equal(0, Playing);
        Sound.Pause(false);
        Assert.Equal(2, Playing);
        // Outlasts the one-second clip. The copy ends and removes itself although destroy is
        // false, while the looping original plays on.
        Run(1.5f);
        Assert.Same(sound, Assert.Single(Find.All<Sound>()));
        Assert.Equal(1, Playing);
    }

    [Fact]
    public void With_the_preference_unset_the_switches_remove_or_disable_their_sound()
    {
        var sound = Crash.Instantiate();
        var removed = new Node("B").With(new OptimizeAudioB());
        var source = new Node("A").With(new optimizeAudio()).Add<SoundSource>();
        RunFrames();
        // Two of the objects are destroyed outright, but optimizeAudio just disables its source
        // and leaves the node in place.
        Assert.Equal((false, false, false), (sound.IsAlive(), removed.IsAlive(), source.Enabled));
    }

    [Fact]
    public void A_gear_keeps_its_play_head_in_the_window_for_its_speed_and_fades_in()
    {
        var (gear, source) = Gear<GearSoundParameters>();
        gear.Initialize(10, 20, 0.5f, 1, 1, 2, fadingSpeed: 2, fraction: 0, 1, marker: 20500);

        gear.UpdateSound(15);
        // Speed 15 lies halfway between 10 and 20, and half of the ten-second clip is 220500
        // frames at 44100 a second.
        Assert.Equal(220500 + 100000, source.Frame);
        Run(0.25f);
        gear.UpdateSound(15);
        // A quarter of a second adds 11025 frames, giving 331525. That is still inside the window,
        // so the update must leave the play head alone.
        Assert.InRange(source.Frame, 331000, 332000);
        Run(0.25f);
        gear.UpdateSound(15);
        // Without a correction the head would now be at 342550, past 320500 + 20500 = 341000, so
        // it is put back to the start of the window.
        Assert.Equal(320500, source.Frame);

        gear.StartRoutine(gear.FadeIn());
        // A fading speed of 2 a second takes the volume from 0 to 1 in half a second.
        Assert.Equal(0.5f, RunUntil(() => source.Volume == 1), 0.05f);
    }

    [Fact]
    public void A_gear_is_held_by_a_pause_and_fades_out()
    {
        var (gear, source) = Gear<GearSoundParameters>();
        gear.Initialize(10, 20, 0, 1, 1, 2, fadingSpeed: 2, fraction: 0, 1, marker: 100);
        GearSoundParameters.Pause(true);
        Assert.False(source.IsPlaying);
        GearSoundParameters.Pause(false);
        Assert.True(source.IsPlaying);

        gear.StartRoutine(gear.FadeOut());
        Assert.Equal(0.5f, RunUntil(() => source.Volume == 0), 0.05f);
    }

    /// <summary>
    /// The numbers fit a position between 0.26 and 0.97 of ten seconds, rounded: 2.6 gives 3 and
    /// 6.15 gives 6. Speed 99 counts as 20 and leads to 9.7, but the answer stays at 9, as 10 would
    /// be the clip's end.
    /// </summary>
    [Theory]
    [InlineData(0, 3)]
    [InlineData(15, 6)]
    [InlineData(99, 9)]
    public void A_stepped_gear_plays_whole_seconds(float speed, int second)
    {
        var (gear, source) = Gear<GearSoundParametersDescreteStep>();
        gear.Initialize(10, 20, 0.26f, 0.97f, 1, 2, 2, fraction: 0, 1, marker: 5);
        gear.UpdateSound(speed);
        Assert.Equal(second, source.Time);
    }

    [Fact]
    public void A_stepped_gear_fades_only_from_silence_or_from_full_volume()
    {
        var (gear, source) = Gear<GearSoundParametersDescreteStep>();
        gear.Initialize(10, 20, 0, 1, 1, 2, fadingSpeed: 2, fraction: 0, 1, marker: 5);
        // The gear starts silent, so there is nothing to fade out and the routine ends without a
        // step. The same holds below for fading in at full volume.
        Assert.Empty(gear.FadeOut());

        gear.StartRoutine(gear.FadeIn());
        Run(1);

        Assert.Empty(gear.FadeIn());
        gear.StartRoutine(gear.FadeOut());
        Assert.Equal(0.5f, RunUntil(() => source.Volume == 0), 0.05f);
    }

    [Fact]
    public void An_announcer_follows_its_volume_slider_and_goes_with_its_scene()
    {
        LocalSettings.Set("sound", 1);
        var fight = Crash.Instantiate().Require<Sound>();
        fight.isSFX = false;
        fight.soundVolume = 0.5f;
        UserSettings.Instance.MusicVolume = 0.4f;
        fight.Node.Add(new SoundHolder { fight = fight });

        Sound.UpdateVolume();
        // The sound's own 0.5 times the music setting of 0.4.
        Assert.Equal(0.2f, SoundHolder.Instance!.fight!.Node.Require<SoundSource>().Volume);

        fight.Node.DestroyNow();
        // The holder shares the node with its sound, so destroying that node must clear the static
        // reference too.
        Assert.Null(SoundHolder.Instance);
    }

    [Fact]
    public void A_wrapped_loop_starts_silent_and_a_missing_clip_is_harmless()
    {
        SmartSound Wrap(SoundClip? clip) =>
            new(
                SmartSound.CreateAudioSource(clip, loop: true, new Node("Car"), default, playImmediately: false)
            );
        var loop = Wrap(Silence(1));
        var none = Wrap(null);

        loop.Play();
        none.Play();
        Run(2);
        // After two seconds a one-second clip is still playing because it loops, at volume 0 until
        // something raises it. The wrapper without a clip accepts Play and simply reports that it
        // is not playing.
        Assert.Equal((true, 0, false), (loop.IsPlaying(), loop.sourceAudio!.Volume, none.IsPlaying()));

        loop.Stop();
        Assert.False(loop.IsPlaying());
    }

    static SoundClip Silence(float seconds) => new("silence", seconds, _ => { });

    /// <summary>
    /// The source is added before the gear component, which works on the source of its own node.
    /// Ten seconds of clip give the tests round numbers to reckon with.
    /// </summary>
    static (T, SoundSource) Gear<T>()
        where T : Component, new()
    {
        LocalSettings.Set("sound", 1);
        var source = new Node("Gear").Add(new SoundSource { Clip = Silence(10) });
        return (source.Node.Add<T>(), source);
    }
}
