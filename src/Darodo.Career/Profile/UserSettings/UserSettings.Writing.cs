/*
 * Turns the player's state into the JSON profile that is saved and exchanged. GetPlayerProfileJSON
 * is the entry for callers that want the finished profile; it wraps Snapshot, which collects the
 * scalar values and calls a helper for each nested section. SyncPlayerProfile calls Snapshot
 * directly to get a copy it can roll back to. Upgrade items and weapon chips are left out, because
 * reading makes them again from the stages written here.
 */
using static Darodo.Engine.Json;

namespace Darodo.Career;

// The server stores this same object, so its keys, their order and the quotes around every number are fixed.
public sealed partial class UserSettings
{
    /// <summary>
    /// The flag affects the user name alone; the other values are the same either way. The local
    /// file is written with the plain name.
    /// </summary>
    public Json GetPlayerProfileJSON(bool encodeSensitiveDataToBase64)
    {
        var profile = Snapshot(encodeSensitiveDataToBase64 ? Utils.ToBase64(Username) : Username);
        // Runs after the snapshot, so what it changes is not in the profile returned here and
        // reaches the file with a later save.
        LeaveWithdrawnEvent();
        return profile;
    }

    /// <summary>
    /// The caller passes the name, plain or encoded, so one builder serves both forms. Enums go out
    /// as their numbers and instants as ticks, so renumbering an enum such as CarIDs would change
    /// the meaning of stored profiles. An empty email is written as Unset.
    /// </summary>
    Json Snapshot(string name) =>
        new()
        {
            ["username"] = name,
            ["gpid"] = GoogleId,
            ["fbid"] = FacebookId,
            ["country"] = Country,
            ["avatar"] = Quoted(Avatar),
            ["il"] = Quoted(InventoryLimit),
            ["ll"] = Quoted(LotteryLevel),
            ["lpp"] = Quoted(LotteryPveProgress),
            ["rating"] = Quoted(Rating),
            ["tc"] = Quoted(TicketsRechargeCounter),
            ["fca"] = Quoted(FallbackCurrencyAmount),
            ["fhs"] = Quoted(FallbackHandleStatus),
            ["league"] = Quoted(League),
            ["leaguep"] = Quoted(LeagueProgress),
            ["email"] = string.IsNullOrEmpty(Email) ? Unset : Email,
            ["id"] = Id,
            ["fid"] = Fid,
            ["gamerev"] = GameRevision,
            ["cash"] = Quoted(Cash),
            ["xp"] = Quoted(Xp),
            ["medals"] = Quoted(Medals),
            ["credits"] = Quoted(Credits),
            ["drc"] = Quoted(DailyRacesCompleted),
            ["ppc"] = Quoted(PendingPremCurrency),
            ["scarid"] = Quoted((int)CarID),
            ["sfw"] = Quoted((int)FrontWeapon),
            ["sbw"] = Quoted((int)BackWeapon),
            ["svol"] = Quoted(SoundVolume),
            ["mvol"] = Quoted(MusicVolume),
            ["cco"] = Quoted(ClassicCratesOpened),
            ["o2v"] = Quoted(Offer02Views),
            ["o4v"] = Quoted(Offer04Views),
            ["drow"] = Quoted(DaysInARowInTheGame),
            ["ltin"] = LastTimeEnteredTheGame,
            ["ltout"] = LastTimeExitedTheGame,
            ["lvd"] = LastValidDate,
            ["futs"] = Quoted(Fuel2.Amount),
            ["mfuts"] = Quoted(Fuel2.MaxAmount),
            ["ctuts"] = Quoted(CupTickets.Amount),
            ["mctuts"] = Quoted(CupTickets.MaxAmount),
            ["plvl"] = Quoted(PlayerLevel.Level),
            ["pexp"] = Quoted(PlayerLevel.Exp),
            ["trs"] = Quoted(Fuel2.timeFuelNeeded.Ticks),
            ["cttrs"] = Quoted(CupTickets.timeTicketsNeeded.Ticks),
            ["cert"] = Quoted(lastConsumedEventsResetTime.Ticks),
            ["cdert"] = Quoted(lastConsumedDailyEventsResetTime.Ticks),
            ["progress"] = ReturnProgress(),
            ["fref"] = Quoted(free_refills),
            ["tutst"] = TutorialStep,
            ["tutccs"] = Quoted(TutCollectableCarShown),
            ["tutwcs"] = Quoted(TutCollectableWeaponShown),
            ["tutpvps"] = Quoted(TutPvpShown),
            ["tutms"] = Quoted(TutMechanicShown),
            ["bstu"] = Quoted(BoosterUsed),
            ["cars"] = ReturnCarSettings(),
            ["weapons"] = ReturnWeaponSettings(),
            ["rims"] = WriteRim(),
            ["items"] = ReturnInventoryInfo(),
            ["collected"] = ReturnInventoryCollectedInfo(),
            ["tutpsd"] = TutorialPassed.ToString(),
            ["sna"] = SocialNetworkActive.ToString(),
            ["ce"] = QuotedNumbers(consumedEvents),
            ["import"] = QuotedNumbers(importAvailability),
            ["lrec"] = LapRecordsWriting(),
        };

