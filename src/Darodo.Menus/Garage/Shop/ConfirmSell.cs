namespace Darodo.Menus;

/// <summary>The yes button of the sell popup.</summary>
public sealed class ConfirmSell : Component
{
    public AreYouSureSell popup = null!;

    public void Clicked()
    {
        popup.Node.Active = false;
        popup.activeScreen?.ConfirmSell();
    }
}
