/*
 * Turns the state of a car's drivetrain, wheels and brakes into volumes and pitches for its sound
 * sources. OnStart builds the sources, and the frame and physics callbacks use them from then on.
 * Brakes, the starter and volume fades are handled each frame; shifts, engine, transmission, wind
 * and tyres each physics step. Crashes are played as contacts begin. Shift sounds are driven by
 * flags on the drivetrain, which are cleared here once they have been played.
 */
using SurfaceType = Darodo.Racing.KCCarDynamics.SurfaceType;

namespace Darodo.Racing;

/// <summary>Plays a car's engine, tyres, wind and crashes from the state of its simulation.</summary>
public sealed partial class KCSoundController : Component, IFollowsController
{
    const float Inaudible = 0.01f;

    public SoundClip? engineThrottle;
    public float engineThrottleVolume = 0.35f;
    public float engineThrottlePitchFactor = 1;
    public SoundClip? engineNoThrottle;
    public float engineNoThrottleVolume = 0.35f;
    public float engineNoThrottlePitchFactor = 1;
    public SoundClip? startEngine;
    public float startEngineVolume = 1;
    public float startEnginePitch = 1;
    public Node? enginePosition;
    public SoundClip? transmission;
    public float transmissionVolume = 0.5f;
    public float transmissionVolumeReverse = 0.5f;
    public float transmissionSourcePitch = 1;
    public SoundClip? brakeNoise;
    public float brakeNoiseVolume = 0.2f;
    public SoundClip? skid;
    public float skidVolume = 1;
    public float skidPitchFactor = 1;
    public SoundClip? crashHiSpeed;
    public float crashHighVolume = 0.75f;
    public SoundClip? crashLowSpeed;
    public float crashLowVolume = 0.7f;
    public SoundClip? scrapeNoise;
    public SoundClip? ABSTrigger;
    public float aBSTriggerVolume = 0.2f;
    public SoundClip? shiftTrigger;
    public float shiftTriggerVolume = 1;
    public SoundClip? shiftShot;
    public float shiftShotVolume = 1;
    public SoundClip? wind;
    public float windVolume = 1;
    public SoundClip? rollingNoiseGrass;
    public SoundClip? rollingNoiseSand;
    public SoundClip? rollingNoiseOffroad;

    public KCCarController? carController { get; set; }

    /// <summary>
    /// Null until OnStart, which is why OnContactBegan checks it.
    /// </summary>
    Sources? sources;
    NitroBurn? flame;

    KCCarDynamics Dynamics => field ??= Node.Require<KCCarDynamics>();
    KCWheel[] Wheels => Dynamics.axles.allWheels;

    /// <summary>
    /// Gives 0 for a car without wheels.
    /// </summary>
    public float AverageWheelVelo() => KCAxles.Mean(Wheels, static wheel => wheel.wheelTireVelo);

    protected override void OnStart()
    {
        flame = Node.GetBelow<NitroBurn>();
        carController ??= Dynamics.carController;
        // Needs the wheels to be collected already, which KCAxles does in OnCreated. The number of
        // wheels must not grow afterwards, as the tyre sources are made once.
        sources = new Sources(
            this,
            enginePosition == null ? Vector3.Zero : Node.PointToLocal(enginePosition.Position)
        );
        sources.startEngineSource.pitch = startEnginePitch;
        // Hands the new handlers the scale set so far; without it their multipliers would stay at
        // 0 until the next volume change.
        ScaleWholeVolumes();
    }

    protected override void OnFrame()
    {
        if (carController != null)
            PlayBrakes(sources!, carController);
        if (Dynamics.drivetrain is { } drivetrain)
            sources!.startEngineSource.Keep(
                drivetrain.startEngine && drivetrain.rpm < drivetrain.minRPM,
                startEngineVolume
            );
        // Moves the scale alone; the continuous sounds take it up when their volumes are next
        // written.
        if (isChanging)
            isChanging = ChangeVolumeBy(changeSpeed * Clock.Delta);
    }

    protected override void OnPhysicsStep()
    {
        if (Dynamics.drivetrain is { } drivetrain)
        {
            PlayShifts(sources!, drivetrain);
            PlayEngine(sources!, drivetrain);
            PlayTransmission(sources!.transmissionSource, drivetrain);
        }
        // Grows with speed and is capped at 1: a velo of 50 gives 0.3 with windVolume at 1.
        sources!.windSource.volume = Maths.Saturate(MathF.Abs(Dynamics.velo) * windVolume * 0.006f);
        for (int i = 0; i < Wheels.Length; i++)
            PlayTyre(Wheels[i], sources.skidSource[i], sources.rollingNoiseSource[i]);
    }

    protected override void OnContactBegan(Contact contact)
    {
        if (sources == null || contact.PointCount == 0 || contact.Own.Node.Layer == Layers.Wheel)
            return;
        var velocity = contact.RelativeVelocity;
        // A glancing hit counts half, and one whose direction has a cosine of 0.5 or more to the
        // normal counts in full.
        float headOn = MathF.Min(MathF.Abs(Vector3.Dot(velocity.Unit(), contact.Normal)) + 0.5f, 1);
        // Speed counts in full from 10 up. At 8 with a cosine of 0.2 the factor is 0.8 * 0.7 =
        // 0.56, which plays the low-speed crash alone.
        float volumeFactor = Maths.Saturate(velocity.Length() * 0.1f) * headOn;
        // A factor above 0.9 plays both crash sounds together. Neither is restarted while it still
        // plays, so a run of contacts does not stutter.
        if (volumeFactor > 0.9f && !sources.crashHiSpeedSource.isPlaying)
            sources.crashHiSpeedSource.Play(volumeFactor * crashHighVolume);
        if (!sources.crashLowSpeedSource.isPlaying)
            sources.crashLowSpeedSource.Play(volumeFactor * crashLowVolume);
    }

