/*
 * Drives one card: its closed back, its open face, and the headers, badge, price and selection
 * mark on it. InitClosed sets up the back; TurnTo fills in an item and starts the tween, and
 * Rotated then swaps the faces. Clicked plays the sound, tells the card's own listener and then
 * the static events. The count cardsToOpen is shared by all cards, so a screen must set it before
 * its closed cards are clicked.
 */
namespace Darodo.Racing;

/// <summary>The card on which every reward and offer is shown.</summary>
public sealed partial class CardInfo : Component
{
    /// <summary>
    /// The numbers also end the name of the back's sprite, so CurrencyBack shows bg_card1.
    /// </summary>
    public const int CurrencyBack = 1;
    public const int MysteryBack = 2;
    public const int UpgradeBack = 3;
    public const int BossBack = 4;

    /// <summary>Face-down cards still to open on the screen that laid cards out last.</summary>
    public static int cardsToOpen;

    public Node t_closed = null!;
    public Node t_cr_icon = null!;
    public Node t_qm_icon_blueish = null!;
    public Node t_qm_icon_reddish = null!;
    public Node t_up_icon = null!;
    public Sprite s_bg_closed = null!;
    public Label l_title = null!;
    public Node t_open = null!;
    public Node t_blue_header = null!;
    public Node t_orange_header = null!;
    public Label l_blue_header = null!;
    public Label l_orange_header = null!;
    public Sprite s_rarity = null!;
    public Label l_rarity = null!;
    public Color[] rarity_text_colors = [];
    public Node? l_blue_count_obj;
    public Label? l_blue_count;
    public Node s_crossed = null!;
    public Node selection = null!;
    public Label l_selectionText = null!;
    public bool selected;
    public Label l_price = null!;
    public bool isPending;
    public bool isBooster;
    public BoosterType bType;
    public bool isForSale;
    public Item? itemOnTheCard;
    public RotationTween tween_rot = null!;
    public string soundTurn = "card_turn";
    public Action<CardInfo>? cardClicked;

    /// <summary>
    /// True from Turn until Rotated has swapped the faces, so that a call of Rotated at another
    /// time changes nothing.
    /// </summary>
    bool rotating_from_closed;

    /// <summary>Raised before <see cref="cardsToOpen"/> goes down, so the count still includes this card.</summary>
    public static event Action<Node>? clickOnCard;
    public static event Action? noMoreCards;

    /// <summary>
    /// At most one icon shows; a type outside the four constants hides them all.
    /// </summary>
    public void InitClosed(int type)
    {
        s_bg_closed.SpriteName = $"bg_card{type}";
        t_cr_icon.Active = type == CurrencyBack;
        t_qm_icon_reddish.Active = type == MysteryBack;
        t_up_icon.Active = type == UpgradeBack;
        t_qm_icon_blueish.Active = type == BossBack;
        SetOpen(false);
    }

    public void SetOpen(bool open) => (t_open.Active, t_closed.Active) = (open, !open);

    public void Clicked()
    {
        UiSounds.Play(soundTurn);
        cardClicked?.Invoke(this);
        // Read after cardClicked, so a listener that changes the offer flags or cardsToOpen
        // affects this same click.
        bool isOffer = isForSale || isBooster;
        if (!isOffer && cardsToOpen <= 0)
            return;
        clickOnCard?.Invoke(Node);
        // Offers raise clickOnCard but are not counted. With one card left, listeners of
        // clickOnCard still see 1; then the count falls to 0 and noMoreCards is raised.
        if (!isOffer && --cardsToOpen <= 0)
            noMoreCards?.Invoke();
    }

    /// <summary>Turns the card edge-on, and then back with its open face.</summary>
    public void Turn()
    {
        rotating_from_closed = true;
        tween_rot.Restart();
    }

    /// <summary>Turns a face-down card over to show an item.</summary>
    public void TurnTo(Item item)
    {
        InitItem(item, isPreview: false);
        Turn();
    }

    public void Rotated()
    {
        if (!rotating_from_closed)
            return;
        SetOpen(true);
        tween_rot.Rewind();
        rotating_from_closed = false;
    }

    public void Deactivate() => Node.Require<HitBox>().Enabled = false;

    public void ShowBlueHeader(string text)
    {
        t_blue_header.Active = true;
        l_blue_header.Text = text;
    }

    public void HideBlueeHeader() => t_blue_header.Active = false;

    public void ShowOrangeHeader(string text)
    {
        t_orange_header.Active = true;
        l_orange_header.Text = text;
    }

    public void HideOrangeHeader() => t_orange_header.Active = false;

    public void ShowMaterialRarity(int rarity) => ShowBadge(rarity, Texts.GetUpgradeRarityName(rarity));

    public void HideMaterialRraity() => HideFooter();

    /// <summary>
    /// Car grades skip badge 3: grade 2 keeps badge 2, while grade 3 takes badge 4.
    /// </summary>
    public void ShowCarGrade(int grade, int subgrade) =>
        ShowBadge(
            grade > 2 ? grade + 1 : grade,
            $"{Texts.get_u("CLASS")} {EnumHandler.GetCarGradeName(grade, subgrade)}"
        );

    /// <summary>The badge keeps its own text colour, whichever is asked for.</summary>
    public void ShowFooter(bool status, string text, Color color)
    {
        s_rarity.Node.Active = status;
        l_rarity.Text = text;
    }

    public void HideFooter() => s_rarity.Node.Active = false;

    public void ShowSelected(bool status, bool blink, string text)
    {
        selection.Active = selected = status;
        if (blink)
            selection.Require<AlphaTween>().Restart();
        // An empty text keeps the label as it was.
        if (text.Length > 0)
            l_selectionText.Text = text;
    }

    public void SetCrossed(bool crossed) => s_crossed.Active = crossed;

    /// <summary>
    /// The number is rewritten only when it is shown; a card may lack the count's node and label.
    /// </summary>
    public void ShowCardCount(bool active, int count)
    {
        l_blue_count_obj?.Active = active;
        if (active)
            l_blue_count?.Text = $"{count}";
    }

    public void ShowPrice(string price, bool state)
    {
        l_price.Text = price;
        l_price.Node.Active = state;
    }

    public void HideUpgradeReady() => s_upgrade_ready.Active = false;

    /// <summary>
    /// The index picks both the sprite and the text colour, so rarity_text_colors needs an entry
    /// for it, or the lookup throws. The colour is set here because ShowFooter ignores the one it
    /// is given.
    /// </summary>
    void ShowBadge(int index, string text)
    {
        s_rarity.SpriteName = $"bg_rarity{index}";
        l_rarity.Color = rarity_text_colors[index];
        ShowFooter(true, text, default);
    }
}
