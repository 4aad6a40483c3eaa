/*
 * Runs the shared course of a card screen: title, white flash, cards, tap to go on. A derived
 * screen calls PlayTitle when it is enabled; when PanelRaceResCom reports the flash, Reveal shows
 * the stage and calls InitCards, which is expected to call LayOut. Clicks then arrive through
 * CardInfo's static events, and its noMoreCards event opens the tap area.
 */
namespace Darodo.Menus;

/// <summary>An after-race screen that plays a title and then lays out face-down cards.</summary>
public abstract class CardScreen<T> : MenuPanel<T>
    where T : CardScreen<T>
{
    const float WidestRow = 2100;
    const int CardPitch = 500;

    public Template card_prefab = null!;

    /// <summary>Everything that appears behind the white flash.</summary>
    public Node stage = null!;
    public Node cardRow = null!;
    public AlphaTween ta_tap = null!;
    public Label l_tap = null!;
    public HitBox tapArea = null!;
    public Color colorForAnim;
    public string cardClick = "collect";

    protected readonly List<Node> drop = [];

    public static event Action<Color, string, string>? startAnimBe4Card;

    protected override void OnEnabled()
    {
        CardInfo.clickOnCard += CardClicked;
        CardInfo.noMoreCards += ActivatePanelTouch;
        PanelRaceResCom.whiteFadedIn += Reveal;
        // Stage and tap area stay off until the flash and the last card, so an early tap cannot
        // skip the rewards.
        stage.Active = tapArea.Enabled = false;
        base.OnEnabled();
    }

    protected override void OnDisabled()
    {
        // The events are static, so a closed screen would otherwise go on answering another
        // screen's cards.
        CardInfo.clickOnCard -= CardClicked;
        CardInfo.noMoreCards -= ActivatePanelTouch;
        PanelRaceResCom.whiteFadedIn -= Reveal;
    }

    protected abstract void InitCards();

    protected abstract void CardClicked(Node clicked);

    protected virtual void ActivatePanelTouch() => tapArea.Enabled = true;

    protected void PlayTitle(string top, string bottom) => startAnimBe4Card?.Invoke(colorForAnim, top, bottom);

    protected void HintToContinue() => l_tap.Text = RewardWidgets.ContinueHint;

    protected void LayOut(int count, int back)
    {
        drop.DestroyAll();
        // Four cards need 2000 and keep full size; five need 2500 and shrink to 0.84. A count of 0
        // divides to infinity and so gives 1.
        cardRow.LocalScale = new(MathF.Min(1, WidestRow / (count * CardPitch)));
        for (int i = 0; i < count; i++)
        {
            var card = card_prefab.Place<CardInfo>(cardRow, new(RewardWidgets.DealtX(i, count), 40, 0));
            card.InitClosed(back);
            card.cardClicked = _ => UiSounds.Play(cardClick);
            var fade = card.Node.Require<AlphaTween>();
            // Cards appear an eighth of a second apart, the first after 0.125.
            fade.Delay = (i + 1) * 0.125f;
            fade.Restart();
            drop.Add(card.Node);
        }
    }

    void Reveal()
    {
        stage.Active = true;
        l_tap.Text = RewardWidgets.CollectHint;
        ta_tap.Restart();
        InitCards();
    }
}
