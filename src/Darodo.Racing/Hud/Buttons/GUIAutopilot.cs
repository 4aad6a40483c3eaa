namespace Darodo.Racing;

/// <summary>The button that hands the player's car to the computer and takes it back.</summary>
public sealed class GUIAutopilot : Component
{
    public Node activeFill = null!;

    protected override void OnClicked()
    {
        SceneManager.Instance!.SwitchAutoPilot();
        activeFill.Active = !activeFill.Active;
    }
}
