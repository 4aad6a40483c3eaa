/*
 * A shot loads a NecrolancerSmart and gives it the stopping distance before activating it; if none
 * is loaded, nothing flies. The optional arrow follows the weapon's switch.
 */
namespace Darodo.Racing;

/// <summary>Launches a homing skull.</summary>
public sealed class SW_Necrolancer : AimedSignatureWeapon
{
    /// <summary>Shown while the weapon is on.</summary>
    public Node? arrow;
    public float objectAimingStopDistance = 2;

    protected override void Act()
    {
        var skull = Load<NecrolancerSmart>();
        skull?.objectAimingStopDistance = objectAimingStopDistance;
        skull?.Activate();
    }

    protected override void OnSwitched(bool on)
    {
        base.OnSwitched(on);
        arrow?.Active = on;
    }
}
