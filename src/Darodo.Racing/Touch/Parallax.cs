/*
 * Eases a node sideways from its starting place, which OnStart saves so that the shifts don't add
 * up.
 */
namespace Darodo.Racing;

/// <summary>Shifts its node against the device's sideways tilt.</summary>
public sealed class Parallax : Component
{
    const float Eagerness = 6; // a second

    public float maxAmount = 40; // local units

    float amount;
    Vector3 voPosition;

    /// <summary>
    /// TitlescreenParallax uses this too. A frame of 0.05 s closes 30% of the gap to the target.
    /// </summary>
    internal static float Follow(float amount, float targetAmount) =>
        Maths.Lerp(amount, targetAmount, Eagerness * Clock.Delta);

    protected override void OnStart() => voPosition = Node.LocalPosition;

    protected override void OnFrame()
    {
        amount = Follow(amount, -Maths.Clamp(Handheld.Acceleration.X, -1, 1));
        Node.LocalPosition = voPosition + Vector3.UnitX * (maxAmount * amount);
    }
}
