/*
 * Keeps a car's sound sources and multiplies what they are told to play by one scale, volumeScale.
 * Static calls reach the cars through the shared list soundControllers, which a controller joins
 * in OnCreated and leaves in OnDestroyed. Sources builds the handlers through Sound and
 * RunningLoop, and each is also put in handlers so that the scale can be handed to it. A handler
 * applies the scale when its volume is written, so a new scale is heard at the next write. Fades
 * are begun by ChangeVolume and advanced by ChangeVolumeBy once a frame.
 */
namespace Darodo.Racing;

// The sources, and the scale over them through which the race silences and fades all cars at once.
public sealed partial class KCSoundController
{
    static readonly List<KCSoundController> soundControllers = [];

    /// <summary>
    /// Filled by Sound. It is empty until Sources is built, so a volume set before then is kept in
    /// volumeScale alone and handed on by OnStart.
    /// </summary>
    readonly List<AudioSourceHandler> handlers = [];
    /// <summary>
    /// From 0 to 1. It begins at 0, so a car is silent until a volume is set or a fade raises it.
    /// </summary>
    float volumeScale;
    bool isChanging;
    float changeSpeed; // a second, signed
    float finalVolume;

    /// <summary>Sets every car's volume at once. The continuous sounds are silent until their next step.</summary>
    public static void UpdateVolume(float volume)
    {
        foreach (var controller in soundControllers)
        {
            // The new multiplier does not touch what a source is playing at, so the reset that
            // follows writes a volume of 0 to apply the change at once.
            controller.UpdateItemVolume(volume);
            controller.ResetWholeVolumes();
        }
    }

    /// <summary>Fades every car to a share of the player's sound volume.</summary>
    public static void ChangeVolume(float speed, float finalPercentage)
    {
        foreach (var controller in soundControllers)
            controller.ChangeVolumeOfItem(speed, finalPercentage);
    }

    public void ChangeVolumeOfItem(float speed, float finalPercentage)
    {
        // The share is taken of the player's setting: 0.5 with a setting of 0.8 fades to 0.4.
        finalVolume = Maths.Saturate(finalPercentage) * UserSettings.Instance.SoundVolume;
        // The sign comes from where the volume stands now, so callers may pass a speed of either
        // sign.
        changeSpeed = volumeScale > finalVolume ? -MathF.Abs(speed) : MathF.Abs(speed);
        isChanging = true;
    }

    public void UpdateItemVolume(float volume)
    {
        volumeScale = Maths.Saturate(volume);
        ScaleWholeVolumes();
    }

    /// <returns>Whether the fade has further to go.</returns>
    public bool ChangeVolumeBy(float deltaVolume)
    {
        float target = volumeScale + deltaVolume;
        // A step that would reach or pass the end lands on it exactly: from 0.5 by 0.1 towards
        // 0.55 the target is 0.6, so 0.55 is set and the fade ends.
        bool goesOn = deltaVolume > 0 ? target < finalVolume : target > finalVolume;
        UpdateItemVolume(goesOn ? target : finalVolume);
        return goesOn;
    }

    public void ScaleWholeVolumes()
    {
        foreach (var handler in handlers)
            handler.VolumeMultiplier = volumeScale;
    }

    public void ResetWholeVolumes()
    {
        foreach (var handler in handlers)
            handler.Reset();
    }

    protected override void OnCreated() => soundControllers.Add(this);

    protected override void OnDestroyed() => soundControllers.Remove(this);

    AudioSourceHandler Sound(SoundClip? clip, Vector3 offset = default, bool loops = false)
    {
        var source = Node.AddChild("audio", offset)
            .Add(
                new SoundSource
                {
                    Clip = clip,
                    Loops = loops,
                    Volume = 0,
                    Positional = true,
                }
            );
        // A handler's multiplier is 0 when it is made, so it stays silent until ScaleWholeVolumes
        // has run.
        handlers.Add(new AudioSourceHandler(source));
        return handlers[^1];
    }

    AudioSourceHandler RunningLoop(SoundClip? clip, Vector3 offset = default)
    {
        // Started once at volume 0 and left running; afterwards its volume alone decides whether
        // it is heard.
        var handler = Sound(clip, offset, loops: true);
        handler.Play(0);
        return handler;
    }

    /// <summary>A source whose volume is scaled by the car's.</summary>
    sealed class AudioSourceHandler(SoundSource played)
    {
        public SoundSource source => played;
        public float VolumeMultiplier
        {
            get;
            set => field = Maths.Saturate(value);
        }
        public float volume
        {
            // Multiplies at the moment of writing and keeps no unscaled value, so the caller has
            // to write again after the multiplier changes.
            set => source.Volume = VolumeMultiplier * value;
        }
        public float pitch
        {
            set => source.Pitch = value;
        }
        public bool isPlaying => source.IsPlaying;

        public void Reset() => volume = 0;

        public void Play(float atVolume)
        {
            volume = Maths.Saturate(atVolume);
            source.Play();
        }

        /// <summary>Runs or stops a loop without restarting it.</summary>
        public void Keep(bool playing, float atVolume)
        {
            // Written on each call, while the source is started or stopped just when its state
            // differs from the one wanted.
            volume = atVolume;
            if (playing && !isPlaying)
                source.Play();
            else if (!playing && isPlaying)
                source.Stop();
        }
    }

    sealed class Sources(KCSoundController car, Vector3 engine)
    {
        public readonly AudioSourceHandler engineThrottleSource = car.RunningLoop(car.engineThrottle, engine);
        public readonly AudioSourceHandler engineNoThrottleSource = car.RunningLoop(
            car.engineNoThrottle,
            engine
        );
        public readonly AudioSourceHandler startEngineSource = car.Sound(car.startEngine, engine, loops: true);
        public readonly AudioSourceHandler transmissionSource = car.RunningLoop(car.transmission);
        public readonly AudioSourceHandler brakeNoiseSource = car.RunningLoop(car.brakeNoise);
        public readonly AudioSourceHandler windSource = car.RunningLoop(car.wind);
        public readonly AudioSourceHandler crashHiSpeedSource = car.Sound(car.crashHiSpeed);
        public readonly AudioSourceHandler crashLowSpeedSource = car.Sound(car.crashLowSpeed);
        public readonly AudioSourceHandler ABSTriggerSource = car.Sound(car.ABSTrigger);
        public readonly AudioSourceHandler shiftTriggerSource = car.Sound(car.shiftTrigger);
        public readonly AudioSourceHandler shiftShotSource = car.Sound(car.shiftShot);
        /// <summary>
        /// One source per wheel in the order of car.Wheels, because OnPhysicsStep pairs wheels and
        /// sources by index.
        /// </summary>
        public readonly AudioSourceHandler[] skidSource =
        [
            .. car.Wheels.Select(wheel => car.RunningLoop(car.skid, wheel.Node.LocalPosition)),
        ];
        /// <summary>
        /// Not started here, since the clip depends on the ground under the wheel; PlayTyre picks
        /// it and starts the loop through Keep.
        /// </summary>
        public readonly AudioSourceHandler[] rollingNoiseSource =
        [
            .. car.Wheels.Select(wheel =>
                car.Sound(car.rollingNoiseGrass, wheel.Node.LocalPosition, loops: true)
            ),
        ];
    }
}
