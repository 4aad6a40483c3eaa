namespace Darodo.Menus;

/// <summary>The steering choice before the tutorial race, which announces itself only once.</summary>
public sealed class TutStartControlsAnalytics()
    : ControlsAnnouncer<TutStartControlsAnalytics>("race_tutorial_start")
{
    protected override void OnEnabled() { }

    protected override void OnStart() => base.OnEnabled();
}
