namespace Darodo.Menus;

/// <summary>Opens the table of the cup's rewards.</summary>
public sealed partial class RewardButton : MapButton
{
    public void Init() => l_caption.Text = Texts.get_u("REWARDS");
}
