namespace Darodo.Menus;

/// <summary>Holds two texts that a build may stamp.</summary>
public sealed class SaveBuildTime : Component
{
    public string buildRevision = "0";
    public string appBundleVersion = "0";

    public static SaveBuildTime? Instance
    {
        get => field.IfAlive();
        private set;
    }

    protected override void OnCreated() => Instance = this;
}
