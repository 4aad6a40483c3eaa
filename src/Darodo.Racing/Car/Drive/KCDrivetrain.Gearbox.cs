namespace Darodo.Racing;

// Gear changes and the automatic clutch. A change opens the clutch, passes through neutral and closes it again.
public sealed partial class KCDrivetrain
{
    const float SettledSpeedDiff = 50; // radians per second across the clutch
    const float CrawlingSpeed = 3; // m/s

    /// <summary>Reverse gears, one 0 for neutral, then the forward gears.</summary>
    public float[] gearRatios = [-2.66f, 0, 2.66f, 1.91f, 1.39f, 1, 0.71f];

    /// <summary>A gated lever: manual, and every change is immediate.</summary>
    public bool shifter;
    public bool automatic = true;
    public bool autoReverse = true;
    public float shiftDownRPM = 2000;
    public float shiftUpRPM; // 0: at peak power
    public float shiftTime = 0.5f;

    public bool autoClutch = true;
    public float engageRPM = 1500;
    public float disengageRPM = 1000;
    public float clutchMaxTorque;

    // Indices into gearRatios.
    public int gear = 1;
    public int firstReverse;
    public int neutral = 1;
    public int first = 2;

    public float lastGearRatio;
    public bool changingGear;
    public bool CanShiftAgain = true;
    public float clutchEngageSpeed; // seconds from open to closed

    // For the sounds, which clear the first and the last, and set the second.
    public bool shiftTriggered;
    public bool soundPlayed;
    public bool gearShift;

    int nextGear;
    int lastGear;
    bool shiftImmediately;
    float? lastShiftTime; // when the running change began
    float ShiftDelay; // when the automatic last chose a gear
    float clutchPosition;
    bool engaging;

    bool IsClutchPedalDown => carController is { clutchInput: not 0 };
    bool IsClutchSettled => clutch.clutch_position != 0 && !engaging;

    /// <summary>Ignored for a gear that is not there, during a change, and while a manual clutch is not open.</summary>
    public void Shift(int m_gear)
    {
        if (
            m_gear < 0
            || m_gear >= gearRatios.Length
            || changingGear
            || (!autoClutch && clutch.clutch_position != 0)
        )
            return;
        soundPlayed = false;
        changingGear = true;
        nextGear = m_gear;
        shiftImmediately =
            shifter || m_gear == neutral || (gear == neutral && (m_gear == first || m_gear == firstReverse));
    }

    public void CalcClutchTorque() =>
        clutchMaxTorque = clutch.maxTorque = MathF.Round(1.6f * maxNetTorque) * powerMultiplier;

    public void DisengageClutch() => clutchPosition = clutch.clutch_position = 0;

    /// <summary>At low revs the clutch slips so as not to drag the engine down; at high revs it just closes.</summary>
    public void EngageClutch()
    {
        int direction = 1;
        clutchEngageSpeed = 0.1f;
        if (rpm < maxPowerRPM / 2)
        {
            float dragShare = netTorqueImpulse == 0 ? 0 : clutchDragImpulse / netTorqueImpulse;
            clutchEngageSpeed = Maths.Clamp(dragShare, 2 * Clock.StepLength, 1);
            direction = clutchDragImpulse < netTorqueImpulse || netTorque < 1 ? 1 : -1;
        }
        float eagerness = throttle > idlethrottle ? throttle : 1;
        clutchPosition = clutch.clutch_position = Maths.Saturate(
            clutchPosition + direction * Clock.Delta / clutchEngageSpeed * eagerness
        );
        engaging = clutchPosition < 1;
        changingGear &= engaging;
    }

    public void DoGearShifting()
    {
        if (shiftImmediately)
        {
            gear = nextGear;
            shiftTriggered |= gear != neutral;
            changingGear = false;
            return;
        }
        if (automatic && throttle > 1.1f * idlethrottle)
            return;

        lastShiftTime ??= Clock.Now;
        float progress = (Clock.Now - lastShiftTime.Value) / shiftTime;
        if (progress < 1)
            DisengageClutch();
        if (progress >= 0.66f)
        {
            gearShift |= nextGear >= 2 && nextGear != lastGear;
            lastGear = gear = nextGear;
            shiftTriggered |= !soundPlayed;
        }
        else if (progress >= 0.33f)
            gear = neutral;
        if (progress >= 1 && (rpm < engageRPM || IsClutchPedalDown))
            changingGear = false;
    }

    void SetUpGearbox()
    {
        if (shiftUpRPM == 0)
            shiftUpRPM = maxPowerRPM;
        if (shiftTime == 0)
            shiftTime = 0.5f;
        if (Array.LastIndexOf(gearRatios, 0f) is >= 0 and var found)
        {
            firstReverse = found - 1;
            neutral = found;
            first = found + 1;
        }
        else
            TqDebug.LogError(
                $"KestleCar: Neutral gear (a gear with value 0) is missing in gearRatios array. Neutral gear is mandatory ({Node.Name})"
            );
        lastGearRatio = gearRatios.LastOrDefault() * finalDriveRatio;
    }

    void WorkClutch()
    {
        if (!autoClutch)
            return;
        bool isHeldOpen = IsClutchPedalDown || carController is { handbrakeInput: not 0 };
        if ((rpm >= engageRPM || engaging) && !isHeldOpen && clutch.clutch_position != 1 && ratio != 0)
            EngageClutch();
        if (rpm <= disengageRPM && !engaging)
            DisengageClutch();
    }

    void WorkGearbox()
    {
        if (changingGear)
            DoGearShifting();
        else
            lastShiftTime = null;
        if (!automatic)
            return;

        autoClutch = true;
        CanShiftAgain |= Clock.Now - ShiftDelay >= 1.5f * shiftTime;
        if (changingGear || !IsClutchSettled || DueGear() is not { } due)
            return;

        bool shifts = CanShiftAgain && OnGround();
        if (shifts)
            Shift(due);
        // A higher gear that is refused starts the delay afresh.
        if (shifts || rpm >= shiftUpRPM)
        {
            CanShiftAgain = false;
            ShiftDelay = Clock.Now;
        }
    }

    int? DueGear()
    {
        int higher = gearRatios[gear] > 0 ? 1 : -1;
        if (rpm >= shiftUpRPM)
        {
            bool grips = MathF.Abs(slipRatio / idealSlipRatio) <= 1;
            return gear < gearRatios.Length - 1 && grips && clutch.speedDiff < SettledSpeedDiff
                ? gear + higher
                : null;
        }
        bool hasLowerGear = gear >= 1 && gear != first && gear != firstReverse && gear != neutral;
        if (rpm > shiftDownRPM || !hasLowerGear || MathF.Abs(clutch.speedDiff) >= SettledSpeedDiff)
            return null;
        return velo < CrawlingSpeed ? first : gear - higher;
    }
}
