/*
 * The flag mainSelected decides everything here: SwitchWeapons moves and scales both groups by it,
 * flips it, and has RouteTouches set the hit boxes to match.
 */
namespace Darodo.Spare;

/// <summary>Swaps the main weapons' touch buttons with the special weapon's; the group not in use is tapped to swap back.</summary>
public sealed class WeaponSwitcher : Component
{
    public PositionTween tweenMainPosition = null!;
    public ScaleTween tweenMainScale = null!;
    public PositionTween tweenSpecialPosition = null!;
    public ScaleTween tweenSpecialScale = null!;
    public HitBox? wcFront;
    public HitBox? wcBack;
    public HitBox wcSpecial = null!;
    public bool mainSelected = true;

    HitBox wscMain => field ??= tweenMainPosition.Node.Require<HitBox>();
    HitBox wscSpecial => field ??= tweenSpecialPosition.Node.Require<HitBox>();

    public void SwitchWeapons()
    {
        foreach (
            var tween in (Tween[])[tweenMainPosition, tweenMainScale, tweenSpecialPosition, tweenSpecialScale]
        )
            tween.Play(forward: mainSelected);
        // Flipped between the two steps, because the tweens need the old state (true plays them
        // forward) and RouteTouches needs the new one.
        mainSelected = !mainSelected;
        RouteTouches();
    }

    protected override void OnStart() => RouteTouches();

    /// <summary>
    /// The group in use has its weapon hit boxes on and its swap area off; the other group has the
    /// reverse.
    /// </summary>
    void RouteTouches()
    {
        wscMain.Enabled = wcSpecial.Enabled = !mainSelected;
        wscSpecial.Enabled = mainSelected;
        wcFront?.Enabled = mainSelected;
        wcBack?.Enabled = mainSelected;
    }
}
