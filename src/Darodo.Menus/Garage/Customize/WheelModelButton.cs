/*
 * Shows one rim model and holds the WheelSet from which CustomizePanel reads the selected rim's
 * id. Init comes before any click, which passes on the index stored there.
 */
namespace Darodo.Menus;

/// <summary>A rim model in the paint shop.</summary>
public sealed class WheelModelButton : Component
{
    public Sprite s_selection = null!;
    public Sprite s_owned = null!;
    public DrawnMesh meshFilter = null!;
    public Node l_applied = null!;

    public WheelSet wheelSet { get; private set; }
    /// <summary>
    /// Position in the panel's wheel_buttons, not the rim's id.
    /// </summary>
    public int butId { get; private set; }

    public void Init(WheelSet rim, int index, bool isInstalled)
    {
        wheelSet = rim;
        butId = index;
        meshFilter.Mesh = rim.lod1;
        l_applied.Active = isInstalled;
    }

    public void SetSelected(bool selected) => s_selection.Node.Active = selected;

    public void SetOwned(bool owned) => s_owned.Node.Active = owned;

    public void Clicked() => CustomizePanel.Instance?.WheelModelButtoClicked(butId);
}
