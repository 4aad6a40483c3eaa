/*
 * Late in each frame the bars are resized and turned to match the main camera, then their lengths
 * are set from carInfo. Both work from the scales recorded in OnStart, not the current ones, so
 * changes do not pile up from frame to frame.
 */
namespace Darodo.Racing;

/// <summary>The bars over one opponent. They face the camera and grow with distance, so as to stay legible.</summary>
public sealed class EnemyCarStats : Component
{
    const float FurthestGrowth = 30;

    public Node statsBckgd = null!;
    public Node healthBar = null!;
    public Node shieldBar = null!;
    public float scaleFactor = 1;
    public CarInfo? carInfo;

    Vector3 scale;
    float initHealthXScl;
    float initShieldXScl;

    public void DamageTaken(float relHealth, float relShield)
    {
        // The share applies to the starting width: at 0.5 the bar is half as wide, however often
        // this runs.
        healthBar.LocalScale = healthBar.LocalScale with { X = initHealthXScl * relHealth };
        shieldBar.LocalScale = shieldBar.LocalScale with { X = initShieldXScl * relShield };
    }

    public void EnableVisual(bool flag) =>
        statsBckgd.Require<Renderer>().Enabled =
            healthBar.Require<Renderer>().Enabled =
            shieldBar.Require<Renderer>().Enabled =
                flag;

    protected override void OnStart()
    {
        scale = Node.LocalScale;
        initHealthXScl = healthBar.LocalScale.X;
        initShieldXScl = shieldBar.LocalScale.X;
    }

    protected override void OnLateFrame()
    {
        if (Camera.Main is { } camera)
        {
            // At a scaleFactor of 1, a camera 12 away adds 12 to each axis; from 30 on the bars
            // grow no more.
            float distance = MathF.Min(Vector3.Distance(camera.Node.Position, Node.Position), FurthestGrowth);
            Node.LocalScale = scale + new Vector3(distance * scaleFactor);
            Node.Rotation = camera.Node.Rotation;
        }
        if (carInfo is { } car)
            DamageTaken(Maths.Unlerp(0, car.maxHealth, car.health), Maths.Unlerp(0, car.maxShield, car.shield));
    }
}
