/*
 * Sets the reload progress straight to empty, clearing bReloading, or to full.
 */
namespace Darodo.Game;

public sealed partial class WeaponReloaderUI
{
    public void setUnloaded() => (progress.FillAmount, bReloading) = (0, false);

    public void setLoaded() => progress.FillAmount = 1;
}
