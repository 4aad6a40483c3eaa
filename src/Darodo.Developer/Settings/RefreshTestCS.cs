namespace Darodo.Developer;

/// <summary>Shows the build's name in a corner.</summary>
public sealed class RefreshTestCS : Component
{
    public string buildName = "";

    protected override void OnDebugGui() =>
        Gui.Label(new(10, 0.95f * Screen.Height, 200, 20), "Build: " + buildName);
}
