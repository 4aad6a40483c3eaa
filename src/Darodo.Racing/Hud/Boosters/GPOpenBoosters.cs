namespace Darodo.Racing;

/// <summary>The button that opens the booster panel.</summary>
public sealed class GPOpenBoosters : Component
{
    public Node boosterPanel = null!;

    protected override void OnClicked()
    {
        boosterPanel.Active = true;
        guicontrollers.Instance!.HideBoosters(enteringPanel: true);
    }
}
