namespace Darodo.Menus;

/// <summary>The dialog in which the curator, or a character of the story, speaks to the player.</summary>
public sealed class HologramPanel : MenuPanel<HologramPanel>, ICurator
{
    public const string CuratorSprite = "kurator";

    public AlphaTween ta_blackwall = null!;
    public AlphaTween ta_content = null!;
    public AlphaTween ta_effects = null!;
    public TweenSize ts_border = null!;
    public TweenSize ts_lines = null!;
    public Label l_info = null!;
    public Sprite s_avatar = null!;
    public Sprite s_avatar_char = null!;
    public Label l_avatar_name = null!;

    /// <summary>Its parent is the whole reward line.</summary>
    public Label l_creditAmount = null!;
    public Button b_ok = null!;
    public Label l_ok_caption = null!;
    public Atlas? atlasMixed;

    float pre_delay;
    Timer? timer;

    Tween[] Opening => [ta_blackwall, ta_content, ta_effects, ts_border, ts_lines];

    public void Init() => instance = this;

    /// <param name="characterAtlas">Any atlas chooses the picture of a story character, which keeps its own atlas.</param>
    /// <param name="okAction">Runs after the dialog has closed.</param>
    /// <param name="premReward">Credits to show as a reward; none at 0 or below.</param>
    public void ShowPanel(
        string infoText,
        string spriteName,
        string avatarName,
        Atlas? characterAtlas,
        Action? okAction,
        float t_pre_delay,
        string buttonCaption,
        int premReward
    )
    {
        pre_delay = t_pre_delay;
        l_info.Text = infoText;
        l_avatar_name.Text = avatarName;
        bool isCharacter = characterAtlas is not null;
        (s_avatar_char.Node.Active, s_avatar.Node.Active) = (isCharacter, !isCharacter);
        (isCharacter ? s_avatar_char : s_avatar).SpriteName = spriteName;
        b_ok.Clicks.Set(Node.Require<ClosePopUp>().CloseMe);
        if (okAction is not null)
            b_ok.Clicks.Add(okAction);
        bool isLesson = TutorialPanel.instance?.HasActiveStep() == true;
        b_ok.Keys = isLesson ? ButtonKeys.Accept : ButtonKeys.Accept | ButtonKeys.Cancel; // a lesson has no way out
        l_ok_caption.Text = Strings.Instance.get_u(buttonCaption);
        l_creditAmount.Node.Parent!.Active = premReward > 0;
        l_creditAmount.Text = $"{premReward}";
        Node.Active = true;
    }

    /// <summary>The curator says something, and the button closes the dialog.</summary>
    public void ShowCurator(string text, Action? okAction = null, int premReward = -1, float delay = 0) =>
        ShowPanel(
            text,
            CuratorSprite,
            Strings.Instance.get_u("curator"),
            null,
            okAction,
            delay,
            "close",
            premReward
        );

    /// <summary>Closes the dialog if its button would run that action.</summary>
    public void Withdraw(Action okAction)
    {
        if (b_ok.Clicks.Contains(okAction))
            Node.Active = false;
    }

    void ICurator.Say(string text, float delay)
    {
        Init();
        ShowCurator(text, delay: delay);
    }

    public void ShowOpenAnimation()
    {
        b_ok.Usable = true;
        foreach (var tween in Opening)
            tween.Restart();
    }

    public void TimePassed()
    {
        timer?.Stop();
        ShowOpenAnimation();
    }

    protected override void OnCreated() => Init();

    protected override void OnEnabled()
    {
        timer = null;
        if (pre_delay == 0)
        {
            ShowOpenAnimation();
            return;
        }
        // Nothing is to be seen or clicked during the delay, though the last opening left it all in view.
        b_ok.Usable = false;
        foreach (var tween in Opening)
        {
            tween.Enabled = false;
            tween.ResetToStart();
        }
        timer = new Timer(pre_delay, false);
        timer.timerTick += TimePassed;
        timer.Play();
    }

    // Real time, since the race screen shows its booster tip while the game stands still.
    protected override void OnFrame() => timer?.Advance(Clock.RealDelta);
}
