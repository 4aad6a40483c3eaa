/*
 * Empties the bar, clearing bReloading so that OnFrame does not refill it, or fills it.
 */
namespace Darodo.Racing;

public sealed partial class WeaponReloaderUI
{
    public void setUnloaded()
    {
        progress.FillAmount = 0;
        bReloading = false;
    }

    public void setLoaded() => progress.FillAmount = 1;
}
