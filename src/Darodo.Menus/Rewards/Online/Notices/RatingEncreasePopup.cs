namespace Darodo.Menus;

/// <summary>Counts from the player's old cup points to the new ones.</summary>
public sealed class RatingEncreasePopup : Component
{
    public Label l_rating = null!;
    public TweenText tt_rating = null!;

    public void Init()
    {
        var player = UserSettings.Instance;
        (tt_rating.from, tt_rating.to) = (player.Pvp_world_cup_rating_old, player.Pvp_world_cup_rating_new);
        l_rating.Text = $"{player.Pvp_world_cup_rating_old}";
        tt_rating.Restart();
    }
}
