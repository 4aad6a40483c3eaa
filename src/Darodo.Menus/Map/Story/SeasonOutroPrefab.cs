/*
 * Leads from a title through a white fade to a face-down card. ShowAnimation plays the title, its
 * completion starts the fade, and InitCards deals the card while the screen is white. DropClicked
 * turns the card, and Grant pays the reward in the middle of the turn. After that a click on the
 * background closes the screen. isSeasonEnd must be set before the screen is enabled, as it
 * decides the reward and what is recorded as owed.
 */
namespace Darodo.Menus;

/// <summary>Closes a chapter: a title, then one face-down card with the chapter's reward.</summary>
public sealed class SeasonOutroPrefab : Component
{
    /// <summary>False for a chapter of a revenge.</summary>
    public static bool isSeasonEnd = true;

    public AlphaTween whiteScreen = null!;
    public TitleAnimation levelUpAnim = null!;
    public AlphaTween w_text = null!;
    public Label top_text = null!;
    public Label center_text = null!;
    public Label bottom_text = null!;
    public Label cardTopText = null!;
    public Color colorForAnim;
    public SoundClip? cardClick;
    public SoundClip? a_chapterDone;
    public SoundClip? a_newRevenge;
    public AlphaTween ta_tap = null!;
    public Label l_tap = null!;
    public Template card_prefab = null!;
    public Node effect = null!;

    int cardsToClaim = 1;
    /// <summary>
    /// Titles played since the screen was enabled: 1 is the chapter's own, 2 the new revenge's.
    /// </summary>
    int animationStep;
    bool isGranted;
    /// <summary>
    /// Not reset, so one screen asks to be closed only once.
    /// </summary>
    bool isClosing;

    public static event Action<bool>? screenActivated;
    public static event Action? hideSeasonOutro;

    static Strings Texts => Strings.Instance;

    /// <summary>A second title is followed by the beaten boss's card, which is only shown.</summary>
    bool ShowsBoss => isSeasonEnd && animationStep > 1;

    public void ShowAnimationDelayed() =>
        ShowAnimation(colorForAnim, Texts.get_u("CHAPTER"), Texts.get_u("COMPLETE"));

    public void ShowAnimation(Color color, string text0, string text1)
    {
        // A second title starts the cycle again: one card to claim, and no closing until it is
        // granted.
        cardsToClaim = 1;
        isGranted = false;
        effect.Active = false;
        animationStep++;
        // With an empty first text the second stands alone in the centre; otherwise the two go
        // above and below.
        top_text.Node.Active = bottom_text.Node.Active = text0.Length > 0;
        center_text.Node.Active = text0.Length == 0;
        top_text.Text = text0;
        bottom_text.Text = text1;
        center_text.Text = text1;
        levelUpAnim.Color = color;
        levelUpAnim.Node.Active = true;
        levelUpAnim.Clear();
        levelUpAnim.Play("Fadein");
        // Subscribed for this title only. AfterAnimation unsubscribes first, so the later
        // "Fadeout" cannot start the sequence again.
        levelUpAnim.Completed += AfterAnimation;
        UiSounds.Play(animationStep > 1 ? a_newRevenge : a_chapterDone);
        w_text.Node.Active = true;
        // The text waits for three tenths of the clip: 0.6 seconds for one of 2 seconds.
        w_text.Delay = 0.3f * levelUpAnim.LengthOf("Fadein");
        w_text.Restart();
    }

    public void AfterAnimation()
    {
        levelUpAnim.Completed -= AfterAnimation;
        CallAfter(
            0.75f,
            () =>
            {
                levelUpAnim.Queue("Fadeout");
                StartWhiteScreenActivity();
            }
        );
    }

    public void StartWhiteScreenActivity() => StartRoutine(WhiteFade());

