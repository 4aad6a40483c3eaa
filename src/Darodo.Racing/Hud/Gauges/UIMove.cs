/*
 * Works out one shared offset and one shared rotation from the player's car in each late frame,
 * and adds them to the rest pose that OnStart took of each group. Zoom, Roll and Shake react to
 * the change since the last frame and so keep the previous value, while FollowYaw compares the car
 * with the camera. While the game is paused or the car is gone, the groups stay as they are.
 */
namespace Darodo.Racing;

/// <summary>Makes the groups of the race screen lean and bob with the player's car. Offsets are in world units.</summary>
public sealed class UIMove : Component
{
    public Node bottomUI = null!;
    public Node bottomLeftUI = null!;
    public Node bottomRightUI = null!;
    public Node topUI = null!;
    public Node topLeftUI = null!;
    public Node topRightUI = null!;
    public bool zoomOn = true;
    public float zoomOffsetCoef = 0.1f;
    public float zoomDump = 2;
    public bool rotationOn = true;
    public float angleMax = 3;
    public bool rollOn = true;
    public float rollDump = 10;
    public bool shakeOn = true;
    public bool inverseShake;
    public float offsetMax = 0.03f;
    public float shakeDump = 5;

    UIElement[] uiElement = [];
    KCDrivetrain? drivetrain;
    Vector3 position;
    Vector3 rotation;
    float lastSpeed;
    float lastAngle;
    float lastHeight;

    protected override void OnStart()
    {
        uiElement = Array.ConvertAll(
            [bottomUI, bottomLeftUI, bottomRightUI, topUI, topLeftUI, topRightUI],
            group => new UIElement(group, group.LocalPosition, group.LocalEuler)
        );
        drivetrain = Find.Tagged(Tags.Player)?.Get<KCDrivetrain>();
        if (drivetrain is not null)
        {
            // Without these starting values the first frame would take the car's whole roll and
            // height for a sudden change.
            lastAngle = drivetrain.Node.Euler.Z;
            lastHeight = drivetrain.Node.Position.Y;
        }
    }

    protected override void OnLateFrame()
    {
        if (!drivetrain.IsAlive() || GlobalClass.Instance.isPause)
            return;
        var angles = drivetrain.Node.DrawRotation.ToEuler();
        // A switch that is off only stops the updates; the offset reached by then stays applied.
        if (zoomOn)
            Zoom(zoomOffsetCoef * MathF.Abs(drivetrain.wheelTireVelo) * Maths.KmhPerMps);
        if (rotationOn)
            FollowYaw(angles.Y);
        if (rollOn)
            Roll(angles.Z);
        if (shakeOn)
            Shake(drivetrain.Node.DrawPosition.Y);
        foreach (var (group, rest, restRotation) in uiElement)
        {
            var moved = rest + position / WidgetRoot.WorldUnitsPerUnit;
            // X keeps its current value, so a sideways move made elsewhere is not overwritten.
            group.LocalPosition = moved with { X = group.LocalPosition.X };
            group.LocalEuler = restRotation + rotation;
        }
    }

    void Zoom(float nextSpeed)
    {
        // The target is the drop in scaled speed, so it is negative while speeding up and 0 at a
        // steady speed. Going from 10 to 10.2 gives -0.2.
        position.Z = Maths.Lerp(position.Z, lastSpeed - nextSpeed, Clock.Delta * zoomDump);
        lastSpeed = nextSpeed;
    }

    void FollowYaw(float yaw)
    {
        if (Camera.Main is not { } camera || CamSmoothFollow.instance is not { } follow)
            return;
        // A turn of 10 degrees away from the camera counts as 3 with the default angleMax.
        float target = Maths.Clamp(Maths.TurnBetween(camera.Node.Euler.Y, yaw), -angleMax, angleMax);
        rotation.Y = Maths.LerpAngle(rotation.Y, target, follow.rotationDamping * 0.52f * Clock.Delta);
    }

    void Roll(float nextAngle)
    {
        rotation.Z = Maths.LerpAngle(rotation.Z, nextAngle - lastAngle, Clock.Delta * rollDump);
        lastAngle = nextAngle;
    }

    void Shake(float height)
    {
        // The limit keeps a jump or a respawn from throwing the groups far: a rise of 0.5 counts
        // as 0.03 by default.
        float rise = Maths.Clamp(height - lastHeight, -offsetMax, offsetMax);
        position.Y = Maths.Lerp(position.Y, inverseShake ? -rise : rise, Clock.Delta * shakeDump);
        lastHeight = height;
    }

    readonly record struct UIElement(Node uiTransform, Vector3 guiInitPosition, Vector3 rotation);
}
