namespace Darodo.Menus.Tests.Ui;

public sealed class MenuFrameTests : MenuTest
{
    [Fact]
    public void A_faded_switch_locks_the_menu_and_ends_even_if_its_button_is_hidden()
    {
        OpenMenu();
        var button = Find.Named("settings_title")!;
        int changes = 0;
        button.Require<SwitchUIPanel>().panelChanged += () => changes++;
        Click("settings_title");
        button.Active = false;
        Assert.DoesNotContain(WidgetProbe.Clickable(), node => node.Get<Button>() is not null);
        Run(0.6f);
        Assert.Equal(
            ("Settings", "Welcome", 1),
            (Helper.Instance!.currentPanel!.Name, Helper.Instance.parentPanel!.Name, changes)
        );
        Assert.False(The<PanelFadeScreen>().IsLocked);
    }

    [Fact]
    public void A_video_keeps_the_menu_locked_however_long_it_is()
    {
        OpenMenu();
        The<PanelFadeScreen>().LockScreenNow();
        Run(90);
        Assert.True(The<PanelFadeScreen>().IsLocked);
    }

    [Theory]
    [InlineData("Racer", "Racer")]
    [InlineData("WWWWWWWWWWWWWWWW", "WWWWW*...")]
    public void The_top_bar_cuts_a_name_that_is_too_wide(string name, string shown)
    {
        Player.Username = name;
        OpenMenu();
        var label = MenuController.Instance!.Node.GetBelow<TopBar>()!.l_username;
        Assert.Matches($"^{shown}$", label.Text);
        Assert.False(label.Overflows);
    }

    [Fact]
    public void Queued_popups_take_turns_and_do_not_outlive_their_scene()
    {
        var queue = PopupsManager.Instance;
        int runsEnded = 0;
        PopupsManager.popupsClosed += () => runsEnded++;
        Node[] popups = [.. "abcd".Select(name => new Node($"{name}") { Active = false })];
        Array.ForEach(popups, queue.ShowPopup);
        queue.ClosedPopup(false);
        queue.ClosedPopup(true);
        Assert.Equal([true, true, false, false], popups.Select(popup => popup.Active));
        Assert.Equal((1, true), (runsEnded, queue.HasPopupsToShow()));

        queue.ShowPopup(null);
        OpenMenu(); // with one open and one waiting
        Assert.False(queue.HasPopupsToShow());
        queue.ShowPopup(MenuController.Instance!.exitGamePopup);
        Assert.True(MenuController.Instance.exitGamePopup.Active);
    }

    [Fact]
    public void The_curator_waits_for_her_delay_and_runs_only_the_latest_action_after_closing()
    {
        OpenMenu();
        var curator = HologramPanel.Instance!;
        List<string> actions = [];
        foreach (string action in (string[])["first", "second"])
            curator.ShowPanel(
                "Hello",
                "kurator",
                "",
                null,
                () => actions.Add($"{action} {curator.Node.Active}"),
                1,
                "next",
                -1
            );
        Run(0.9f);
        Assert.Equal(0, curator.l_info.FinalAlpha);
        Run(0.6f);
        Assert.Equal(1, curator.l_info.FinalAlpha);
        Click("Curator button");
        Assert.Equal(["second False"], actions);
    }

    [Fact]
    public void The_top_bar_counts_money_and_forgets_a_count_that_was_cut_short()
    {
        OpenMenu();
        var bar = The<WelcomeScreenPanel>().Node.GetBelow<TopBar>()!;
        Player.GiveCurrency(1000, UserSettings.CashCode, "test");
        Run(0.3f);
        Assert.InRange(int.Parse(bar.l_cash.Text), 501, 1499);
        bar.Node.Active = false;
        Player.GiveCurrency(1, UserSettings.CashCode, "test");
        bar.Node.Active = true;
        Run(1);
        Assert.Equal("1501", bar.l_cash.Text);
    }

    [Fact]
    public void The_survey_opens_once_and_never_at_an_address_that_is_not_https()
    {
        const string Link = "https://league.example/survey";
        Player.Enable_survey = 1;
        Player.Survey_link = Link;
        OpenMenu();
        Click("survey_title");
        Click("survey_take");
        var welcome = The<WelcomeScreenPanel>();
        Assert.False(welcome.buttonSurvey.Active);

        welcome.SurveyClicked();
        welcome.gotoWebPageSurvey.webPageURL = "file:///bin/sh";
        Click("survey_take");
        Assert.Equal([new Uri(Link)], App.Current.LinksToOpen);
    }

    [Theory]
    [InlineData(0, 0, 0, false)]
    [InlineData(5, 0, 4, true)]
    [InlineData(0, 1.5f, 0, true)]
    public void Restarting_a_race_costs_one_fuel_and_needs_it(int fuel, float earned, int left, bool restarts)
    {
        new RaceSetup().Start();
        RaceScreens.PauseMenu.Instantiate();
        Fuel2.SpendFuel(Fuel2.Amount - fuel);
        TickClock.Skip(TimeSpan.FromSeconds(earned * Fuel2.timeToRechargeFuelUnit));
        var button = new Node("Restart").With(new YesRestartRace());
        Pointer.Click(button);
        Pointer.Click(button);
        Assert.Equal((left, restarts), (Fuel2.Amount, Scene.IsLoading));
    }

    [Fact]
    public void Restoring_a_lower_level_takes_two_clicks_in_a_row()
    {
        OpenMenu();
        PlayerLevel.Init(9, 0);
        var popup = RestoreAccount.instance!;
        popup.Init([new() { level = 2, id = "7" }]);
        PopupsManager.Instance.ShowPopup(popup.Node);
        Click("restore_confirm");
        Click("arrow_right");
        Click("restore_confirm");
        Assert.True(popup.Node.Active);
        Assert.Contains("LEVEL 3", popup.l_info.Text);
        popup.RestoreClicked();
        Assert.False(popup.Node.Active || PopupsManager.Instance.HasPopupsToShow());
    }

    [Fact]
    public void A_screen_follows_the_language_but_for_texts_set_by_code()
    {
        var screen = new Node("Screen").With(new StringsReplacer());
        var hidden = new Node("Hidden", screen) { Active = false }.Add(new Label { Key = "yes" });
        var asWritten = screen.AddChild("Rank").Add(new Label { Key = "_pvp_rank_0" });
        var figure = screen.AddChild("Figure").Add(new Label { Key = "no" });
        RunFrames();
        figure.Text = "12";
        Assert.Equal(("YES", "Rookie"), (hidden.Text, asWritten.Text));

        LocalSettings.Set(Strings.LanguageKey, 1);
        Strings.needsUpdate = true;
        screen.Require<StringsReplacer>().ReplaceLabelContents();

        Assert.Equal(("ДА", "Новичок", "12"), (hidden.Text, asWritten.Text, figure.Text));
    }
}
