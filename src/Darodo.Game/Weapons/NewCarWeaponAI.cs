namespace Darodo.Game;

/// <summary>Chooses and fires a computer car's weapons, for as long as the car is near the camera.</summary>
public sealed class NewCarWeaponAI : AutomaticGunner
{
    /// <summary>A car behind the camera holds its fire unless the target is at most this far behind the camera too.</summary>
    const float UnseenFightDepth = 50;

    CarWeapon? carWeapon;
    SignatureMount? signature;
    bool isSwitchedOn;

    /// <summary>While set, switching on is refused.</summary>
    public bool NonActiveFilter { get; set; }

    public void Init()
    {
        carWeapon = Node.Get<CarWeapon>();
        signature = Node.GetBelow<SignatureMount>();
        MakeRoomForPulls();
    }

    public void SetActiveState(bool b)
    {
        if (b && NonActiveFilter)
            return;
        isSwitchedOn = b;
        PartialActivate(b);
    }

    public void PartialActivate(bool b)
    {
        StartOver(b);
        carWeapon?.SetActiveState(b);
    }

    public override void ResetTarget() => carWeapon?.ResetCurrentWeapon();

    protected override void OnChosen() => signature?.TryFire();

    protected override void OnPhysicsStep()
    {
        if (!isSwitchedOn || Camera.Main?.Node is not { } eye)
            return;
        var fromCamera = Node.Position - eye.Position;
        bool isNear = fromCamera.Length() < CameraSight.Reach;
        if (isNear != IsActive)
            PartialActivate(isNear);
        if (!isNear)
            return;

        float leastDistance = MathF.Max(0, -Vector3.Dot(fromCamera, eye.Forward) - UnseenFightDepth);
        Slot(FrontSlot)?.ResetAimDistance(leastDistance);
        Slot(BackSlot)?.ResetAimDistance(leastDistance);
    }

    protected override WeaponFunctionality? Slot(int index) =>
        index switch
        {
            FrontSlot => carWeapon?.FrontWeapon,
            BackSlot => carWeapon?.BackWeapon,
            _ => null,
        };
}
