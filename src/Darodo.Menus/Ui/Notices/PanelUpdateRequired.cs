/*
 * Delays its fade by 2.4 instead of 0.4 when Init finds that the game came from the app loader.
 * Unfaded restores the short delay for later showings, and each enabling restarts the fade.
 */
namespace Darodo.Menus;

/// <summary>Asks the player to fetch a newer version.</summary>
public sealed class PanelUpdateRequired : MenuPanel<PanelUpdateRequired>
{
    const float UsualDelay = 0.4f;
    const float DelayAfterStartUp = 2.4f;

    public GoToWebPage gotoWebPage = null!;
    public AlphaTween ta_fader = null!;

    public void Init() =>
        ta_fader.Delay = GlobalClass.Instance.cameFromAppLoader ? DelayAfterStartUp : UsualDelay;

    public void Unfaded() => ta_fader.Delay = UsualDelay;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Set on every showing, since GoToWebPage opens whatever address it holds when clicked.
        gotoWebPage.webPageURL = UserSettings.Instance.Update_link;
        ta_fader.Restart();
    }
}
