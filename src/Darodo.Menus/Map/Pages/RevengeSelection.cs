/*
 * Holds one card for each boss, the card's index in the array being the boss's number. The cards
 * are made at the first Init and refreshed whenever the panel is enabled. After that OnFrame
 * compares the scroll's item with selectedBoss and, when they differ, moves the selection and
 * redraws the texts and the prize. SelectClicked hands the boss over to the grouped page.
 */
namespace Darodo.Menus;

/// <summary>The carousel from which a beaten boss is chosen for a revenge.</summary>
public sealed class RevengeSelection : MenuPanel<RevengeSelection>
{
    public static int selectedBoss;

    /// <summary>The revenge tab opens on the chosen boss's events instead of the carousel.</summary>
    public static bool bossSelected;

    public Template boss_but_prefab = null!;
    public Node container = null!;
    public SparnScroll sparnScroll = null!;
    public RevengeManagerGrouped revengeManager = null!;
    public Node but_select = null!;
    public BossInfo bossInfo = null!;
    public PrizeInfo rewardInfo = null!;
    public SoundClip? playSound;

    BossButton[] boss_buts = [];

    /// <summary>Deals the cards, and at later calls only writes them anew.</summary>
    public void Init()
    {
        if (boss_buts.Length == 0)
            DealCards();
        foreach (var (boss, card) in boss_buts.Index())
            card.Init(boss);
        // Needs the cards initialised first, since it asks the selected one whether it is locked
        // or complete.
        UpdateInfo();
    }

    public void SetSelectedBoss(int id)
    {
        boss_buts[selectedBoss].SetSelected(false);
        // The index is overwritten only after the old card has been unmarked; with the same id the
        // card ends up marked again.
        boss_buts[selectedBoss = id].SetSelected(true);
        but_select.Active = !boss_buts[id].IsLocked();
        UpdateInfo();
        UiSounds.Play(playSound);
    }

    public void UpdateInfo()
    {
        var card = boss_buts[selectedBoss];
        var texts = Strings.Instance;
        string name = card.IsComplete() ? texts.get_u("_chapters_complete") : MapWords.BossName(selectedBoss);
        bossInfo.UpdateInfo(selectedBoss, !card.IsLocked(), texts.get_u("REVENGE"), name, false);
        RevengeManagerGrouped.ShowPrize(rewardInfo, selectedBoss, wanted: !card.IsLocked());
    }

    public void SelectClicked()
    {
        revengeManager.BossSelected(selectedBoss);
        // Set after the hand-over; OnEnabled clears it when the carousel is shown again.
        bossSelected = true;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Init();
        bossSelected = false;
    }

    protected override void OnFrame()
    {
        if (sparnScroll.GetSelectedItem() != selectedBoss)
            SetSelectedBoss(sparnScroll.GetSelectedItem());
    }

    void DealCards()
    {
        boss_buts = [.. Enumerable.Range(0, CarRoster.Bosses.Length).Select(NewCard)];
        sparnScroll.items = [.. boss_buts.Select(card => card.Node)];
        sparnScroll.centerToSelected = true;
        sparnScroll.Init();
        // Marks the first card directly, as SetSelectedBoss would also play the sound and read
        // cards that Init has not yet filled.
        boss_buts[selectedBoss = 0].SetSelected(true);
    }

    BossButton NewCard(int boss)
    {
        var card = boss_but_prefab.Place<BossButton>(container, Vector3.Zero);
        card.revengeSelection = this;
        return card;
    }
}
