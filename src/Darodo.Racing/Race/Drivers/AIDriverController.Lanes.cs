namespace Darodo.Racing;

// Which of three lanes to drive in: the centre while it is clear, else the least dangerous neighbour.
public sealed partial class AIDriverController
{
    const int NoLane = -1;
    const int CentreLane = 0;
    const int LeftLane = 1;
    const int RightLane = 2;
    const float StartingLaneSeconds = 15;
    const float Hopeless = -0.5f;

    /// <summary>How much each lane appeals, by the lane that the car is in.</summary>
    static readonly float[][] Interests =
    [
        [1, 0.5f, 0.5f],
        [0.5f, 1, 0.25f],
        [0.5f, 0.25f, 1],
    ];

    // Set by the car's triggers.
    public bool collisionDanger;
    public int overtake; // 1: something on the right; -1: on the left
    public bool strike;

    /// <summary>The car's weapons are on, and it may ram.</summary>
    public bool aggressionIsOn;
    public float keepDecisionTime = 2;

    readonly DangerHandler danger = new(3);
    float[] interest = new float[3];
    List<AIDriverController> carAIControllers = [];
    bool allowAggress;
    float actBeginTime;
    float aggrTimer;

    /// <summary>A bit for each lane that an attacker aims along.</summary>
    int laneSuperpos;

    public delegate void DangerDetectionEvent(int carIndex);

    /// <summary>A driver is looking ahead; hazards answer through its <see cref="DetectForwardDangers"/>.</summary>
    public static event DangerDetectionEvent? ExternalDangerDetection;

    /// <summary>0 centre, 1 left, 2 right; -1 for a player who has not been placed yet.</summary>
    public int LaneIndx { get; set; }

    public void SetLaneToOrigin() => LaneIndx = isPlayer ? NoLane : CentreLane;

    public void ResetInitLanes() =>
        LaneIndx = isPlayer
            ? NoLane
            : carInfo.carGridIndex switch
            {
                0 => CentreLane,
                var slot when slot % 2 == 0 => LeftLane,
                _ => RightLane,
            };

    public void SetAimedLane(int indx)
    {
        if (danger.IsIndexOK(indx))
            laneSuperpos |= 1 << indx;
    }

    public void RemoveAimedLane() => laneSuperpos = 0;

    public void ForcedLaneChange(bool rightOvertake) =>
        LaneIndx = (LaneIndx, rightOvertake) switch
        {
            (CentreLane, true) => RightLane,
            (CentreLane, false) => LeftLane,
            (LeftLane, true) or (RightLane, false) => CentreLane,
            _ => LaneIndx,
        };

    /// <param name="distance">Metres into the lap.</param>
    /// <param name="speed">In km/h. The slower the thing, the further ahead it counts.</param>
    public void DetectForwardDangers(int laneIndx, float distance, float speed)
    {
        float gap = distance - Hub.GetCarUniformDistance(CarIndex);
        if (gap < -2)
            return;
        float own = CarSpeed == 0 ? 0.01f : CarSpeed;
        float horizon = own > speed ? ((own - speed) / own + 1) * 20 : 20;
        danger[laneIndx] = Maths.Clamp(2 - gap / horizon, 0, 1.2f);
    }

    public void LaneAI()
    {
        if (Clock.Now <= actBeginTime + keepDecisionTime)
        {
            aggrTimer = Clock.Now + keepDecisionTime;
            return;
        }
        allowAggress = true;
        if (!currentWayPoint.multiLane && driverType != DriverType.Tutorial)
        {
            LaneIndx = CentreLane;
            return;
        }
        FillInInterests();
        FillInDangers();
        if (RefreshLane() < Hopeless)
            aggrTimer = Clock.Now + keepDecisionTime;
    }

    /// <summary>At most once a second, perhaps holds the lane to ram the car ahead, or swerves into the one alongside.</summary>
    public void AggressionAI()
    {
        if (!allowAggress)
            return;
        allowAggress = false;
        bool hasVictimAhead = strike;
        strike = false;
        if (Clock.Now <= aggrTimer)
            return;
        aggrTimer = Clock.Now + 1;
        if (Rng.Int(0, 101) >= 40)
            return;
        if (hasVictimAhead || overtake != 0)
            actBeginTime = Clock.Now;
        if (overtake != 0)
            ForcedLaneChange(overtake == 1);
        overtake = 0;
    }

    public void AvoidanceAI()
    {
        int lane = laneSuperpos switch
        {
            0b001 => Rng.Int(LeftLane, RightLane + 1),
            0b010 or 0b011 => RightLane,
            0b100 or 0b101 => LeftLane,
            0b110 => CentreLane,
            _ => NoLane,
        };
        if (lane != NoLane)
        {
            LaneIndx = lane;
            allowAggress = false;
            actBeginTime = Clock.Now;
        }
    }

    void ChooseLane()
    {
        if (driverType == DriverType.SimpleMultiplayer)
            AvoidanceAI();
        if (aggressionIsOn)
            AggressionAI();
        LaneAI();
    }

    void FillInInterests()
    {
        if (danger.IsIndexOK(LaneIndx))
            interest = Interests[LaneIndx];
    }

    void FillInDangers()
    {
        danger.ResetDangerList();
        foreach (var other in carAIControllers)
        {
            if (other.IsAlive() && other.Node.ActiveInTree)
                DetectForwardDangers(other.LaneIndx, Hub.GetCarUniformDistance(other.CarIndex), other.CarSpeed);
        }
        if (driverType != DriverType.Tutorial)
            ExternalDangerDetection?.Invoke(CarIndex);
        if (collisionDanger)
            danger[LaneIndx] = 2;
        if (overtake != 0)
            DetectSideDangers(overtake == 1);
    }

    void DetectSideDangers(bool rightOvertake)
    {
        var (near, far) = rightOvertake ? (RightLane, LeftLane) : (LeftLane, RightLane);
        danger[near] += 0.3f;
        if (LaneIndx == far)
            danger[CentreLane] += 0.3f;
    }

    /// <returns>How good the best lane within reach is.</returns>
    float RefreshLane()
    {
        int side = LaneIndx switch
        {
            CentreLane => BetterSide(),
            LeftLane => LeftLane,
            _ => RightLane,
        };
        int choice = changePropability(side) > changePropability(CentreLane) ? side : CentreLane;
        float best = changePropability(choice);
        if (best > Hopeless)
            LaneIndx = danger[CentreLane] == 0 ? CentreLane : choice;
        return best;
    }

    int BetterSide()
    {
        if (changePropability(LeftLane) == changePropability(RightLane))
            return Rng.Int(1, 10) % 2 + 1;
        return changePropability(LeftLane) > changePropability(RightLane) ? LeftLane : RightLane;
    }

    /// <summary>How good a lane is, all told.</summary>
    float changePropability(int lane) => interest[lane] - danger[lane];

    /// <summary>The danger in each lane, which only rises during one scan.</summary>
    sealed class DangerHandler(int laneNumber)
    {
        readonly float[] danger = new float[Math.Abs(laneNumber)];

        public float this[int index]
        {
            get => IsIndexOK(index) ? danger[index] : 0;
            set
            {
                if (IsIndexOK(index) && value > danger[index])
                    danger[index] = value;
            }
        }

        public bool IsIndexOK(int indx) => indx >= 0 && indx < danger.Length;

        public void ResetDangerList() => Array.Clear(danger);
    }
}
