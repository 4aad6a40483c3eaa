namespace Darodo.Menus;

public sealed partial class MenuAnalyticsListener
{
    public void UpgradePackPanelActive() => SendScreen("popup_upgrade_packs");

    /// <summary>Sends nothing: it only forgets where the player came from.</summary>
    public void SendNextScreenFromGarage(string screenName)
    {
        var state = GlobalClass.Instance;
        if (state.cameFromGarage)
            state.cameFromGarage = state.cameFromRace = false;
    }
}
