/*
 * Records what the game plays and measures it, with no reference recordings. Listen captures
 * interleaved stereo for a given time, Level turns it into loudness, and StrongestTone finds the
 * engine's note. The tests silence music or effects first when only the other is of interest, then
 * check pitch, stereo side, headroom, pauses, sliders and the change of music between scenes.
 */
namespace Darodo.Journeys;

/// <summary>Listens to the recorded mix of real races.</summary>
public sealed class RaceSoundJourneys : Journey
{
    const float Silence = 1e-4f;

    [Fact]
    public void The_engines_pitch_follows_the_revs() =>
        Play(static game =>
        {
            game.InstallData();
            UserSettings.Instance.MusicVolume = 0;
            var motor = game.StartRace(new() { Mode = RaceType.TimeTravel })
                .carsInfo[0]
                .Node.Require<KCDrivetrain>();
            Autopilot.Engage().Fights = false;

            List<(float Pitch, float Hertz)> heard = [];
            // The rounds last 0.15 seconds each, about 17 in all. The first 100 are driven by the
            // autopilot and the last 15 slow down, which adds lower revs.
            for (int i = 0; i < 115; i++)
            {
                if (i == 100)
                    SlowDown();
                float before = Pitch();
                float[] mix = Listen(game, 0.15f);
                // A recording counts only if the revs hardly changed during it, as one tone could
                // not stand for a moving pitch.
                if (MathF.Abs(Pitch() - before) < 0.04f)
                    heard.Add(((Pitch() + before) / 2, StrongestTone(mix)));
            }

            // Other sounds drown the engine now and then.
            float note = heard.Select(each => each.Hertz / each.Pitch).Order().ElementAt(heard.Count / 2);
            // The median ratio of hertz to pitch serves as the engine's base note. With a note of
            // 120, ratios from about 116.4 to 123.6 are in tune.
            var inTune = heard.FindAll(each => MathF.Abs(each.Hertz / each.Pitch / note - 1) < 0.03f);
            Assert.True(inTune.Count > heard.Count * 0.7f, $"{inTune.Count} of {heard.Count} in tune");
            // The notes in tune must span more than 15 percent, otherwise an engine at constant
            // revs would prove nothing.
            Assert.True(inTune.Max(each => each.Hertz) > inTune.Min(each => each.Hertz) * 1.15f);

            static void SlowDown()
            {
                // The autopilot goes first, so that it cannot work against the key.
                Find.First<Autopilot>()!.Node.DestroyNow();
                InputFeed.Press(Key.S);
            }

            // Half of the maximum revs gives 1.0 and full revs 1.5.
            float Pitch() => motor.rpm / motor.maxRPM + 0.5f;
        });

    [Fact]
    public void A_rivals_shot_is_louder_on_its_own_side() =>
        Play(static game =>
        {
            game.InstallData();
            UserSettings.Instance.MusicVolume = 0;
            var fight = new Skirmish();
            var gun = Skirmish.Arm(fight.Rival, WeaponType.Machinegun);
            foreach (int side in new[] { -1, 1 })
            {
                Autopilot.Engage().Fights = false;
                fight.LineUp(ahead: 0, right: side * 7);
                KCSoundController.UpdateVolume(0);
                gun.Fire(true);
                float[] mix = Listen(game, 0.4f);
                gun.Fire(false);
                // Channel 0 is the left one, so for side -1 the near level comes from channel 0
                // and the far one from channel 1.
                var (near, far) = (Level(mix, side < 0 ? 0 : 1), Level(mix, side < 0 ? 1 : 0));
                Assert.True(near > 0.01f && near > far * 1.3f, $"Side {side}: {near} against {far}");
            }
        });

    [Fact]
    public void A_race_at_full_volume_leaves_room_under_the_limiter_for_explosions() =>
        Play(static game =>
        {
            game.StartRace(new() { Level = RaceSetup.TopLevel / 2, Laps = 3 });
            Autopilot.Engage();
            // The samples of both channels alternate, so a fifth of the sample rate holds a tenth
            // of a second; 20 seconds yield about 200 peaks.
            float[] peaks =
            [
                .. Listen(game, 20).Chunk(SoundClip.SampleRate / 5).Select(tenth => tenth.Max(MathF.Abs)),
            ];
            // The median is used, so a few loud or quiet moments do not decide the result.
            Assert.InRange(peaks.Order().ElementAt(peaks.Length / 2), 0.2f, 0.55f);
        });

