namespace Darodo.Menus;

/// <summary>One cell of a <see cref="FuelView"/>, full or empty.</summary>
public sealed class FuelCell : Component
{
    public Sprite s_enabled = null!;
    public Sprite s_diabled = null!;

    public void SetEnabled(bool act)
    {
        s_enabled.Enabled = act;
        s_diabled.Enabled = !act;
    }
}
