namespace Darodo.Spare;

/// <summary>The pieces of a small event tile, for the map to fill and animate.</summary>
public sealed class SmallEventInfo : Component
{
    public Label l_eventName = null!;
    public Label l_lockStarAmount = null!;
    public Label l_place = null!;
    public Label l_raceMode = null!;
    public Label l_lockName = null!;
    public Sprite s_eventImage = null!;
    public Sprite s_new = null!;
    public Sprite s_lockStar = null!;
    public Sprite[] s_star_full = [];
    public Sprite[] s_star_empty = [];

    /// <summary>Has the child "s_lockIcon".</summary>
    public Node s_lock = null!;
}