    [Fact]
    public void A_pause_silences_the_race_and_each_slider_turns_down_its_own_part() =>
        Play(static game =>
        {
            game.StartRace(new() { Laps = 3 });
            Autopilot.Engage();
            game.Wait(15);
            float both = Level(Listen(game, 2));
            game.Press(Key.Escape);
            game.Wait(1);
            Assert.InRange(Level(Listen(game, 1)), 0, Silence);
            game.Press(Key.Escape);

            float music = With(music: 1, sound: 0);
            float effects = With(music: 0, sound: 1);
            Assert.InRange(effects / music, 0.8f, 2.5f);
            Assert.InRange(music, both / 4, both);
            Assert.InRange(With(music: 0, sound: 0), 0, Silence);

            // The sliders belong to the pause menu, so each measurement pauses, sets them, resumes
            // and waits three seconds before listening.
            float With(float music, float sound)
            {
                game.Press(Key.Escape);
                game.Wait(1);
                foreach (var level in Find.All<GUISoundLevel>())
                    level.Node.Require<Slider>().Value =
                        level.soundType == GUISoundLevel.SoundType.music ? music : sound;
                game.Click("hud_resume");
                game.Wait(3);
                return Level(Listen(game, 15)); // a quiet stretch of the race is no fault
            }
        });

    [Fact]
    public void A_race_restarted_from_the_pause_is_heard_and_so_is_the_menu_after_quitting() =>
        Play(static game =>
        {
            var first = game.StartRace(new());
            // With the music off, whatever is heard after the restart must be the race itself; it
            // is turned on again before the menu is checked.
            UserSettings.Instance.MusicVolume = 0;
            Leave("hud_restart");
            game.Until(() => !first.IsAlive(), "the restart");
            game.UntilGo();
            game.Wait(2);
            // The floor is 100 times the silence limit, which is 0.01.
            Assert.InRange(Level(Listen(game, 1)), 100 * Silence, 1);

            UserSettings.Instance.MusicVolume = 1;
            Leave("hud_quit");
            game.Until(() => Scene.CurrentIndex == LoadingManager.MenuLevel, "the menu");
            game.Wait(8);
            Assert.InRange(Level(Listen(game, 1)), 100 * Silence, 1);

            void Leave(string button)
            {
                game.Wait(1);
                game.Press(Key.Escape);
                game.Click(button);
                game.Click("yes");
            }
        });

    [Fact]
    public void One_piece_of_music_plays_at_a_time_through_story_menu_and_race() =>
        Play(static game =>
        {
            // The stored cutscene key is removed so that the story plays, and effects are muted so
            // that they do not add to the measured level.
            game.OpenMenu(prepare: () =>
            {
                LocalSettings.Remove("tutCutscene");
                UserSettings.Instance.SoundVolume = 0;
            });
            string story = Playing(after: 9);
            game.Click("map_skip");
            string garage = Playing(after: 10);
            game.LoadRace(new());
            string intro = Playing(after: 1.5f);
            game.UntilGo();
            string race = Playing(after: 4);
            Assert.Distinct([story, garage, intro, race]);
            game.OpenMenu(TestProfile.Stored);
            Assert.Equal(garage, Playing(after: 10));

            string Playing(float after)
            {
                // The last SampleRate values are half a second of stereo, so only the end of the
                // wait is measured, once a change of music has settled.
                Assert.InRange(Level(Listen(game, after)[^SoundClip.SampleRate..]), 0.01f, 0.2f);
                // Exactly one audible source may be playing; none, or two still overlapping,
                // fails.
                return Assert
                    .Single(Find.All<SoundSource>(), source => source is { IsPlaying: true, Volume: > 0.01f })
                    .Clip!.Name;
            }
        });

    static float[] Listen(Playtester game, float seconds)
    {
        using var recorder = new SoundRecorder();
        game.Wait(seconds);
        // Copied out before the recorder is disposed of on return.
        return recorder.Stereo.ToArray();
    }

    /// <summary>The root mean square, of both channels or of one.</summary>
    static float Level(float[] stereo, int? channel = null) =>
        MathF.Sqrt(
            stereo
                .Where((_, index) => channel is null || index % 2 == channel)
                .Average(sample => sample * sample)
        );

    /// <summary>In hertz, within the range of an engine's firing.</summary>
    static float StrongestTone(float[] stereo) =>
        Enumerable
            .Range(80, 240)
            .MaxBy(hertz =>
            {
                // This is one term of a Fourier transform: samples are turned by the angle of the
                // tried frequency, so a matching tone adds up while others largely cancel. Whole
                // hertz from 80 to 319 are tried.
                Complex sum = 0;
                // Only the left channel is read, and only every eighth frame, which saves work and
                // still suffices for such low tones.
                for (int frame = 0; frame < stereo.Length / 2; frame += 8)
                    sum += Complex.FromPolarCoordinates(
                        stereo[frame * 2],
                        Math.Tau * hertz * frame / SoundClip.SampleRate
                    );
                return sum.Magnitude;
            });
}
