namespace Darodo.Racing;

/// <summary>Chooses and fires a computer car's weapons, for as long as the car is near the camera.</summary>
public sealed class NewCarWeaponAI : AutomaticGunner
{
    /// <summary>A car behind the camera holds its fire unless the target is at most this far behind the camera too.</summary>
    const float UnseenFightDepth = 50;

    CarWeapon? carWeapon;
    SignatureMount? signature;
    bool isActive2;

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
        isActive2 = b;
        PartialActivate(b);
    }

    public void PartialActivate(bool b)
    {
        StartOver(b);
        carWeapon?.SetActiveState(b);
    }

    /// <param name="modifyAimDistance">The car is near the camera, on whichever side.</param>
    /// <param name="distance">From the camera, along its line of view.</param>
    public bool IsInCameraView(out bool modifyAimDistance, out float distance)
    {
        var eye = Camera.Main!.Node;
        var fromCamera = Node.Position - eye.Position;
        float depth = Vector3.Dot(fromCamera, eye.Forward);
        modifyAimDistance = fromCamera.Length() < CameraSight.Reach;
        distance = MathF.Abs(depth);
        return modifyAimDistance && depth > 0;
    }

    public override void ResetTarget() => carWeapon?.ResetCurrentWeapon();

    protected override void OnChosen() => signature?.TryFire();

    protected override void OnPhysicsStep()
    {
        if (!isActive2 || Camera.Main is null)
            return;
        bool inView = IsInCameraView(out bool canModifyAimDistance, out float distanceToCam);
        if (canModifyAimDistance != IsActive)
            PartialActivate(canModifyAimDistance);
        if (!canModifyAimDistance)
            return;

        float leastDistance = inView ? 0 : distanceToCam - UnseenFightDepth;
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
