/*
 * Checks that the campaign's events agree with the tables and constants that refer to them by
 * index, id or name. CheckCampaign goes from totals, through race modes and tracks, to the single
 * events, then to the duels and the revenge races modelled on events. It tests links in both
 * directions: an event must name a known track, and each track must have an event. Rewards of
 * events and revenge races go through CheckRewards, and failures land in the problem list shared
 * with the rest of the class.
 */
namespace Darodo.Playtest;

// The campaign's rows.
public sealed partial class TableLint
{
    static readonly int[] Tracks = [.. Content.Track.All.Select(track => track.Id)];

    static SeasonController Campaign => SeasonController.Instance;

    void CheckCampaign()
    {
        // The constant is the index of the last event, so a value of 9 calls for 10 events.
        Require(
            Events.Count == HardcodedBalance._PRODUCTION_LAST_SEASONS_EVENT_INDEX + 1,
            $"The campaign has {Events.Count} events"
        );
        // Reads the raw JSON of both season tables, where the race mode is still text and an
        // unknown one can be quoted as written.
        foreach (var row in Campaign.seasons1JSON["seasons"].Concat(Campaign.seasons2JSON["seasons"]))
            Require(
                ModeRoster.OfEvents.Any(mode => mode.EventName == row["racemode"].Text),
                $"Event {row["index"].Int} has the unknown race mode \"{row["racemode"].Text}\""
            );
        foreach (var mode in ModeRoster.OfEvents)
        {
            Require(
                Events.Exists(race => !race.skipEvent && race.Mode == mode),
                $"No event has the race mode {mode.Type}"
            );
            Require(Theme.Art.Has(mode.Icon), $"The race mode {mode.Type} has no icon \"{mode.Icon}\"");
        }
        foreach (int track in Tracks)
        {
            Require(
                EnumHandler.GetTrackNameByID(track) != "",
                $"Track {track} has no code in {nameof(EnumHandler)}"
            );
            // A skipped event does not count, so a track used by skipped events alone is reported.
            Require(
                Events.Exists(race => !race.skipEvent && race.trackID == track),
                $"No event is on track {track}"
            );
        }
        foreach (var (index, race) in Events.Index())
        {
            Require(race.eventID == index, $"Event {index} calls itself {race.eventID}");
            Require(
                Tracks.Contains(race.trackID),
                $"Event {index} is on track {race.trackID}, which does not exist"
            );
            Require(race.Rivals.Count is >= 1 and <= 5, $"Event {index} has {race.Rivals.Count} opponents");
            Require(
                race.Rivals.All(rival => Cars.Contains(rival.carID)),
                $"Event {index} has an opponent in an unknown car"
            );
            Require(
                Campaign.GetRewardMockups(RaceEventType.Seasons, race, true, 0).Count > 0,
                $"Event {index} has no reward"
            );
            CheckRewards(race.reward.Append(race.rewardChapter), $"Event {index}");
        }

        var duels = Events.FindAll(race => race.raceMode == RaceType.Duel);
        Require(duels.Count == Campaign.eventIndexAtDuel.Length, $"The campaign has {duels.Count} duels");
        // A duel's position among the duels, counted from 0, serves as its boss's number, so
        // reordering duels changes which car each must have. A duel without rivals gives null here
        // and is reported too.
        foreach (var (boss, duel) in duels.Index())
            Require(
                duel.Rivals.FirstOrDefault()?.carID == EnumHandler.BossIdToCar(boss),
                $"Duel {boss} is not against its boss's car"
            );

        foreach (var race in BossRevenge.Instance.eventsDesc)
        {
            string where = $"Revenge race {race.eventIndex} of boss {race.bossIndex}";
            Require(race.seasonsEventIndex < Events.Count, $"{where} is modelled on a missing event");
            CheckRewards(race.rewardsOverride.Append(race.rewardsChapterOverride), where);
        }
    }

    void CheckRewards(IEnumerable<string> rewards, string where)
    {
        // Both "0" and an empty string stand for no reward and are passed over. Other names must
        // be in the catalogue and not be barred from drops.
        foreach (string reward in rewards.Where(reward => reward is not ("0" or "")))
            Require(
                Items.Find(reward) != null && !Items.excludedItemsFromDrop.Contains(reward),
                $"{where} gives {reward}, which cannot drop"
            );
    }
}
