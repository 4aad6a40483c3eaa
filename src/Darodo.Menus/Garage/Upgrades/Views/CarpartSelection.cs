namespace Darodo.Menus;

/// <summary>The button of a part, or of the weapon, on the car upgrade screen.</summary>
public sealed class CarpartSelection : Component
{
    public CarParts partType = CarParts.None;
    public Node? s_upgradeable;
    public Node t_selection = null!;

    public void Clicked() => CarUpgradePanel.instance?.CarpartSelected(partType);

    public void SetUpgradeable(bool upgradeable) => s_upgradeable?.Active = upgradeable;

    public void SetSelected(bool selected)
    {
        t_selection.Active = selected;
        Choices.Mark(Node, selected);
        if (selected)
            Node.Child("s_yellow_arrow")?.Active = false;
    }

    protected override void OnClicked() => Clicked();
}
