namespace Darodo.Menus;

/// <summary>Announces a sale of crates.</summary>
public sealed partial class CratesEventButton : MapButton
{
    public Label l_sale = null!;

    public void Init() => l_sale.Text = "20% OFF";
}
