/*
 * Writes titles, prices and selection onto a card and reports clicks on it. clickOnCard is static
 * and shared by all cards, so it passes the card's Node for listeners to tell which was clicked.
 */
namespace Darodo.Game;

/// <summary>The card on which every reward and offer is shown.</summary>
public sealed class CardInfo : Component
{
    // TODO(results): everything but what the race screen's boosters need.
    public Label l_title = null!;
    public Label l_orange_header = null!;
    public Label l_rarity = null!;
    public Label l_price = null!;
    public Node selection = null!;
    public bool selected;
    public bool isBooster;
    public BoosterType bType;

    public static event Action<Node>? clickOnCard;

    public void CloseEverything() => l_orange_header.Text = "";

    /// <summary>
    /// The argument also stores the type in bType, so title and type change together.
    /// </summary>
    public void InitBooster(BoosterType type) => l_title.Text = Strings.Instance.get_boostname(bType = type);

    public void SetOpen(bool open) { }

    public void Deactivate() => Node.Require<HitBox>().Enabled = false;

    public void ShowOrangeHeader(string text) => l_orange_header.Text = text;

    /// <summary>
    /// Uses the rarity label as footer; a false status empties it and does not hide it.
    /// </summary>
    public void ShowFooter(bool status, string text, Color color) => l_rarity.Text = status ? text : "";

    public void ShowPrice(string price, bool state) => l_price.Text = state ? price : "";

    /// <summary>
    /// One assignment keeps the flag and the visible frame in step.
    /// </summary>
    public void ShowSelected(bool status, bool blink, string text) => selection.Active = selected = status;

    protected override void OnClicked() => clickOnCard?.Invoke(Node);
}
