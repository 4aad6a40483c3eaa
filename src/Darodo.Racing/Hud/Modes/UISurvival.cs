/*
 * Shows Rules.raceTime each frame and links two warnings: the clock's, switched by
 * WarningOverlay.ShowTime, and the place label's, which joins in only while the player is last.
 * Last place is playerPos == Rules.activeCars, as places start at 0. playerPos keeps the latest
 * place, so an elimination or a change of warning can test it again.
 */
namespace Darodo.Racing;

/// <summary>The overlay of a survival race: the time to the next elimination, and a warning to whoever is last.</summary>
public sealed class UISurvival : WarningOverlay
{
    public Label l_time_elimination = null!;
    public Node commonTime = null!;
    public Color normalBlueColor = new(0.04f, 0.98f, 0.83f);
    public float warningTime = 7;

    int playerPos = -1;

    protected override Label ClockLabel => l_time_elimination;

    SurvivalManager Rules => field ??= (SurvivalManager)Race.modeManager;

    public override void Init()
    {
        base.Init();
        l_time_elimination.Enabled = true;
        ShowTime(Rules.raceTime, warn: false);
    }

    protected override void OnEnabled()
    {
        Rules.carEliminatedListener += CarEliminated;
        base.OnEnabled();
    }

    protected override void OnStart()
    {
        base.OnStart();
        gameplayElements.ShowLaps(false);
        commonTime.Active = false;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (raceRunning)
            ShowTime(Rules.raceTime, Rules.raceTime < warningTime);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Rules.carEliminatedListener -= CarEliminated;
    }

    protected override void PlayerPositionChanged(int tPos)
    {
        gameplayElements.ShowPlace(playerPos = tPos, Rules.activeCars + 1);
        // The place can change in the middle of a warning, so its colours are set again without
        // restarting the clock's blinking.
        if (warningOn)
            SetPlaceWarning(playerPos == Rules.activeCars);
    }

    protected override void SetWarning(bool on)
    {
        base.SetWarning(on);
        SetPlaceWarning(on && playerPos == Rules.activeCars);
    }

    protected override void RaceEnded()
    {
        // Ends a running warning first, so the clock and the place labels return to their normal
        // colours before the closing messages.
        ShowTime(0, warn: false);
        if (Player.carPosition == 0)
            AnnounceOver();
        else
            Announce(Texts.get_u("you are"), Texts.get_u("eliminated"), whiteFirst: true, large: true);
        AnnouncePlace();
        base.RaceEnded();
    }

    void CarEliminated(string carName)
    {
        Announce(carName, Texts.get_u("eliminated"), whiteFirst: true);
        // The same place is passed again because both the shown total and the test for last depend
        // on activeCars.
        PlayerPositionChanged(playerPos);
    }

    void SetPlaceWarning(bool on)
    {
        var labels = gameplayElements;
        // Copies the text of the place labels, so ShowPlace must have filled them before.
        labels.l_pos_effect.Text = $"{Texts.get_o("_pos")}   {labels.l_pos.Text}/{labels.l_pos_max.Text}";
        labels.l_pos.Color = labels.l_pos_max.Color = labels.l_pos_txt.Color = on ? warningColor : normalColor;
        labels.l_pos_slash.Color = on ? warningColor : normalBlueColor;
        Blink(labels.l_pos_effect, on);
    }
}
