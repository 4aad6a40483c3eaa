namespace Darodo.Game;

public partial class SeasonController
{
    public int unlockedEvent = -1;
    public List<Season>? seasons;
    public string seasonsInfoFile = "";
    public string? eventsFilename;

    public Condition<int> ReadIntCondition(string? condition) => ParseCondition<int>(condition);

    public List<KillCondition>? ReadKillList(Json table) =>
        ReadEntries(
            table["killList"],
            kill => new KillCondition
            {
                numberOfAppearances = ReadIntCondition(kill, "numberOfAppearances"),
                isBoss = ReadBoolCondition(kill, "isBoss"),
                weaponID = ReadIntCondition(kill, "weaponID"),
                specialWeaponUsage = ReadBoolCondition(kill, "beforeSpecialWeaponWasUsed"),
                lapNumber = ReadIntCondition(kill, "lapNumber"),
                combo = ReadIntCondition(kill, "combo"),
                revenge = ReadBoolCondition(kill, "revenge"),
                duringElimination = ReadBoolCondition(kill, "duringElimination"),
                time = ReadFloatCondition(kill, "time"),
            }
        );

    public GlobalStatistics? ReadGlobalStatistics(Json table)
    {
        var totals = table["globalStatistics"];
        if (!totals.IsObject)
            return null;
        return new()
        {
            numberOfDoubleKills = ReadIntCondition(totals, "numberOfDoubleKills"),
            numberOfTripleKills = ReadIntCondition(totals, "numberOfTripleKills"),
            numberOfMadnessKills = ReadIntCondition(totals, "numberOfMadnessKills"),
            nitroUsage = ReadIntCondition(totals, "numberOfNitroUsage"),
            shortcutUsage = ReadIntCondition(totals, "numberOfShortcutUsage"),
            deaths = ReadIntCondition(totals, "numberOfDeaths"),
            healthPickUps = ReadIntCondition(totals, "numberOfHealthPickUps"),
            nitroPickUps = ReadIntCondition(totals, "numberOfNitroPickUps"),
            ammoPickUps = ReadIntCondition(totals, "numberOfAmmoPickUps"),
            environmentHits = ReadIntCondition(totals, "numberOfEnvironmentHits"),
            totalShots = ReadIntCondition(totals, "numberOfShotsMade"),
            totalCarHits = ReadIntCondition(totals, "numberOfCarHits"),
            totalPickups = ReadIntCondition(totals, "totalPickups"),
            timeToWin = ReadFloatCondition(totals, "timeToWin"),
            carHits = ReadEntries(
                totals["carHits"],
                hits => new GlobalStatistics.CarHits(hits["carID"].Int, ReadIntCondition(hits, "numberOfHits"))
            ),
            shotsByWeapon = ReadEntries(
                totals["shotsByWeapon"],
                shots => new GlobalStatistics.WeaponShots(
                    shots["weaponID"].Int,
                    ReadIntCondition(shots, "numberOfShots")
                )
            ),
        };
    }

    public List<EliminationCondition>? ReadEliminationList(Json table) =>
        ReadEntries(
            table["EliminationStatistics"].Where(entry => entry.Any(member => member.IsObject)),
            entry => new EliminationCondition
            {
                eliminationNumber = entry["eliminationNumber"].Int,
                carStates = ReadEntries(entry, ReadCarState)!,
            }
        );

    public int GetSeason(int eventId) => GetChapterIndexGivenEvent(eventId) / ChaptersPerSeason;

    /// <summary>The share of its chapter that is done with this event; 1 at the duel.</summary>
    public float GetSeasonProgress(int eventIndex)
    {
        int first = Positions(0, eventIndex).LastOrDefault(IsDuelAt, -1) + 1;
        int duel = Positions(first, events.Count).FirstOrDefault(IsDuelAt, events.Count);
        return GetValidRacesUntilEvent(first, eventIndex + 1) / (GetValidRacesUntilEvent(first, duel) + 1f);
    }

