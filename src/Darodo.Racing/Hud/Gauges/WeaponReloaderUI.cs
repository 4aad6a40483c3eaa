/*
 * Fills the bar by time / duration from startReload on, then idles. A new startReload during a
 * reload begins again from 0.
 */
namespace Darodo.Racing;

/// <summary>Fills the sprite of its node while a weapon reloads.</summary>
public sealed partial class WeaponReloaderUI : Component
{
    float duration;
    float time;
    bool bReloading;

    Sprite progress => field ??= Node.Require<Sprite>();

    public void startReload(float tReloadDuration)
    {
        duration = tReloadDuration;
        time = 0;
        bReloading = true;
    }

    protected override void OnFrame()
    {
        if (!bReloading)
            return;
        time += Clock.Delta;
        bReloading = time < duration;
        // A duration of 0 fills the bar on the next frame without dividing.
        progress.FillAmount = bReloading ? time / duration : 1;
    }
}
