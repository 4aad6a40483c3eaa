/*
 * Turns throttle and engine speed into torque each physics step, and keeps the engine between
 * stalling and its top speed. RegulateIdle sets the idle throttle from the rpm of the step before;
 * RunEngine then adds up engine, friction and starter torque and leaves netTorqueImpulse for
 * DriveWheels, which changes engineAngularVelo. That change reaches rpm only in the next step's
 * LimitEngineSpeed. CalcIdleThrottle must run first, as idling and the starter use its results.
 */
namespace Darodo.Racing;

// The running engine: idle, starter, speed cap and rev limiter.
public sealed partial class KCDrivetrain
{
    const float StarterPulse = 0.1f; // seconds
    const float StarterPause = 0.2f;

    public float minRPM = 1000;
    public float maxRPM = 6000;
    public bool canStall;
    public bool revLimiter;

    /// <summary>Seconds for which the limiter cuts the throttle; 0 holds the engine at the limit instead.</summary>
    public float revLimiterTime = 0.1f;
    public bool startEngine;

    public float rpm;
    public float engineAngularVelo;
    public float currentPower; // CV
    public float torque;
    public float frictionTorque;
    public float netTorque;
    public float startTorque;
    public float idlethrottle;
    public bool revLimiterTriggered;
    public bool revLimiterReleased;

    float netTorqueImpulse;
    float idlethrottleMinRPMDown;
    float idleNetTorque;
    float startThrottle;
    float nextStartImpulse;
    float pulseEnd;
    float timer;

    public void StartEngine() => engineAngularVelo = 1.5f * minRPM * RPM2angularVelo;

    /// <summary>Finds the least throttle that covers the friction at idle.</summary>
    public void CalcIdleThrottle()
    {
        float friction = CalcEngineFrictionTorque(powerMultiplier, minRPM);
        float available = CalcEngineTorque(powerMultiplier, minRPM);
        idleNetTorque = available - friction;
        // Rounded up to four decimals so that it does not fall short of the friction: 20 of 150 N
        // m gives 0.1334.
        idlethrottle = idlethrottleMinRPMDown =
            available > friction ? MathF.Ceiling(friction / available * 10000) / 10000 : 1;
    }

    void RegulateIdle()
    {
        bool isNearIdle = rpm <= minRPM + 0.05f * maxRPM;
        // The full idle throttle up to minRPM, then less: with the default limits 0.4 of it at
        // 1300 rpm, and none above.
        idlethrottle = isNearIdle
            ? (minRPM + 500 - MathF.Max(rpm, minRPM)) * 0.002f * idlethrottleMinRPMDown
            : 0;
    }

    void RunEngine()
    {
        currentPower = CalcEnginePower(rpm, true, powerMultiplier);
        torque = velo < maxAllwdVelo ? CalcEngineTorque(powerMultiplier, rpm) * (throttle + startThrottle) : 0;
        frictionTorque = CalcEngineFrictionTorque(powerMultiplier, rpm);
        netTorque = rpm < StalledRpm ? 0 : torque - frictionTorque;
        RunStarter();
        netTorqueImpulse = (netTorque + startTorque) * Clock.Delta;
        LimitEngineSpeed();
    }

    void RunStarter()
    {
        startTorque = 0;
        startThrottle = MathF.Max(0, 1 - rpm / minRPM);
        if (rpm >= minRPM || !startEngine)
            return;
        if (Clock.Now <= nextStartImpulse)
        {
            pulseEnd = 0;
            return;
        }
        if (pulseEnd == 0)
            pulseEnd = Clock.Now + StarterPulse;
        // The pulse ends here, but this step still gets its torque; the pause branch then clears
        // pulseEnd so that a new pulse can begin.
        if (Clock.Now > pulseEnd)
            nextStartImpulse = Clock.Now + StarterPause;
        startThrottle = 1;
        startTorque = idleNetTorque;
    }

    void LimitEngineSpeed()
    {
        float fastest = maxRPM * RPM2angularVelo;
        if (engineAngularVelo < fastest)
            engineAngularVelo = MathF.Max(engineAngularVelo, canStall ? 0 : minRPM * RPM2angularVelo);
        else if (revLimiter && revLimiterTime == 0)
            engineAngularVelo = fastest;
        else
            revLimiterTriggered = true;
        rpm = engineAngularVelo * angularVelo2RPM;
    }

    void RunRevLimiter()
    {
        revLimiterReleased = false;
        // LimitEngineSpeed also sets the flag when there is no limiter, so it is dropped here.
        revLimiterTriggered &= revLimiter;
        if (!revLimiterTriggered)
            return;
        timer += Clock.Delta;
        if (timer >= revLimiterTime)
        {
            timer = 0;
            revLimiterTriggered = false;
            // True for a single step, since the next call clears it.
            revLimiterReleased = true;
        }
    }
}
