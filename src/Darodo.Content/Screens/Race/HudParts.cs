namespace Darodo.Content;

/// <summary>The components on the race screen's root, for its pieces to fill in.</summary>
sealed class HudParts(guicontrollers hud)
{
    public guicontrollers Hud => hud;
    public UIGameplayElements Elements { get; } = new();
    public PopupTexts PopUps { get; } = new();
    public SteerWheelControl Wheel { get; } = new() { guiCam = hud.guiCam, Enabled = false };
    public ButtonsControl Arrows { get; } = new() { guiCam = hud.guiCam, Enabled = false };
    public UIDuel Duel { get; } = new();
    public UIHunt Hunt { get; } = new();
    public UIDeathmatch Deathmatch { get; } = new();
    public UISurvival Survival { get; } = new();
    public UITimeTrial TimeTrial { get; } = new();
    public UITutorial Tutorial { get; } = new();
    public Label RaceTime = null!;

    /// <summary>What the tutorial keeps hidden until its last lesson.</summary>
    public List<Node> Untaught { get; } = [];

    public void AddTo(Node root)
    {
        ClockOverlay[] withClock = [new UIRace(), new UIBlock(), Duel, Hunt, Deathmatch];
        foreach (var overlay in withClock)
            overlay.l_time = RaceTime;
        hud.uiMode = withClock[0];
        Tutorial.objectsToHide = [.. Untaught];
        root.With([hud, Elements, PopUps, Wheel, Arrows, .. withClock, Survival, TimeTrial, Tutorial]);
    }
}
