namespace Darodo.Content;

/// <summary>The ways from one screen to another.</summary>
public static class MenuLinks
{
    /// <summary>Has the button fade from the screen on show to another. It gets a <see cref="SwitchUIPanel"/>.</summary>
    /// <param name="primary">False for a detour, from which a back button without a target returns here.</param>
    public static Node Opens(this Node button, Node screen, bool primary = true) =>
        button.With(new SwitchUIPanel { activateUI = screen, primaryPanel = primary });

    /// <summary>Has the button show a popup over the screen.</summary>
    public static Node Shows(this Node button, Node popup) =>
        button.OnClick(button.Add(new PanelToggle { panel = popup }).Clicked);

    /// <summary>Has the button hide a popup. A queued one also needs a <see cref="PopupClosed"/> on the button.</summary>
    public static Node Hides(this Node button, Node popup) => button.With(new ClosePanel { panel = popup });

    /// <summary>Has each of the popup's own buttons close it, after whatever else they do.</summary>
    public static Node ClosedByButtons(this Node popup)
    {
        foreach (var button in popup.GetAllBelow<Button>(includeInactive: true))
            button.Node.Hides(popup);
        return popup;
    }
}
