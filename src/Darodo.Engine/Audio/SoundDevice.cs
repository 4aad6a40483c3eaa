using System.Threading;
using SDL;
using static SDL.SDL3;

namespace Darodo.Engine;

/// <summary>
/// The loudspeakers, as soon as there are any. A thread of its own keeps them fed, so a long frame does not break up the
/// sound.
/// </summary>
public sealed unsafe class SoundDevice : ISoundOutput
{
    const int BytesPerFrame = 2 * sizeof(float);
    const int QueuedFrames = 2048; // 46 ms: enough to ride out a garbage collection
    const int SearchMilliseconds = 100;
    const int SearchesToSettle = 5;
    const int HangMilliseconds = 500;
    const int LongestGoodbyeMilliseconds = 2000;

    readonly SoundClip[] clips = [.. Assets.Paths<SoundClip>().Select(path => Assets.Load<SoundClip>(path)!)];
    readonly Thread feeder;
    volatile SoundMixer? mixer;
    volatile bool closing;
    volatile bool hasNewDevice;

    SoundDevice()
    {
        feeder = new(Run)
        {
            Name = "Sound",
            IsBackground = true,
            Priority = ThreadPriority.Highest,
        };
        feeder.Start();
    }

    SoundMixer? ISoundOutput.Mixer => mixer;

    /// <summary>
    /// Plays the current world until it is disposed, and makes the clips registered so far in the background.
    /// While there is no device, the world runs on in silence.
    /// </summary>
    /// <param name="muted">All the work is done, and nothing is heard; for measuring.</param>
    public static void Open(bool muted = false)
    {
        if (muted)
            SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, "dummy", SDL_HintPriority.SDL_HINT_OVERRIDE);
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            World.Current.Get<SoundSystem>().Output = new SoundDevice();
        else
            Log.Warning($"There will be no sound: {SDL_GetError()}");
    }

    // SDL has to start afresh: it clings to a default device that has gone, and never learns of one if it began without.
    void ISoundOutput.Pass(float seconds)
    {
        if (!hasNewDevice)
            return;
        World.Current.Get<SoundSystem>().Output = null;
        Open();
    }

    void ISoundOutput.Close()
    {
        closing = true;
        if (!feeder.Join(LongestGoodbyeMilliseconds))
            return; // a sound server that hangs may not let go
        SDL_PumpEvents(); // or SDL would later tell a device that no longer exists that it has been unplugged
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    void Run()
    {
        var format = new SDL_AudioSpec
        {
            format = SDL_AudioFormat.SDL_AUDIO_F32LE,
            channels = 2,
            freq = SoundClip.SampleRate,
        };
        int unusable = CountDevices();
        var stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, null, 0);
        if (stream is null)
            Log.Warning($"There is no sound for now: {SDL_GetError()}");
        else
        {
            SDL_ResumeAudioStreamDevice(stream);
            MakeClipsInBackground();
            Feed(stream);
            SDL_DestroyAudioStream(stream);
            unusable = 0;
        }
        // What has just come may go again, or yet have to become the default.
        for (
            int calm = 0;
            calm < SearchesToSettle && !closing;
            calm = CountDevices() == unusable ? 0 : calm + 1
        )
            Thread.Sleep(SearchMilliseconds);
        hasNewDevice = true;
    }

    static int CountDevices()
    {
        int count;
        SDL_free(SDL_GetAudioPlaybackDevices(&count));
        return count;
    }

    void MakeClipsInBackground()
    {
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

    void Feed(SDL_AudioStream* stream)
    {
        const int Length = SoundMixer.BlockFrames * 2;
        float* block = stackalloc float[Length];
        long mixedAt = 0;
        while (!closing && CountDevices() > 0)
        {
            // A negative answer is an error.
            if (SDL_GetAudioStreamQueued(stream) is < 0 or >= QueuedFrames * BytesPerFrame)
            {
                Thread.Sleep(3);
                continue;
            }
            // After a hang, every shot fired meanwhile would sound at once.
            if (mixer is null || Environment.TickCount64 - mixedAt > HangMilliseconds)
                mixer = new(waitsForClips: false);
            mixer.Mix(new(block, Length));
            mixedAt = Environment.TickCount64;
            SDL_PutAudioStreamData(stream, (nint)block, Length * sizeof(float));
        }
        mixer = null;
    }
}
