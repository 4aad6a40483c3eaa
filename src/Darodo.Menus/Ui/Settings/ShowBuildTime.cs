namespace Darodo.Menus;

/// <summary>Writes the game's revision and quality preset into the label beside it.</summary>
public sealed class ShowBuildTime : Component
{
    public static string VersionLine =>
        $"{Strings.Instance.get_o("_version_prefix")} {UserSettings.Instance.GameRevision}. "
        + Strings.Instance.get_u(LocalSettings.Text(PerformanceSettings.LevelKey, "high"));

    protected override void OnStart() => Node.Get<Label>()?.Text = VersionLine;

    protected override void OnEnabled() => OnStart();
}
