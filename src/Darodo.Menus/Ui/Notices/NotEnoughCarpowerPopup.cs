namespace Darodo.Menus;

/// <summary>Tells that the car is too weak for a race.</summary>
public sealed class NotEnoughCarpowerPopup : MenuPanel<NotEnoughCarpowerPopup>
{
    public Label l_carpower = null!;

    public void Init(int t_carpower, int t_needed)
    {
        instance = this;
        l_carpower.Text = $"[ff3000]{t_carpower}[-][00e8ff]/{t_needed}[-]";
    }
}
