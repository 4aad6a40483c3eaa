namespace Darodo.Menus;

/// <summary>Shows the cup points that a race has brought.</summary>
public sealed class RatingRecievedPopup : Component
{
    public Label l_rating = null!;

    public void Init()
    {
        var player = UserSettings.Instance;
        l_rating.Text = $"{player.Pvp_world_cup_rating_new - player.Pvp_world_cup_rating_old:+0;-0}";
    }
}
