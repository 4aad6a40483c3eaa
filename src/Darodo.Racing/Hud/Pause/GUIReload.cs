namespace Darodo.Racing;

/// <summary>A button that starts the race again for one unit of fuel.</summary>
public sealed class GUIReload : Component
{
    const float Delay = 1.5f;

    public ColorTween? tcBlackWall;
    public Node fuelOfferPopup = null!;

    protected override void OnClicked()
    {
        int cost =
            SeasonController.Instance.GetEvent(UserSettings.Instance.eventProgress.LastPlayedEventID)?.fuelCost
            ?? 1;
        if (!Fuel2.Holds(cost))
        {
            var switcher = Node.Require<SwitchUIElements>();
            switcher.activateUI = [fuelOfferPopup];
            switcher.SwitchElementsActivity();
            return;
        }
        if (PauseMenu.Instance is not { } menu || !menu.BeginLeaving())
            return;
        Fuel2.SpendFuel(1);

        tcBlackWall?.PlayForward();
        // This button's own panel has just been closed, which would end a wait of its own.
        menu.CallAfter(Delay, () => LoadingManager.LoadThroughLoader(Scene.CurrentIndex));
    }
}
