/*
 * Keeps the switchers that lead into and out of the observation screen, and whether zoom mode is
 * on. Buttons register their switchers when created, and ZoonIN uses the first one that is
 * visible, so one key goes both ways. A click only raises the event and sets InZoomMode.
 */
namespace Darodo.Menus;

/// <summary>The button that opens the observation screen, and the key that goes there and back.</summary>
public sealed class CamZoomSpeculation : Component
{
    public enum ObservationParent
    {
        Other,
        Garage,
        Cars,
    }

    public delegate void ZoomActivated(ObservationParent parent);

    static readonly List<SwitchUIPanel> switchPanels = [];

    public ObservationParent observationParent;

    public static event ZoomActivated? zoomActivated;

    public static bool InZoomMode { get; set; }

    public static void InitSwitchPanels(SwitchUIPanel? switcher)
    {
        if (switcher is not null)
            switchPanels.Add(switcher);
    }

    public static void ZoonIN()
    {
        if (switchPanels.Find(switcher => switcher.IsAlive() && switcher.Node.ActiveInTree) is not { } onScreen)
            return;
        InZoomMode = !InZoomMode;
        onScreen.SwitchAnyway();
    }

    public void OnClick()
    {
        // Raised first, so handlers still read the earlier InZoomMode.
        zoomActivated?.Invoke(observationParent);
        InZoomMode = true;
    }

    protected override void OnCreated()
    {
        InitSwitchPanels(Node.Get<SwitchUIPanel>());
        InZoomMode = false;
    }

    protected override void OnClicked() => OnClick();

    /// <summary>
    /// Drops the whole shared list, not just this button's switcher.
    /// </summary>
    protected override void OnDestroyed() => switchPanels.Clear();
}
