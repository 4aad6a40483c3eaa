namespace Darodo.Racing;

/// <summary>Hides one list of nodes and shows another, without a fade.</summary>
public sealed class SwitchUIElements : Component
{
    public bool isEnabled = true;
    public Node[] deactivateUI = [];
    public Node[] activateUI = [];

    public void SwitchElementsActivity()
    {
        if (!isEnabled)
            return;
        foreach (var node in deactivateUI)
            node.Active = false;
        foreach (var node in activateUI)
            node.Active = true;
    }
}