    public void InitCards()
    {
        effect.Active = true;
        cardTopText.Text = Texts.get_u("CHAPTER REWARD") + "!";
        l_tap.Text = RewardWidgets.CollectHint;
        ta_tap.Restart();
        CardInfo.cardsToOpen = cardsToClaim;
        var card = card_prefab.Place<CardInfo>(Node, new(0, 40, 0));
        card.InitClosed(ShowsBoss ? CardInfo.BossBack : CardInfo.CurrencyBack);
        card.Node.Add(new AlphaTween { Delay = 0.125f, Duration = 0.3f }).Restart();
    }

    public void DropClicked(Node card)
    {
        // A second click on the turned card, or one during the turn, claims nothing more.
        if (cardsToClaim == 0)
            return;
        cardsToClaim--;
        UiSounds.Play(cardClick);
        l_tap.Text = RewardWidgets.ContinueHint;
        // The position has moved past the duel, so the event before it gives the chapter just
        // finished, whose index is also the boss's number.
        var reward = ShowsBoss
            ? ItemGenerator.HelperGenerateCharacterItem(
                SeasonController.Instance.GetChapterIndexGivenEvent(CampaignPage.Position - 1)
            )
            : ChapterReward();
        var info = card.Require<CardInfo>();
        info.Deactivate();
        // Grant runs when the card stands on its edge, so a background click before that does not
        // close the screen.
        StartRoutine(CardTurn.Turn(info, reward, () => Grant(reward)));
        Node.Require<PadAnyKey>().Enabled = true;
    }

    public void ClickOnBackground()
    {
        if (!isGranted || isClosing)
            return;
        isClosing = true;
        hideSeasonOutro?.Invoke();
    }

    protected override void OnEnabled()
    {
        screenActivated?.Invoke(isSeasonEnd);
        CardInfo.clickOnCard += DropClicked;
        animationStep = 0;
        // Records which outro is owed, 1 for a season and 2 for a revenge, until Grant sets it to
        // 0.
        UserSettings.Instance.Owed.ChapterOutro = isSeasonEnd ? 1 : 2;
    }

    protected override void OnDisabled() => CardInfo.clickOnCard -= DropClicked;

    // The prepared reward is only in memory, and is gone if the game was closed after the duel.
    static Item ChapterReward()
    {
        // When the list is empty, the reward is prepared again from the last duel; the call has to
        // fill the list, as its first item is read next.
        if (CardsPanel.chapterRewards.Count == 0)
            CardsPanel.PrepareChapterReward(
                isSeasonEnd ? RaceEventType.Seasons : RaceEventType.Revenge,
                LastDuel()
            );
        return CardsPanel.chapterRewards[0];
    }

    // The revenge wins have gone with the game, too, so a revenge's outro pays like the campaign's latest.
    static SeasonController.RaceEvent LastDuel()
    {
        var campaign = SeasonController.Instance;
        // Takes the last listed duel below the position: with duels at 6, 13 and 20 and position
        // 14, that is 13. The list has to ascend for this to be the latest.
        return campaign.GetEvent(campaign.eventIndexAtDuel.LastOrDefault(duel => duel < CampaignPage.Position));
    }

    void Grant(Item reward)
    {
        isGranted = true;
        // Both marks are cleared together with the payment, so the same outro is not owed again;
        // SaveSettings comes last to include this.
        LocalSettings.Set(UserSettings.PendingOutroKey, 0);
        UserSettings.Instance.Owed.ChapterOutro = 0;
        // The boss's card is only a display, so nothing is added to the inventory.
        if (!ShowsBoss)
            Inventory.AddItem(
                reward,
                isSeasonEnd ? "faucet_pve_chapter_reward" : "faucet_pve_revenge_chapter_reward"
            );
        UserSettings.Instance.SaveSettings();
    }

    IEnumerable<Wait> WhiteFade()
    {
        whiteScreen.Node.Active = true;
        whiteScreen.Restart();
        yield return Wait.Seconds(whiteScreen.Duration);
        // The title is swapped for the card once the white tween has run its full time, so the
        // change is hidden.
        w_text.Node.Active = levelUpAnim.Node.Active = false;
        InitCards();
        whiteScreen.Rewind();
        yield return Wait.Seconds(whiteScreen.Duration);
        whiteScreen.Node.Active = false;
    }
}
