/*
 * Hides the panel once its fade has ended below full alpha; at 1, or without a tween, the panel
 * stays as it is.
 */
namespace Darodo.Menus;

public sealed partial class ClosePanel
{
    public void Faded()
    {
        if (ta_panel?.Value < 1)
            panel.Active = false;
    }
}
