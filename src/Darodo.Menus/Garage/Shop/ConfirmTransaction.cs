namespace Darodo.Menus;

/// <summary>The yes button of the buy popup.</summary>
public sealed class ConfirmTransaction : Component
{
    public AreYouSure popup = null!;

    public void Clicked()
    {
        popup.Node.Active = false;
        popup.bigItem?.SurePressed();
    }
}
