namespace Darodo.Menus;

/// <summary>Remembers the screen on show and the one to go back to.</summary>
public sealed class Helper : Component
{
    public Node? currentPanel;
    public Node? parentPanel;

    /// <summary>Another fade object, for buttons to pass to <see cref="SwitchUIPanel.SetFadeScreen"/>.</summary>
    public Node? blackScreen;

    public static Helper? Instance
    {
        get => field.IfAlive();
        private set;
    }

    protected override void OnCreated() => Instance = this;

    protected override void OnDestroyed() => TqDebug.Log("Helper detroyed");
}