    /// <summary>
    /// Keeps order and duplicates: 3, 3, 0 becomes "3", "3", "0". Both matter, since consumedEvents
    /// has an entry for each replay used and importAvailability is told apart by position.
    /// </summary>
    static Json QuotedNumbers(IEnumerable<int> numbers) => Json.Array(numbers, number => Quoted(number));

    /// <summary>
    /// Gathers values from eventProgress and from the settings themselves. The flag is written as
    /// the text "True" or "False", as bool.ToString gives it.
    /// </summary>
    Json ReturnProgress() =>
        new()
        {
            ["bpl"] = Quoted(eventProgress.BestPlace),
            ["season"] = Quoted(eventProgress.Season),
            ["ceid"] = Quoted(eventProgress.LastPlayedEventID),
            ["newe"] = eventProgress.isNewEvent.ToString(),
            ["cfin"] = Quoted(eventProgress.CareerFinish),
            ["rcmp"] = Quoted(Races_comp),
            ["prcmp"] = Quoted(Pvp_races_comp),
            ["ccer"] = QuotedNumbers(completedCashEventsRegions),
        };

    /// <summary>
    /// The ids in upgradesID are not written: they name items that are made anew at each read, so
    /// the stages are what must be kept.
    /// </summary>
    Json ReturnCarSettings() =>
        Json.Array(
            listOfCars,
            car => new Json
            {
                ["carID"] = Quoted((int)car.carID),
                ["level"] = Quoted(car.GetLevel()),
                ["stages"] = QuotedNumbers(car.stages),
                ["xp"] = Quoted(car.Exp),
                ["cidc"] = Quoted(car.customization.id_case),
                ["cidw"] = Quoted(car.customization.id_window),
                ["cidwh"] = Quoted(car.customization.id_wheel_color),
                ["cidwhm"] = Quoted(car.customization.id_wheel_model),
                ["ccp"] = Quoted((int)car.customization.casePreset),
            }
        );

    /// <summary>
    /// The stage is enough to make the chip again, so upgradeID is left out.
    /// </summary>
    Json ReturnWeaponSettings() =>
        Json.Array(
            listOfWeapons,
            weapon => new Json { ["weaponID"] = Quoted((int)weapon.weaponID), ["stage"] = Quoted(weapon.stage) }
        );

    Json WriteRim() => QuotedNumbers(listOfRims);

    /// <summary>
    /// Takes only the items that can't be rebuilt from stages.
    /// </summary>
    static Json ReturnInventoryInfo() =>
        Json.Array(Inventory.nonUpgradeItems, item => WithQuotedScalars(item.ToJSONObject()));

    /// <summary>
    /// Items build their own JSON, which may hold bare numbers, so this walks the whole tree and
    /// turns each scalar into text: {"a":5,"b":[1,2]} becomes {"a":"5","b":["1","2"]}.
    /// </summary>
    static Json WithQuotedScalars(Json node)
    {
        if (node.IsArray)
            return Json.Array(node, WithQuotedScalars);
        if (!node.IsObject)
            return node.Text;
        // Filled as a new object, so the item's own JSON is not altered, and the members are added
        // in the order they are read.
        var quoted = new Json();
        foreach (var (key, value) in node.Members)
            quoted[key] = WithQuotedScalars(value);
        return quoted;
    }

    /// <summary>
    /// Each reward carries all three numbers, whatever its type.
    /// </summary>
    static Json ReturnInventoryCollectedInfo() =>
        Json.Array(
            Inventory.collectedItems,
            reward => new Json
            {
                ["type"] = Quoted((int)reward.itemType),
                ["carID"] = Quoted((int)reward.car),
                ["weaponID"] = Quoted((int)reward.weapon),
            }
        );

    Json LapRecordsWriting()
    {
        var records = new Json();
        // Each known track gets an entry, even one without a record, so the set of keys does not
        // depend on what was driven.
        foreach (string code in EnumHandler.TrackCodes)
            records[code] = SingleRecordWriting(EnumHandler.GetTrackIDByName(code));
        return records;
    }

    /// <summary>
    /// Two times for a track, always in this order: direct first, then the other way. A missing
    /// record is filled with NoLapTime, so the positions hold.
    /// </summary>
    Json SingleRecordWriting(int trackId) =>
        Json.Array(
            [true, false],
            direct => Quoted(recordHolder.Find(trackId, direct)?.lapTime ?? TrackRecord.NoLapTime)
        );
}
