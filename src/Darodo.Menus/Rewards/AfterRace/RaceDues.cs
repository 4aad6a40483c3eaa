namespace Darodo.Menus;

/// <summary>
/// Notes as owed what the after-race screens are about to pay. A level, a first win and a duel each pay only once, so a game
/// that ended between two screens would lose the rest for good.
/// </summary>
static class RaceDues
{
    static UserSettings Profile => UserSettings.Instance;

    static UserSettings.OwedRewards Owed => Profile.Owed;

    /// <summary>
    /// As soon as the player's place is settled, so that neither the win nor the story that follows it is lost with a window
    /// closed on the finish.
    /// </summary>
    public static void NoteFinish()
    {
        RaceResults.GatherResults();
        NoteResults();
        if (EnumHandler.IsMultiplayer(SeasonController.eventType))
            return;
        int position = RaceResults.playerResult.position;
        Cutscenes.Instance.MarkPopUpShow(CampaignPage.Position, position == 0);
        // Passed races of a boss can be run again, and the daily ones are no boss's.
        if (
            SeasonController.raceEventSelected is { bossIndexForRevenge: >= 0 and var boss } race
            && race.eventID == Profile.GetRevengeProgress(boss)
        )
            Profile.UpdateRevengeProgress(boss, position);
    }

    /// <summary>What follows from the standings, in place of what an earlier look at them gave.</summary>
    public static void NoteResults()
    {
        Owed.Strike(LvlUpPanelData.Source);
        Owed.Strike(BonusPanel.OwedSource);
        int position = RaceResults.playerResult.position;
        Owed.Experience = RaceResults.ExperienceReward();
        // The experience is paid first, and a player who has gained a level gets the cash of the new one.
        int level = PlayerLevel.Level;
        if (PlayerLevel.Exp + Owed.Experience >= PlayerLevel.MaxExp)
            Owed.Note(
                LvlUpPanelData.Source,
                Economy
                    .Instance.GenerateSkillUpItems(++level)
                    .Where(item => IsMoney(item) || item.name == Currencies.Fuel)
            );
        Owed.Note(
            BonusPanel.OwedSource,
            ItemGenerator.HelperGenerateCurrencyItem(Currencies.Cash, BonusPanel.TotalAt(level))
        );
        if (EnumHandler.IsMultiplayer(SeasonController.eventType))
            return;
        if (BonusPanel.MovesCampaign)
            Owed.CampaignPlace = position;
        Owed.Strike(CardsPanel.Source);
        if (!BonusPanel.EarnsCard(position))
            return;
        Owed.Note(CardsPanel.Source, CardsPanel.DrawPrize());
        if (CardsPanel.ClosesChapter)
            Owed.ChapterOutro = CardsPanel.OutroToShow;
    }

    /// <summary>What follows from the server's answer to an online race, which may come before the screens do.</summary>
    public static void NoteServerRewards()
    {
        if (AfterraceUI.instance is null)
            NoteFinish();
        if (Profile.Rn_old > Profile.Rn_new)
            Owed.Note(RankUpPanel.Source, Economy.Instance.GenerateRankUpItems(Profile.League).Where(IsMoney));
        // A series pays when it is cashed out.
        if (
            SeasonController.eventType == RaceEventType.OnlineCup
            && Profile.recievedItem is { isPending: false } prize
        )
            Owed.Note(CardsPanel.Source, prize);
    }

    static bool IsMoney(Item item) => item.name is Currencies.Cash or Currencies.Credits;
}
