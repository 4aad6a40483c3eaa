/*
 * Gathers the components of the race screen, so that the builders of its pieces can fill them in
 * before AddTo puts them on the root together.
 */
namespace Darodo.Content;

/// <summary>The components on the race screen's root, for its pieces to fill in.</summary>
sealed class HudParts(guicontrollers hud)
{
    /// <summary>
    /// One overlay for each roster row, in the same order. The typed properties below look up these
    /// same instances.
    /// </summary>
    readonly UIMode[] overlays = [.. ModeRoster.Rows.Select(mode => ModeParts.Of(mode.Type).NewOverlay())];

    public guicontrollers Hud => hud;
    public UIGameplayElements Elements { get; } = new();
    public PopupTexts PopUps { get; } = new();
    public SteerWheelControl Wheel { get; } = new() { guiCam = hud.guiCam, Enabled = false };
    public ButtonsControl Arrows { get; } = new() { guiCam = hud.guiCam, Enabled = false };
    public UIDuel Duel => Overlay<UIDuel>();
    public UIHunt Hunt => Overlay<UIHunt>();
    public UIDeathmatch Deathmatch => Overlay<UIDeathmatch>();
    public UISurvival Survival => Overlay<UISurvival>();
    public UITimeTrial TimeTrial => Overlay<UITimeTrial>();
    public UITutorial Tutorial => Overlay<UITutorial>();
    public Label RaceTime = null!;

    /// <summary>What the tutorial keeps hidden until its last lesson.</summary>
    public List<Node> Untaught { get; } = [];

    /// <summary>
    /// Call this last: RaceTime is handed on and Untaught is copied here, so later changes to
    /// either do not reach the overlays.
    /// </summary>
    public void AddTo(Node root)
    {
        foreach (var overlay in overlays.OfType<ClockOverlay>())
            overlay.l_time = RaceTime;
        // The first roster row provides the initial mode.
        hud.uiMode = overlays[0];
        Tutorial.objectsToHide = [.. Untaught];
        root.With([hud, Elements, PopUps, Wheel, Arrows, .. overlays]);
    }

    /// <summary>
    /// Throws if no mode in the roster supplies this type.
    /// </summary>
    T Overlay<T>() => overlays.OfType<T>().First();
}
