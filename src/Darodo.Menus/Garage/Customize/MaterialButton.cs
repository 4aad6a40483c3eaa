/*
 * Shows one paint as a swatch and reports clicks by index to CustomizePanel, which decides what is
 * selected.
 */
namespace Darodo.Menus;

/// <summary>A paint in the paint shop, shown on a ball.</summary>
public sealed class MaterialButton : Component
{
    public Sprite s_selection = null!;
    public DrawnMesh meshRenderer = null!;
    public Node l_applied = null!;

    public int id { get; private set; }

    public void Init(Material baseMaterial, BaseCustomizationUnit unit, int index, bool isInstalled)
    {
        // ReadComponents gets a copy, since the base material is shared by the swatches of a list.
        var paint = baseMaterial.Clone();
        unit.ReadComponents(paint);
        id = index;
        meshRenderer.SharedMaterial = paint;
        l_applied.Active = isInstalled;
    }

    public void SetSelected(bool selected) => s_selection.Node.Active = selected;

    public void Clicked() => CustomizePanel.Instance?.MaterialButtonClicked(id);
}
