namespace Darodo.Racing;

/// <summary>"Three": looks down on the car and backs away along it.</summary>
public sealed class StartCamera3 : StartShot
{
    protected override void OnStart()
    {
        Frame(new(0, 4, -1.2f), pitch: 70, yaw: 0);
        targetVelocity = playerTransform.Forward * -3;
    }
}
