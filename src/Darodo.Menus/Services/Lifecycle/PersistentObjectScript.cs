namespace Darodo.Menus;

/// <summary>Like <see cref="DoThingsOnAppQuit"/>, but leaves smoothing on only at high quality.</summary>
public sealed class PersistentObjectScript : Component
{
    protected override void OnAppQuit() =>
        DoThingsOnAppQuit.Finish(
            smoothEdges: LocalSettings.Text(PerformanceSettings.QuitLevelKey, "high") == "high"
        );
}
