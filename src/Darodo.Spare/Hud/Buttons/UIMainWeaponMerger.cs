/*
 * Merge hides one icon and notes in frontActive or backActive which one stays. Unmerge reads those
 * flags to bring the hidden icon back, and then clears them.
 */
namespace Darodo.Spare;

/// <summary>Slides the two weapon buttons into one that shows a single icon, and apart again.</summary>
public sealed class UIMainWeaponMerger : Component
{
    public AlphaTween taFrontWIcon = null!;
    public AlphaTween taBackWIcon = null!;
    public PositionTween tpFrontWeapon = null!;
    public PositionTween tpBackWeapon = null!;
    public bool frontActive;
    public bool backActive;

    public void Merge(bool isFront)
    {
        Slide(together: true);
        (isFront ? taBackWIcon : taFrontWIcon).Node.Active = false;
        (frontActive, backActive) = (isFront, !isFront);
    }

    public void Unmerge()
    {
        Slide(together: false);
        // With both flags false there is no merge to undo, so the icons are left alone.
        if (frontActive || backActive)
            (frontActive ? taBackWIcon : taFrontWIcon).Node.Active = true;
        frontActive = backActive = false;
    }

    /// <summary>
    /// Meant for the merged state, where front true and back false become false and true. From two
    /// false flags it would pick the front icon and hide the back one.
    /// </summary>
    public void SwitchOnlyIcons()
    {
        (backActive, frontActive) = (frontActive, !frontActive);
        (taBackWIcon.Node.Active, taFrontWIcon.Node.Active) = (backActive, frontActive);
    }

    void Slide(bool together)
    {
        tpFrontWeapon.Play(together);
        tpBackWeapon.Play(together);
    }
}
