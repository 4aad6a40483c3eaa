using System.Threading;
using SDL;
using static SDL.SDL3;

namespace Darodo.Engine;

/// <summary>
/// The loudspeakers, whenever there are any. A thread of its own finds them and keeps them fed, so a long frame does
/// not break up the sound, and no frame waits for a sound server.
/// </summary>
public sealed unsafe class SoundDevice : ISoundOutput
{
    const int BytesPerFrame = 2 * sizeof(float);
    const int QueuedFrames = 2048; // 46 ms: enough to ride out a garbage collection
    const int SearchMilliseconds = 100;
    const int HangMilliseconds = 500;
    const int LongestGoodbyeMilliseconds = 2000;

    readonly SoundClip[] clips = [.. Assets.Paths<SoundClip>().Select(path => Assets.Load<SoundClip>(path)!)];
    readonly Thread feeder;
    volatile SoundMixer? mixer;
    volatile bool closing;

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

    void ISoundOutput.Pass(float seconds) { }

    void ISoundOutput.Close()
    {
        closing = true;
        if (feeder.Join(LongestGoodbyeMilliseconds)) // a sound server that hangs may not let go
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
        (SDL_AudioDeviceID, int)? tried = null;
        while (!closing)
        {
            var found = Find();
            if (found == tried)
            {
                Thread.Sleep(SearchMilliseconds);
                continue;
            }
            tried = found;
            var stream = SDL_OpenAudioDeviceStream(found.Device, &format, null, 0);
            if (stream is null)
            {
                Log.Warning($"There is no sound for now: {SDL_GetError()}");
                continue;
            }
            SDL_ResumeAudioStreamDevice(stream);
            MakeClipsInBackground();
            Feed(stream, found.Device);
            SDL_DestroyAudioStream(stream);
            tried = null;
        }
    }

    /// <summary>
    /// The default device, for which SDL follows the system's choice. It may never learn of one if there was none at the
    /// start; then the device that was there first. By the count, what could not be opened is tried again.
    /// </summary>
    static (SDL_AudioDeviceID Device, int Count) Find()
    {
        int count;
        var devices = SDL_GetAudioPlaybackDevices(&count);
        var device = SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK; // also the highest number
        if (Unsafe_SDL_GetAudioDeviceName(device) is null)
            for (int i = 0; i < count; i++)
                device = (SDL_AudioDeviceID)Math.Min((uint)device, (uint)devices[i]);
        SDL_free(devices);
        return (device, count);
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

    void Feed(SDL_AudioStream* stream, SDL_AudioDeviceID device)
    {
        const int Length = SoundMixer.BlockFrames * 2;
        float* block = stackalloc float[Length];
        long mixedAt = 0;
        while (!closing && Find().Device == device)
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
