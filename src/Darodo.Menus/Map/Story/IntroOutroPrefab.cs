/*
 * Deals a card for each boss: beaten ones face up with a cross, the current and later ones closed.
 * From the second chapter on, the last beaten boss's cell stamps its cross, and the end of that
 * animation starts the turning of the new boss's card. The first chapter has no cross to wait for
 * and starts the turn itself. Continue works only after the turn, and raises the event that lets
 * the race go on.
 */
namespace Darodo.Menus;

/// <summary>Opens a chapter: the row of bosses, in which the last one is crossed out and the next one turned face up.</summary>
public sealed class IntroOutroPrefab : MenuPanel<IntroOutroPrefab>
{
    const int RacesToDuel = 6;

    public Label l_chapter = null!;
    public CellGrid charactersGrid = null!;
    public Template cardPrefab = null!;
    public Template cardCellPrefab = null!;
    public AlphaTween bottomBarAlpha = null!;
    public SoundClip? defeatBossSound;
    public SoundClip? newBossSound;

    // The cell and the card of the new chapter's boss.
    CardCellBoss? centerScript;
    CardInfo? transRotate;
    int currentChapter;
    /// <summary>
    /// Set once the new boss's card has been turned; until then Continue does nothing.
    /// </summary>
    bool animationOver;

    public static event Action? continueToRace;

    public void Continue()
    {
        if (!animationOver)
            return;
        // Stored only here, so an intro left before this point is shown again.
        LocalSettings.Set(CareerSettings.ChapterIntroSeen, 1);
        continueToRace?.Invoke();
    }

    public void CardCrossAnimtionStarted() => UiSounds.Play(defeatBossSound);

    /// <summary>
    /// Ends the cross's part of the sequence and starts the slide to the next cell.
    /// </summary>
    public void CardCrossAnimtionFinished() =>
        StartRoutine(RotateCard(centerDelay: 0.5f, strength: 4, rotateDelay: 0.75f));

    protected override void OnEnabled()
    {
        base.OnEnabled();
        CardCellBoss.animationStarted += CardCrossAnimtionStarted;
        CardCellBoss.animationFinished += CardCrossAnimtionFinished;
        currentChapter = SeasonController.Instance.GetChapterIndexGivenEvent(CampaignPage.Position);
        l_chapter.Text = MapWords.Chapter(currentChapter);
        MenuController.ClearGrid(charactersGrid.Node);
        for (int boss = 0; boss < CarRoster.Bosses.Length; boss++)
            AddCard(boss);
        // Needs all the cells in place, since Centre later slides the row by a cell's local
        // position.
        charactersGrid.Arrange();
        // No boss comes before the first, so no cross animation would ever start the turn.
        if (currentChapter == 0)
            StartRoutine(RotateCard(centerDelay: 0, strength: 100, rotateDelay: 1));
    }

    protected override void OnDisabled()
    {
        CardCellBoss.animationStarted -= CardCrossAnimtionStarted;
        CardCellBoss.animationFinished -= CardCrossAnimtionFinished;
    }

    void AddCard(int boss)
    {
        var cell = cardCellPrefab.Place<CardCellBoss>(charactersGrid.Node, Vector3.Zero);
        var card = cardPrefab.Place<CardInfo>(cell.Node, Vector3.Zero);
        card.Node.Index = 0;
        card.Deactivate();
        // RotateCard relies on both references, so the chapter's index must be below the number of
        // bosses.
        if (boss == currentChapter)
        {
            centerScript = cell;
            transRotate = card;
        }
        if (boss >= currentChapter)
        {
            card.InitClosed(CardInfo.BossBack);
            return;
        }
        CardTurn.ShowItem(ItemGenerator.HelperGenerateCharacterItem(boss), card);
        // Only the latest win is animated: in chapter 3, bosses 0 and 1 get their cross at once
        // and boss 2 has it stamped.
        cell.ShowCross(withAnimation: boss == currentChapter - 1, card);
    }

    IEnumerable<Wait> RotateCard(float centerDelay, float strength, float rotateDelay)
    {
        yield return Wait.Seconds(centerDelay);
        centerScript!.Centre(strength);
        yield return Wait.Seconds(rotateDelay);
        UiSounds.Play(newBossSound);
        // Waits for the whole turn, so the bar and the text about the races come after the boss is
        // seen.
        yield return Wait.For(
            StartRoutine(CardTurn.Turn(transRotate!, ItemGenerator.HelperGenerateCharacterItem(currentChapter)))
        );
        animationOver = bottomBarAlpha.Node.Active = true;
        bottomBarAlpha.Restart();
        transRotate!.ShowSelected(true, false, $"{RacesToDuel} {Strings.Instance.get_u("_x_races_to_duel")}");
    }
}
