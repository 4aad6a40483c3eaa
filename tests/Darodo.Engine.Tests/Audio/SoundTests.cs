/*
 * Tests playback, mixing and streaming of sounds by running the world for exact times and reading
 * the samples that come out. Playing puts a source on a new node and starts it; Heard runs the
 * world a little further and returns the last left and right sample. Most clips are a constant
 * 0.5, so a heard value divided by 0.5 gives the volume. A SoundRecorder or the Loudspeakers stand
 * in for a device, and a test without either checks that the clock alone moves a source on.
 */
using System.Threading;

namespace Darodo.Engine.Tests;

public sealed class SoundTests : EngineTest
{
    /// <summary>
    /// These index both a Vector2 from Heard and the interleaved samples, where even places are
    /// left and odd ones right.
    /// </summary>
    const int Left = 0,
        Right = 1;

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 0.5f)]
    public void Without_a_device_a_clip_runs_its_length_on_real_time_and_is_never_made(
        float pitch,
        float seconds
    )
    {
        // Game time stands still from here, so only real time can move the source on.
        Clock.Scale = 0;
        var source = Playing(new() { Clip = Steady(), Pitch = pitch });

        World.Run(seconds - 0.05f);
        Assert.True(source.IsPlaying);
        // Time counts seconds of the clip, not of the clock. At pitch 2 the world has run 0.45 s,
        // which is 0.9 s of the clip, or 1 - 0.05 * 2.
        Assert.Equal(1 - 0.05f * pitch, source.Time, 0.001f);
        World.Run(0.1f);
        Assert.False(source.IsPlaying);
        Assert.False(source.Clip!.IsReady);
    }

    [Fact]
    public void A_minimised_game_is_silent_although_the_device_mixes_on()
    {
        using var recorder = new SoundRecorder();
        Playing(new() { Clip = Steady(), Loops = true });
        var before = Heard(recorder);
        Assert.NotEqual(Vector2.Zero, before);

        // Pass is called directly, so the recorder goes on mixing for 0.05 s without the world
        // being run.
        World.AnnouncePause(true);
        ((ISoundOutput)recorder).Pass(0.05f);
        Assert.Equal(Vector2.Zero, new(recorder.Stereo[^2..]));

        World.AnnouncePause(false);
        Assert.Equal(before, Heard(recorder));
    }

    [Fact]
    public void Play_resumes_a_paused_source_and_restarts_a_playing_one()
    {
        var source = Playing(new() { Clip = Steady(), Loops = true });
        World.Run(1.25f);
        source.Pause();
        World.Run(0.5f);
        Assert.False(source.IsPlaying);

        source.Play();
        // 1.25 s in a clip of one second that loops is 0.25 s, and the half second spent paused
        // adds nothing.
        Assert.Equal(0.25f, source.Time, 0.001f);
        source.Play();
        Assert.Equal(0, source.Time);

        // Play has no effect while the node is inactive.
        source.Node.Active = false;
        source.Play();
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_source_is_heard_on_its_side_of_the_listener_and_fades_with_distance()
    {
        var ears = new Node("Ears").With(new SoundListener());
        var source = Playing(
            new()
            {
                Clip = Steady(),
                Loops = true,
                Positional = true,
            }
        );
        source.Node.Position = new(-10, 0, 0);
        using var recorder = new SoundRecorder();

        var near = Heard(recorder);
        Assert.True(near[Left] > 2 * near[Right]);
        // The listener stays in place and turns its back, so the source is now as loud on the
        // right as it was on the left.
        ears.Euler = new(0, 180, 0);
        Assert.Equal(near[Left], Heard(recorder)[Right], 0.001f);
        source.Node.Position = new(-60, 0, 0);
        Assert.InRange(Heard(recorder)[Right], 0.01f, near[Left] / 4);
        // At FarDistance the sound must be exactly zero, not merely faint.
        source.Node.Position = new(-source.FarDistance, 0, 0);
        Assert.Equal(Vector2.Zero, Heard(recorder));
    }

    [Fact]
    public void Pausing_the_listener_holds_the_race_but_not_the_menu()
    {
        using var recorder = new SoundRecorder();
        var source = Playing(new() { Clip = Steady() });
        World.Run(0.5f);
        SoundListener.Paused = true;
        World.Run(2);
        Assert.Equal(Vector2.Zero, Heard(recorder));
        Assert.Equal(0.5f, source.Time, 0.001f);

        // The flat sound ignores the pause: 0.5 * 0.5 gives 0.25. Once the listener is released,
        // the held source adds its own 0.5, which makes 0.75.
        FlatSound.Play(Steady(), 0.5f);
        Assert.Equal(0.25f, Heard(recorder)[Left], 0.001f);
        SoundListener.Paused = false;
        Assert.Equal(0.75f, Heard(recorder)[Left], 0.001f);
    }

    [Fact]
    public void Starting_seeking_turning_down_and_stopping_a_loop_make_no_click()
    {
        var hum = new SoundClip(
            "hum",
            1,
            samples =>
            {
                // The cosine starts at its peak, so a start without a fade would jump from 0 to
                // 0.8. Its 50 whole cycles make the end of the clip meet its beginning, so looping
                // adds no jump of its own.
                for (int i = 0; i < samples.Length; i++)
                    samples[i] = 0.8f * MathF.Cos(i * 50 * MathF.Tau / samples.Length);
            }
        );
        using var recorder = new SoundRecorder();
        // A stretch of silence is recorded first, so that the start of the hum lies within the
        // recording and is checked too.
        World.Run(0.1f);
        var source = Playing(
            new()
            {
                Clip = hum,
                Loops = true,
                Pitch = 1.3f,
            }
        );
        // The order matters: Play has to find the source paused, and Stop has to find it playing.
        foreach (
            var change in new Action[]
            {
                () => source.Time += 0.01f,
                () => source.Volume = 0.4f,
                source.Pause,
                source.Play,
                source.Stop,
            }
        )
        {
            World.Run(0.9f);
            change();
        }
        // Leaves time for the end of the sound after Stop to be recorded.
        World.Run(0.1f);

        float[] mix = [.. recorder.Stereo];
        // Without this check a silent recording would pass the next one.
        Assert.True(mix.Max() > 0.75f);
        // Skipping two samples compares neighbours of the same channel, since left and right
        // alternate.
        Assert.InRange(mix.Zip(mix.Skip(2), (a, b) => MathF.Abs(a - b)).Max(), 0, 0.02f);
    }

    [Fact]
    public void A_crowd_loses_its_quietest_voices_and_never_clips()
    {
        using var recorder = new SoundRecorder();
        Playing(new() { Clip = Steady(), Volume = 0.01f });
        var crowd = Enumerable
            .Range(0, SoundMixer.MaxAudibleVoices)
            .Select(_ => Playing(new() { Clip = Steady(), Volume = 0.02f }))
            .ToList();
        // There is one source more than can be heard. Those of the crowd give 0.5 * 0.02 = 0.01
        // each; the quiet one would add 0.005, which the tolerance would not hide.
        Assert.Equal(0.01f * crowd.Count, Heard(recorder)[Left], 0.001f);

        crowd.ForEach(source => source.Volume = 1);
        // One unusable volume must not spread to the sum. InRange rejects NaN too, because the
        // comparison places it below 0.
        crowd[0].Volume = float.NaN;
        World.Run(0.2f);
        Assert.All(recorder.Stereo.ToArray(), sample => Assert.InRange(sample, 0, 1));
    }

    [Fact]
    public void A_stream_is_opened_only_when_heard_and_at_the_place_the_clock_has_reached()
    {
        List<int> openedAt = [];
        var source = Playing(
            new()
            {
                Clip = SoundClip.Streamed(
                    "song",
                    SoundClip.SampleRate * 2,
                    frame =>
                    {
                        openedAt.Add(frame);
                        return new LeftOnly();
                    }
                ),
            }
        );
        World.Run(1);
        using var recorder = new SoundRecorder();

        Assert.Equal(new Vector2(0.5f, 0), Heard(recorder));
        // The clip had run for one second before there was a recorder, so the stream opens one
        // second in and not at frame 0. Single also proves that it was opened just once.
        Assert.InRange(Assert.Single(openedAt), SoundClip.SampleRate - 1, SoundClip.SampleRate + 1);
        World.Run(1);
        Assert.Equal(Vector2.Zero, Heard(recorder));
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_device_is_found_and_fed_while_the_game_runs()
    {
        SoundDevice.Open(muted: true);
        var source = Playing(new() { Clip = Steady(), Loops = true });
        bool IsMixed()
        {
            World.Run(0.05f);
            return source.Clip!.IsReady;
        }
        // The clip becomes ready only when something mixes it, so this polls, running the world
        // 0.05 s each time, and fails after 30 s.
        Assert.True(SpinWait.SpinUntil(IsMixed, TimeSpan.FromSeconds(30)));
    }

    [Fact]
    public void After_silence_what_still_plays_is_heard_where_the_clock_has_reached_and_what_has_ended_is_not()
    {
        var output = new Loudspeakers { Mixer = new(waitsForClips: true) };
        World.Get<SoundSystem>().Output = output;
        var speech = new SoundClip(
            "rising",
            1,
            samples =>
            {
                // The value of a sample is its place in the clip, so 0.25 heard means a quarter of
                // a second in.
                for (int i = 0; i < samples.Length; i++)
                    samples[i] = (float)i / samples.Length;
            }
        );
        Playing(new() { Clip = speech, Loops = true });
        for (int i = 0; i < 10; i++)
            Playing(new() { Clip = Steady() });
        World.Run(0.5f);
        // Ten steady clips and the rising one add up to far more than 1, and the mix is held near
        // its limit.
        Assert.True(output.Heard() > 0.9f);

        // With no mixer the clock runs on to 1.25 s. The steady clips have ended by then and the
        // loop is back at 0.25; had even one steady clip come back, the value would be well
        // outside the tolerance.
        output.Mixer = null;
        World.Run(0.75f);
        output.Mixer = new(waitsForClips: true);
        World.Run(0.05f);
        Assert.Equal(0.25f, output.Heard(), 0.05f);
    }

    static SoundClip Steady() => new("steady", 1, samples => Array.Fill(samples, 0.5f));

    static SoundSource Playing(SoundSource source)
    {
        new Node("Sound").Add(source).Play();
        return source;
    }

    /// <summary>
    /// Each call moves the clock on by 0.05 s, which counts towards the Time of the sources
    /// playing.
    /// </summary>
    Vector2 Heard(SoundRecorder recorder)
    {
        World.Run(0.05f);
        return new(recorder.Stereo[^2..]);
    }

    sealed class Loudspeakers : ISoundOutput
    {
        public SoundMixer? Mixer { get; set; }

        /// <summary>
        /// Mixes one block by hand and returns its last right sample. It needs a mixer to be set.
        /// </summary>
        public float Heard()
        {
            float[] block = new float[SoundMixer.BlockFrames * 2];
            Mixer!.Mix(block);
            return block[^1];
        }

        /// <summary>
        /// Does nothing, so samples are mixed only when Heard asks for them.
        /// </summary>
        public void Pass(float seconds) { }

        public void Close() { }
    }

    sealed class LeftOnly : ISoundStream
    {
        public void Read(Span<float> stereo)
        {
            for (int i = 0; i < stereo.Length; i++)
                stereo[i] = i % 2 == Left ? 0.5f : 0;
        }
    }
}
