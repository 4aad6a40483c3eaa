namespace Darodo.Racing;

/// <summary>The sight that slides onto the player's target. It is red while the player cannot shoot.</summary>
public sealed partial class AimGUIDynamic : AimGUIBase
{
    const float NearDistance = 15;
    const float FarDistance = 115;

    public static AimGUIDynamic? instance { get; private set; }

    /// <summary>Its local z is the cursor's distance from <see cref="menuCamera"/>.</summary>
    public Node parent = null!;
    public Camera menuCamera = null!;
    public float nearScale = 1;
    public float farScale = 1;
    public Sprite? sprite;
    public Sprite? staticAimSprite;

    /// <summary>Off while the player looks back.</summary>
    public bool globalActivity = true;

    bool hasAmmo;
    bool fightIsActive;

    bool CanShoot => hasAmmo && fightIsActive;

    public void Init() => instance = this;

    public void SetHasAmmo(bool hasAmmo_)
    {
        hasAmmo = hasAmmo_;
        ChangeState();
    }

    public void SetIsActiveFight(bool fightIsActive_)
    {
        fightIsActive = fightIsActive_;
        ChangeState();
    }

    public void ActivateAim(bool enable) => globalActivity = enable;

    public void SetVisible(bool b) => Node.Active = b;

    public void SetAimCursor(bool isAiming, Node? aimTarget, float aimingSpeedCoef)
    {
        var (place, size) = (Vector3.Zero, nearScale);
        // A target that the player has just overtaken is still held, and would project mirrored.
        if (
            globalActivity
            && CanShoot
            && isAiming
            && aimTarget.IsAlive()
            && Camera.Main?.WorldToViewport(aimTarget.DrawPosition) is { Z: > 0 } seen
        )
            (place, size) = (OnCursorPlane(seen), SizeFor(aimTarget));
        Translate(Node.LocalPosition, place, aimingSpeedCoef);
        Resize(Node.LocalScale, new(size), aimingSpeedCoef);
    }

    protected override void OnEnabled() => Node.LocalScale = new(nearScale);

    protected override void OnDestroyed()
    {
        if (instance == this)
            instance = null;
        TqDebug.Log("AimGUIDynamic detroyed");
    }

    Vector3 OnCursorPlane(Vector3 viewport)
    {
        float height =
            2 * parent.LocalPosition.Z * MathF.Tan(menuCamera.FieldOfView / 2 * Maths.DegreesToRadians);
        return new((viewport.X - 0.5f) * height * menuCamera.Aspect, (viewport.Y - 0.5f) * height, 0);
    }

    float SizeFor(Node target)
    {
        if (SceneManager.Instance?.cars is not [var player, ..])
            return nearScale;
        float distance = Vector3.Distance(player.Node.Position, target.Position);
        return nearScale + (distance - NearDistance) / (FarDistance - NearDistance) * (farScale - nearScale);
    }

    void ChangeState()
    {
        if (sprite is null)
            return;
        sprite.Color = CanShoot ? Color.White : Color.Red;
        staticAimSprite?.Color = sprite.Color;
        if (!CanShoot)
        {
            Node.LocalPosition = Vector3.Zero;
            Node.LocalScale = new(nearScale);
        }
    }
}