    void PlayBrakes(Sources all, KCCarController controller)
    {
        // The flag may stay set for many frames, so the sound is repeated only after it has run
        // out.
        if (controller.ABSTriggered && !all.ABSTriggerSource.isPlaying)
            all.ABSTriggerSource.Play(aBSTriggerVolume);
        // The product of brake and wheel speed is capped before brakeNoiseVolume scales it: full
        // brake at 5 gives 0.5 * 0.2 = 0.1.
        all.brakeNoiseSource.volume =
            Maths.Saturate(controller.brake * MathF.Abs(AverageWheelVelo()) * 0.1f) * brakeNoiseVolume;
    }

    void PlayShifts(Sources all, KCDrivetrain drivetrain)
    {
        if (drivetrain.shiftTriggered)
        {
            all.shiftTriggerSource.Play(shiftTriggerVolume);
            // Cleared so that one shift sounds once, while soundPlayed tells the drivetrain that
            // it was heard.
            drivetrain.shiftTriggered = false;
            drivetrain.soundPlayed = true;
        }
        // The shot belongs to the flame: without a NitroBurn below the car, gearShift is left as
        // it stands.
        if (flame == null || !drivetrain.gearShift)
            return;
        flame.AnimateFire();
        all.shiftShotSource.Play(shiftShotVolume);
        drivetrain.gearShift = false;
    }

    void PlayEngine(Sources all, KCDrivetrain drivetrain)
    {
        // The two loops cross-fade with the throttle. At half revs and full throttle the
        // off-throttle loop is silent, the other plays at 0.5 * 1.2 * 0.35 = 0.21, and its pitch
        // is 0.5 + 0.5 = 1. The added 0.2 keeps some of the throttle loop at closed throttle.
        // maxRPM must not be 0.
        float revs = drivetrain.rpm / drivetrain.maxRPM;
        all.engineNoThrottleSource.volume = Maths.Saturate(
            revs * (1 - drivetrain.throttle) * engineNoThrottleVolume
        );
        all.engineNoThrottleSource.pitch = revs * engineNoThrottlePitchFactor + 0.5f;
        all.engineThrottleSource.volume = Maths.Saturate(
            revs * (drivetrain.throttle + 0.2f) * engineThrottleVolume
        );
        all.engineThrottleSource.pitch = revs * engineThrottlePitchFactor + 0.5f;
    }

    void PlayTransmission(AudioSourceHandler whine, KCDrivetrain drivetrain)
    {
        // A ratio of 0 has to leave here, as the volume below is divided by a value made from it.
        if (drivetrain.clutch.GetClutchPosition() == 0 || drivetrain.ratio == 0)
        {
            whine.Reset();
            return;
        }
        // It is 1 when the ratio equals lastGearRatio. A ratio twice that halves the volume and
        // doubles the pitch; closing the throttle takes off a further quarter, so 0.5 becomes 0.5
        // * 0.75 / 2 = 0.1875.
        float shortness = MathF.Abs(drivetrain.ratio / drivetrain.lastGearRatio);
        float loudest = drivetrain.ratio < 0 ? transmissionVolumeReverse : transmissionVolume;
        whine.volume = Maths.Saturate(loudest * (1 - 0.25f * (1 - drivetrain.throttle)) / shortness);
        whine.pitch = shortness * MathF.Abs(drivetrain.differentialSpeed * 0.01f) * transmissionSourcePitch;
    }

    void PlayTyre(KCWheel wheel, AudioSourceHandler squeal, AudioSourceHandler rumble)
    {
        float slip = MathF.Abs(wheel.slipVelo) * 0.035f;
        squeal.pitch = skidPitchFactor;
        // Tyres squeal on track alone: a slip of 20 gives 0.7, capped by skidVolume.
        squeal.volume = wheel.surfaceType == SurfaceType.track ? Maths.Clamp(slip, 0, skidVolume) : 0;
        // Compares the volume after the car's scale, so a squeal too faint to hear is cut to
        // exactly 0.
        if (squeal.source.Volume <= Inaudible)
            squeal.Reset();

        // Null, for a surface not listed or a clip not assigned, stops the loop below and leaves
        // the old clip in place.
        var clip = wheel.surfaceType switch
        {
            SurfaceType.grass => rollingNoiseGrass,
            SurfaceType.sand => rollingNoiseSand,
            SurfaceType.offroad => rollingNoiseOffroad,
            _ => null,
        };
        // Assigned just on a change, and before Keep, so that a loop started there has the right
        // clip.
        if (clip != null && clip != rumble.source.Clip)
            rumble.source.Clip = clip;
        float volume = Maths.Saturate(MathF.Abs(wheel.angularVelocity) * 0.01f + slip);
        // A wheel in the air or turning too slowly is muted but keeps its loop running; a missing
        // clip stops it.
        rumble.Keep(clip != null, wheel.onGroundDown && volume > Inaudible ? volume : 0);
    }
}
