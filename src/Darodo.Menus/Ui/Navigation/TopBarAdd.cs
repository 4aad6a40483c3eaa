namespace Darodo.Menus;

/// <summary>Gives its screen a copy of the top bar, and adapts that copy.</summary>
public sealed partial class TopBarAdd : Component
{
    /// <summary>Buttons that stay in sight but do not react.</summary>
    public TopBar.ButtonTypes[] deactivate = [];
    public TopBar.ButtonTypes[] hide = [];

    /// <summary>Where the back button leads; unset, to the last main screen.</summary>
    public Node? prevScreen;

    /// <summary>The back button leads to the screen that this one was opened from, main or not.</summary>
    public bool returnsToOpener;

    /// <summary>When this screen was opened as a detour, the back button leads to the last main screen after all.</summary>
    public bool mayBeDetour;
    public bool hideGradient;
    public bool withExitButton;
    public bool withAdButton;
    public bool toggleFuelCurrency;
    public bool toggleSkillRank;
    public bool toggleCupTickets;
    public Node? topBar;
    public TopBar? topBarData;

    public void InstantiateTopBar()
    {
        if (Node.Root.Get<RootTopBarHolder>()?.topBar is not { } topBarPrefab)
        {
            TqDebug.LogError("No topBarPrefab attached");
            return;
        }
        topBar = topBarPrefab.Instantiate(Node);
        var bar = topBarData = topBar.Require<TopBar>();
        bar.Initialize();
        AdaptButtons(bar);
        topBar.Active = true;
        if (toggleCupTickets)
            bar.ToggleFuelCupTickets(false);
        if (toggleFuelCurrency)
            bar.ToggleFuelCurrency(false);
        if (toggleSkillRank)
            bar.ToggleSkillRank(false);
    }

    public TopBar GetTopBar()
    {
        TqDebug.Log(topBarData is null ? "!!!! TopBar is NULL !!!!" : "!!!! TopBar is NOT NULL !!!!");
        EnsureTopBar();
        return topBarData!;
    }

    public SwitchUIPanel GetBackSwitchPanel()
    {
        EnsureTopBar();
        return topBarData!.sw_back;
    }

    protected override void OnStart() => EnsureTopBar();

    protected override void OnEnabled()
    {
        SwitchUIPanel.panelActivated += AimBackButton;
        if (returnsToOpener)
            GetBackSwitchPanel().activateUI = Helper.Instance!.currentPanel;
    }

    protected override void OnDisabled() => SwitchUIPanel.panelActivated -= AimBackButton;

    void AimBackButton()
    {
        if (mayBeDetour)
            topBarData?.sw_back.activateUI = Helper.Instance!.parentPanel == Node ? prevScreen : null;
    }

    void EnsureTopBar()
    {
        if (topBar is null)
            InstantiateTopBar();
    }

    void AdaptButtons(TopBar bar)
    {
        foreach (var button in deactivate.SelectMany(bar.ButtonsOf))
            button.Require<HitBox>().Enabled = false;
        foreach (var button in hide.SelectMany(bar.ButtonsOf))
            button.Active = false;
        bar.b_Share.Active = bar.socialNetworks.Active = false;
        bar.b_exit.Active = withExitButton;
        bar.s_gradient.Active = !hideGradient;
        bar.sw_back.activateUI = prevScreen ?? bar.sw_back.activateUI;
        bar.sw_back.primaryPanel = !returnsToOpener;
        bar.ads_group.Active = withAdButton;
        AimBackButton();
    }
}
