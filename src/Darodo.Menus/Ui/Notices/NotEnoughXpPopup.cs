namespace Darodo.Menus;

/// <summary>Tells that experience is lacking, and offers to show where it is earned.</summary>
public sealed class NotEnoughXpPopup : MenuPanel<NotEnoughXpPopup>
{
    public void FindClicked() => PopupFinder.instance?.Show();
}
