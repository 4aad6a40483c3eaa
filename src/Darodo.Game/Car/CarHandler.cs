namespace Darodo.Game;

/// <summary>Joins a race car's physics, driver and weapons.</summary>
public sealed class CarHandler : Component
{
    // TODO: everything but what the car's looks need.
    public float BrakeInput => Node.Get<KCCarDynamics>()?.carController?.brakeInput ?? 0;
    public float HandBrakeInput => Node.Get<KCCarDynamics>()?.carController?.handbrakeInput ?? 0;

    public enum ActionPart
    {
        Motor,
        Life,
        Weapon,
        Nitro,
        All,
        AllButMotor,
    }

    public bool isPlayer;
    public float wallDamagePercent;
    public CarInfo carInfo = null!;
    public AIDriverController aiDriverController = null!;
    public float RAM { get; set; }
    public bool IsActive { get; set; }
    public float MaxSpeed => 60;
    public float SteerInput => 0;
    public bool IsGearBackward => false;

    public float GetSpeed() => 0;

    public void SetGlobalActivity(ActionPart part, bool b) { }

    public void SetLocalActivity(ActionPart part, bool b) { }

    public void SetDelayedGlobalActivity(ActionPart part, bool b, float time) { }

    public void SetPlayerAutoPlay(bool b) { }

    public void SwitchPlayerAuto() { }

    public void MoveAfterFinish() { }

    public void StopMotor(float waitTime) { }

    public void ConsiderNoBrakes(bool b) { }

    public void ConsderNoAutoreverse(bool b) { }
}
