namespace Darodo.Racing;

/// <summary>"Two": slides along the car's right side, close to the ground.</summary>
public sealed class StartCamera2 : StartShot
{
    protected override void OnStart()
    {
        Frame(new(4.4f, 0.5f, 1), pitch: -10, yaw: -90);
        targetVelocity = Node.Right * -3;
    }
}
