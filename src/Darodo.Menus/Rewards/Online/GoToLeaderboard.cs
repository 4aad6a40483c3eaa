namespace Darodo.Menus;

/// <summary>A button that fetches a leaderboard and then opens it, registering the player first if need be.</summary>
public sealed class GoToLeaderboard : Component
{
    const float FadeStart = 0.78f; // as dark as behind the connecting popup

    public bool toCup;

    // Others register the player and fetch boards too.
    bool waiting;

    public void Clicked()
    {
        waiting = true;
        if (UserSettings.Instance.IsRegistered)
            LeaderboardPanel.Instance!.MakePreRequest(toCup);
        else
            PopupConnecting.Register();
    }

    protected override void OnEnabled()
    {
        CloudCustomRequests.playerRegisterSuccess += Registered;
        CloudCustomRequests.playerRegisterException += Failed;
        CloudCustomRequests.getPvpLeaderboardSuccess += Open;
        CloudCustomRequests.getPvpLeaderboardException += Failed;
    }

    protected override void OnDisabled()
    {
        // Its page closes by itself when a cup's end cannot be fetched, and then hears no answer.
        if (waiting)
            PopupConnecting.Instance?.Close();
        waiting = false;
        CloudCustomRequests.playerRegisterSuccess -= Registered;
        CloudCustomRequests.playerRegisterException -= Failed;
        CloudCustomRequests.getPvpLeaderboardSuccess -= Open;
        CloudCustomRequests.getPvpLeaderboardException -= Failed;
    }

    void Registered()
    {
        if (waiting)
            LeaderboardPanel.Instance!.MakePreRequest(cupFilter: false);
    }

    void Open()
    {
        if (!waiting)
            return;
        waiting = false;
        PopupConnecting.Instance?.Close();
        var switchPanel = Node.Require<SwitchUIPanel>();
        switchPanel.activateUI = LeaderboardPanel.Instance!.Node;
        switchPanel.Init(FadeStart);
        switchPanel.SwitchAnyway();
    }

    void Failed(Exception error)
    {
        if (waiting)
            LeaderboardPanel.Instance!.Failed(error);
        waiting = false;
    }
}
