/*
 * Watches the player's car frame by frame, called from the main controller. CheckWrongWay samples
 * the distance covered and passes small losses to LoseGround, which sums them until the warning
 * shows and the car may be respawned. FindPlayerLane turns the offset from the road's line into
 * LaneIndx and, online, hands it to TrackRecord to store.
 */
namespace Darodo.Racing;

// What the driver watches on the player's car: the lane, driving the wrong way, and the run to be replayed online.
public sealed partial class AIDriverController
{
    const float SampleSeconds = 0.1f;
    const float Teleport = 30; // metres in one sample
    const float WrongWayAfter = 40; // metres lost
    const float RecordEvery = 40; // metres

    /// <summary>Driving the wrong way respawns the car.</summary>
    public bool noBackwardDriving;

    /// <summary>
    /// The lowest float makes the first sample count as a gain, not a loss.
    /// </summary>
    float prevCarDist = float.MinValue;
    float deltaDistance;
    float timer;
    int backToForvard;
    float prevRecordDist;

    public void TrackRecord(float deviation, float speed)
    {
        float distance = Hub.GetCurrentCarDistance(0);
        if (distance - prevRecordDist <= RecordEvery)
            return;
        PlayerStatistics.Instance.RoadHandler_W.Add(
            new RoadPoint
            {
                distance = distance,
                speed = Maths.Clamp(speed, 30, 400),
                deviation = Maths.Clamp(deviation, -12, 12),
            }
        );
        prevRecordDist = distance;
    }

    static void ShowWrongWay(bool show) => guicontrollers.instance.IfAlive()?.setWrongWay(show);

    void FindPlayerLane()
    {
        var vector = CarDeviationVector();
        float deviation = vector.Length() * Maths.Sign(vector.Y);
        LaneIndx = deviation switch
        {
            > LaneWidth => RightLane,
            < -LaneWidth => LeftLane,
            _ => CentreLane,
        };
        if (IsOnline)
            TrackRecord(deviation, CarSpeed);
    }

    void CheckWrongWay()
    {
        if (Clock.Now <= timer)
            return;
        timer = Clock.Now + SampleSeconds;
        float nextCarDist = Hub.GetCurrentCarDistance(0);
        float lost = prevCarDist - nextCarDist;
        prevCarDist = nextCarDist;
        // A step back of 30 m or more is taken as a jump and changes neither the sum nor the count
        // of gains.
        if (lost is > 0 and < Teleport)
            LoseGround(lost);
        else if (lost < -0.1f)
        {
            deltaDistance = 0;
            if (++backToForvard >= 2)
                ShowWrongWay(false);
        }
    }

    void LoseGround(float metres)
    {
        backToForvard = 0;
        deltaDistance += metres;
        // Losing 3 m a sample, the car passes the limit on the 14th sample, with 42 m.
        if (deltaDistance <= WrongWayAfter)
            return;
        ShowWrongWay(true);
        // Without a respawn the sum stays, so each further loss shows the warning again until a
        // gain clears it.
        if (!noBackwardDriving || !carInfo.CanBeRespawned())
            return;
        carInfo.respawnBehaviour?.StartRespawn(restoreHealth: false, addForce: false);
        deltaDistance = 0;
    }
}