    /// <summary>Looks at most seven events ahead, and never at the last row.</summary>
    public CarIDs GetBossForEvent(int eventIndex)
    {
        int duel = Positions(eventIndex, Math.Min(eventIndex + 8, events.Count - 1))
            .FirstOrDefault(IsDuelAt, -1);
        return duel < 0 ? CarIDs.Necrolancer : events[duel].GetEnemyByOrder(0)?.carID ?? CarIDs.Necrolancer;
    }

    /// <summary>The event that opens the next chapter; none when no duel is ahead.</summary>
    public RaceEvent? GetNextBossFirstEvent(int currentEventId) =>
        NextDuel(currentEventId) is int duel ? events[GetNextValidEventId(duel)] : null;

    /// <summary>For each chapter of a season: its first event while it lies ahead, the current event inside it, then its duel.</summary>
    public int[] GetEventIdsForSeason(int season)
    {
        int current = UserSettings.Instance.GetProgress().LastPlayedEventID;
        int[] duels = [.. Positions(0, events.Count).Where(IsDuelAt)];
        return [.. Enumerable.Range(season * ChaptersPerSeason, ChaptersPerSeason).Select(EventOfChapter)];

        int EventOfChapter(int chapter)
        {
            if (chapter < 0 || chapter > duels.Length)
                return 0;
            if (chapter < duels.Length && duels[chapter] <= current)
                return duels[chapter];
            if (current < events.Count && GetChapterIndexGivenEvent(current) == chapter)
                return current;
            return chapter == 0 ? 0 : GetNextValidEventId(duels[chapter - 1]);
        }
    }

    public RaceType GetRaceType(int eventIndex) => eventIndex % 2 == 1 ? RaceType.Race : RaceType.Survival;

    public List<RaceEvent> GetAllEventsWithReward(string rewardName, string rewardType) =>
        events.FindAll(race => !race.skipEvent && Offers(race.reward, rewardName, rewardType));

    public sealed partial class RaceAdvisor
    {
        public int GetOffer_BestUpgradePackPower() => -1;

        public bool GenerateUpgradesPacks() => false;

        public float GetPlayerPowerIndexModifiedByUpgradesPack(
            int packIndex,
            bool applyNitroBooster,
            bool applyShieldBooster,
            bool applyHealthBooster,
            bool applyDamageBooster
        ) =>
            _GetPlayerPowerIndexModifiedByUpgradesPack(
                PlayerChips(),
                GetUpgradesPack(packIndex) ?? [],
                applyNitroBooster,
                applyShieldBooster,
                applyHealthBooster,
                applyDamageBooster
            );

        /// <summary>Adds the first pregenerated chip for that slot which has the pack's rarity and more than the given points.</summary>
        public bool TryAddItemToPack(int packIndex, int upgradeIndex, double minVrtPts)
        {
            var pack = upgradesPack[packIndex];
            var rarity = packUpgradesRarityRequirement[packIndex];
            if ((offlineMode && rarity > 0) || pack.Count >= packUpgradesCountRequirement[packIndex])
                return false;
            if (ChipForSlot(upgradeIndex) is not var (name, effect) || pack.Exists(chip => chip.name == name))
                return false;

            var found = pregenItems.Find(chip =>
                chip.name == name && chip.rarity == rarity && chip.GetEffectVrtPoints(effect) > minVrtPts
            );
            if (found != null)
                pack.Add(found);
            return found != null;
        }
    }

    public partial class RaceEvent
    {
        public string RaceImage => raceImage;

        public string GetChapterRewardName() => rewardChapter;

        public bool IsLapEvent() => raceMode is not (RaceType.Survival or RaceType.Hunt or RaceType.Tutorial);

        public bool NeedToInvertScore() =>
            raceMode is RaceType.Race or RaceType.Block or RaceType.Survival or RaceType.Duel;

        public bool NeedToAddSomeFakeTime() =>
            raceMode is RaceType.Race or RaceType.Block or RaceType.Deathmatch;
    }
}
