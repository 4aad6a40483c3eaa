using System.Threading;
using SDL;
using static SDL.SDL3;

namespace Darodo.Engine;

/// <summary>The loudspeakers. A thread of its own keeps them fed, so a long frame does not break up the sound.</summary>
public sealed unsafe class SoundDevice : ISoundOutput
{
    const int BytesPerFrame = 2 * sizeof(float);
    const int QueuedFrames = 2048; // 46 ms: enough to ride out a garbage collection

    readonly SoundMixer mixer = new(waitsForClips: false);
    readonly SDL_AudioStream* stream;
    readonly Thread feeder;
    volatile bool closing;

    SoundDevice(SDL_AudioStream* stream)
    {
        this.stream = stream;
        feeder = new(Feed)
        {
            Name = "Sound",
            IsBackground = true,
            Priority = ThreadPriority.Highest,
        };
        feeder.Start();
    }

    SoundMixer ISoundOutput.Mixer => mixer;

    /// <summary>
    /// Plays the current world until it is disposed, and makes the clips registered so far in the background.
    /// Without a device it answers false, and the world runs on in silence.
    /// </summary>
    /// <param name="muted">All the work is done, and nothing is heard; for measuring.</param>
    public static bool Open(bool muted = false)
    {
        if (muted)
            SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, "dummy", SDL_HintPriority.SDL_HINT_OVERRIDE);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            return Unavailable();
        var format = new SDL_AudioSpec
        {
            format = SDL_AudioFormat.SDL_AUDIO_F32LE,
            channels = 2,
            freq = SoundClip.SampleRate,
        };
        var stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, null, 0);
        if (stream is null)
        {
            Unavailable();
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            return false;
        }
        SDL_ResumeAudioStreamDevice(stream);
        var device = new SoundDevice(stream);
        World.Current.Get<SoundSystem>().Output = device;
        device.MakeClipsInBackground();
        return true;
    }

    void ISoundOutput.Pass(float seconds) { }

    void ISoundOutput.Close()
    {
        closing = true;
        feeder.Join();
        SDL_DestroyAudioStream(stream);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    static bool Unavailable()
    {
        Log.Warning($"There will be no sound: {SDL_GetError()}");
        return false;
    }

    void MakeClipsInBackground()
    {
        SoundClip[] clips = [.. Assets.Paths<SoundClip>().Select(path => Assets.Load<SoundClip>(path)!)];
        var maker = new Thread(() =>
        {
            foreach (var clip in clips.TakeWhile(_ => !closing).Where(clip => !clip.IsReady))
                _ = clip.Samples;
        })
        {
            Name = "Sound clips",
            IsBackground = true,
            Priority = ThreadPriority.Lowest,
        };
        maker.Start();
    }

    void Feed()
    {
        const int Length = SoundMixer.BlockFrames * 2;
        float* block = stackalloc float[Length];
        while (!closing)
        {
            // A negative answer is an error, such as a device that was unplugged.
            if (SDL_GetAudioStreamQueued(stream) is < 0 or >= QueuedFrames * BytesPerFrame)
            {
                Thread.Sleep(3);
                continue;
            }
            mixer.Mix(new(block, Length));
            SDL_PutAudioStreamData(stream, (nint)block, Length * sizeof(float));
        }
    }
}
