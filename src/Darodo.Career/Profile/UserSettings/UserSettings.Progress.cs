namespace Darodo.Career;

public sealed partial class UserSettings
{
    public EventProgress eventProgress = new();
    public readonly RecordHolder recordHolder = new();

    List<int>? unlockedTracks;

    /// <summary>The tracks that the campaign has visited so far, in that order.</summary>
    public List<int> UnlockedTracks => unlockedTracks ??= FindUnlockedTracks();

    public EventProgress GetProgress() => eventProgress;

    public int GetRevengeProgress(int bossIndex) => eventProgress.bossRevenges[bossIndex];

    public bool PvpAvailable() => eventProgress.LastPlayedEventID >= GlobalClass.pvpUnlockEventIndex;

    /// <summary>Takes the result of a campaign race; position 0 is a win.</summary>
    public void UpdateSeasonsProgress(int position)
    {
        if (position < eventProgress.BestPlace)
            eventProgress.BestPlace = position;
        if (position == 0)
            AdvanceCampaign();
        else
        {
            SeasonController.raceLost = true;
            eventProgress.isNewEvent = Marked(false);
        }
        InitUnlockedTracks();
    }

    /// <summary>Takes the result of the boss's next revenge race.</summary>
    public void UpdateRevengeProgress(int bossIndex, int position)
    {
        if (
            position != 0
            || GetRevengeProgress(bossIndex) > HardcodedBalance._PRODUCTION_MAX_REVENGE_EVENT_INDEX[bossIndex]
        )
            return;
        SeasonController.revengeWon = true;
        eventProgress.bossRevenges[bossIndex]++;
        SaveProfile.Mark();
    }

    /// <summary>Goes one event back, for the developer tools.</summary>
    public void RevertProgress()
    {
        if (eventProgress.CareerFinish == 1)
        {
            eventProgress.CareerFinish = 0;
            return;
        }
        eventProgress.LastPlayedEventID = SeasonController.Instance.GetPrevValidEventId(
            eventProgress.LastPlayedEventID
        );
        LocalSettings.Set(Cutscenes.ResultsKey, 0);
        InitUnlockedTracks();
    }

    public void InitUnlockedTracks() => unlockedTracks = FindUnlockedTracks();

    public Json GetUnlockedTracksAsJArray() =>
        UnlockedTracks.Count > 0 ? Json.Array(UnlockedTracks, id => id) : Json.Array(TrackOf(0));

    /// <summary>True when the lap beats the one held for its track and direction.</summary>
    public bool UpdateTrackRecords(TrackRecord record)
    {
        GlobalClass.profileNeedsSaving = true; // but not in the middle of a race, where a write could hold up a frame
        return recordHolder.AddRecord(record);
    }

    static Json TrackOf(int eventId) => SeasonController.Instance.GetEvent(eventId).TrackID;

    List<int> FindUnlockedTracks() =>
        [
            .. SeasonController
                .Instance.events.Where(
                    (race, index) => index <= eventProgress.LastPlayedEventID && !race.skipEvent
                )
                .Select(race => race.TrackID)
                .Distinct(),
        ];

    void AdvanceCampaign()
    {
        SeasonController.raceWon = true;
        if (!MoveToNextEvent())
            eventProgress.CareerFinish = 1;
        LocalSettings.Set(Cutscenes.ResultsKey, 0);
        eventProgress.isNewEvent = true;
        eventProgress.BestPlace = EventProgress.NoPlace;
        ResetImportAvailability();
    }

    bool MoveToNextEvent()
    {
        // The catalogue answers 0 when no playable event follows.
        int next = SeasonController.Instance.GetNextValidEventId(eventProgress.LastPlayedEventID);
        if (next <= eventProgress.LastPlayedEventID)
            return false;
        eventProgress.LastPlayedEventID = next;
        return true;
    }

    // The campaign may have grown since the player won what was its last event.
    void LeaveOldEnd()
    {
        if (eventProgress.CareerFinish == 1 && MoveToNextEvent())
            eventProgress.CareerFinish = 0;
    }

    // The player may stand on an event that a newer table withdraws, and the map does not show it.
    void LeaveWithdrawnEvent()
    {
        if (SeasonController.Instance.GetEvent(eventProgress.LastPlayedEventID).skipEvent)
            MoveToNextEvent();
    }
}
