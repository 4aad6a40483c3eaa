namespace Darodo.Menus;

/// <summary>Escape and the pad's east button do what the top bar's back or exit button would, if it could be clicked now.</summary>
public sealed class BackKey : Component
{
    public MenuController menu = null!;

    protected override void OnFrame()
    {
        if (Keyboard.Pressed(Key.Escape) || Keyboard.Pressed(Pad.East))
            Answer();
    }

    // Popups, cut-scenes and the fade all cover the bar, so none of them has to be asked.
    static bool IsInReach(Node button) => button.ActiveInTree && WidgetProbe.ClickPoint(button) is not null;

    void Answer()
    {
        if (
            menu.panelTutorial.HasActiveStep()
            || menu.Node.GetAllBelow<TextField>().Exists(box => box.IsEditing)
        )
            return;
        var bars = menu.Node.GetAllBelow<TopBar>();
        if (bars.Exists(bar => IsInReach(bar.b_back)))
        {
            UiSounds.Play("back");
            MenuController.GoBack();
        }
        else if (bars.Exists(bar => IsInReach(bar.b_exit)))
            LeaveHome();
    }

    void LeaveHome()
    {
        if (menu.panelGarage.HasOpenSlot)
            menu.panelGarage.CloseSlots();
        else
            menu.ExitClicked();
    }
}
