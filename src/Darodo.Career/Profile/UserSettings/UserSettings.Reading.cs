/*
 * Rebuilds the player's state from a profile in JSON. Apply runs the readers in a fixed order,
 * since later steps use what earlier ones stored: upgrades are rebuilt from the cars and weapons
 * just read, missing rims are derived from the cars, and the unlocked tracks from the campaign
 * progress. Lists are replaced or cleared first, while lap records are merged with those held.
 * What a missing value does differs by field: some keep the value held, others are overwritten.
 */
namespace Darodo.Career;

public sealed partial class UserSettings
{
    const int RandomAvatars = 24;

    void Apply(Json profile, bool decodeName)
    {
        // Stays false until the last reader is done. If one throws, it remains false and marks the
        // state as half read.
        isWhole = false;
        var globals = GlobalClass.Instance.globals;
        ReadIdentity(profile, decodeName);
        ReadCounters(profile);
        ReadCurrencies(profile);
        ReadSettingsAndTutorial(profile);
        ReadProgress(profile["progress"]);
        ReadTimers(profile, globals);

        CarID = (CarIDs)profile["scarid"].Int;
        // The mounted weapons are not taken from the profile here; both start as None, before the
        // weapons are read and their upgrades rebuilt.
        FrontWeapon = BackWeapon = WeaponType.None;
        // Must come before both rebuilds, which fill the upgrade data again from the cars and
        // weapons of this profile.
        Inventory.ClearAllUpgradeData();
        ReadCarSettings(profile["cars"]);
        RebuildAllUpgradesForAllOwnedCars();
        ReadWeaponSettings(profile["weapons"]);
        RebuildAllUpgradesForAllOwnedWeapons();
        // Needs the cars, because a profile without rims gets them from the cars owned.
        ReadRims(profile["rims"]);
        ReadInventoryInfo(profile["items"], profile["collected"]);

        // The track list is cached, so without this it would still show the progress held before.
        // It needs LastPlayedEventID from ReadProgress.
        InitUnlockedTracks();
        LapRecordsReading(profile["lrec"]);
        isWhole = true;
    }

    /// <summary>Of something past. A clock that has lost its file can be behind it, and would wait until then.</summary>
    static DateTime InstantOf(Json ticks) =>
        new(Math.Clamp(long.CreateSaturating(ticks.Double), 0, TickClock.Ticks));

    /// <summary>
    /// The length of the target decides how many numbers are read: surplus entries in the source
    /// are ignored, and every slot of the target is overwritten, also where the source is shorter.
    /// </summary>
    static void CopyNumbers(Json from, IList<int> to)
    {
        for (int i = 0; i < to.Count; i++)
            to[i] = from[i].Int;
    }

    // A missing text keeps the one held, so a sparse profile from the server cannot unregister the player.
    void ReadIdentity(Json profile, bool decodeName)
    {
        // The name is Base64 in some profiles and plain text in others, and only the caller knows
        // which one it passes.
        Username = decodeName ? Utils.FromBase64(profile["username"].Text) : profile["username"].Text;
        GoogleId = profile["gpid"].TextOrNull ?? GoogleId;
        FacebookId = profile["fbid"].TextOrNull ?? FacebookId;
        Country = profile["country"].TextOrNull ?? Country;
        // A negative avatar is replaced by a random one; 0 is a real avatar and is kept.
        Avatar = profile["avatar"].Int is >= 0 and var avatar ? avatar : Utils.RandIntInRange(0, RandomAvatars);
        Email = profile["email"].Text is not "" and var email ? email : Unset;
        Id = profile["id"].TextOrNull ?? Id;
        Fid = profile["fid"].TextOrNull ?? Fid;
        Rating = profile["rating"].Int;
        League = profile["league"].Int;
        LeagueProgress = profile["leaguep"].Float;
    }

    void ReadCounters(Json profile)
    {
        LotteryLevel = profile["ll"].Int;
        InventoryLimit = profile["il"].Int;
        LotteryPveProgress = profile["lpp"].Int;
        TicketsRechargeCounter = profile["tc"].Int;
        FallbackHandleStatus = profile["fhs"].Int;
        FallbackCurrencyAmount = profile["fca"].Int;
        // These three counters keep the held value when the profile lacks them; the plain reads
        // around them do not.
        ClassicCratesOpened = profile["cco"].IntOr(ClassicCratesOpened);
        Offer02Views = profile["o2v"].IntOr(Offer02Views);
        Offer04Views = profile["o4v"].IntOr(Offer04Views);
        DailyRacesCompleted = profile["drc"].Int;
        DaysInARowInTheGame = profile["drow"].Int;
        free_refills = profile["fref"].Int;
        // The list object is reused, so without clearing it the events of the previous profile
        // would stay consumed.
        consumedEvents.Clear();
        consumedEvents.AddRange(profile["ce"].Select(id => id.Int));
        // Checked first because CopyNumbers overwrites every slot; without the entry, the
        // availability held is left alone.
        if (profile.Has("import"))
            CopyNumbers(profile["import"], importAvailability);
        PlayerLevel.Init(profile["plvl"].Int, profile["pexp"].Int);
    }

    void ReadCurrencies(Json profile)
    {
        Cash = profile["cash"].Long;
        Xp = profile["xp"].Long;
        Medals = profile["medals"].Long;
        Credits = profile["credits"].Long;
        PendingPremCurrency = profile["ppc"].Int;
    }

    void ReadSettingsAndTutorial(Json profile)
    {
        // Comes from the default profile, not the one being read, so a revision stored with the
        // player has no effect.
        GameRevision = jDefaultPlayerProfile["gamerev"].TextOrNull ?? GameRevision;
        SocialNetworkActive = profile["sna"].Bool;
        SoundVolume = profile["svol"].Float;
        MusicVolume = profile["mvol"].Float;
        TutorialPassed = profile["tutpsd"].Bool;
        TutorialStep = profile["tutst"].TextOrNull ?? TutorialStep;
        TutCollectableCarShown = profile["tutccs"].Int;
        TutCollectableWeaponShown = profile["tutwcs"].Int;
        TutPvpShown = profile["tutpvps"].Int;
        TutMechanicShown = profile["tutms"].Int;
        BoosterUsed = profile["bstu"].Int;
    }

    void ReadProgress(Json progress)
    {
        // The revenge wins are carried over from the old object, which the initializer still sees
        // because the field is assigned last. A fresh object starts with event -1, so setting
        // LastPlayedEventID here does not raise progressChanged.
        eventProgress = new EventProgress
        {
            BestPlace = progress["bpl"].Int,
            Season = progress["season"].Int,
            LastPlayedEventID = progress["ceid"].Int,
            isNewEvent = progress["newe"].Bool,
            CareerFinish = progress["cfin"].Int,
            bossRevenges = eventProgress.bossRevenges,
        };
        // Needs the finish flag and the event id just read. If the career was won at event 40 and
        // event 41 now follows, the player moves to 41 and the career is open again; that move
        // does raise progressChanged.
        LeaveOldEnd();
        Races_comp = progress["rcmp"].Int;
        Pvp_races_comp = progress["prcmp"].Int;
        ClearCompletedCashEventRegions();
    }

    void ReadTimers(Json profile, GlobalClass.Globals globals)
    {
        // Both tanks are as large as the table's fuel tank, whatever sizes were stored.
        Fuel2.Init(
            profile["futs"].Int,
            globals.fuelTankSize,
            globals.fuelRegenTime,
            InstantOf(profile["trs"]).Ticks
        );
        CupTickets.Init(
            profile["ctuts"].Int,
            globals.fuelTankSize,
            globals.ticketRegenTime,
            InstantOf(profile["cttrs"]).Ticks
        );
        // InstantOf limits the value to the range from 0 to now: a reset time ahead of the clock
        // counts as now, and a stored 0 becomes DateTime.MinValue, so the reset looks long past.
        lastConsumedEventsResetTime = InstantOf(profile["cert"]);
        lastConsumedDailyEventsResetTime = InstantOf(profile["cdert"]);
        LastTimeEnteredTheGame = profile["ltin"].Text;
        LastTimeExitedTheGame = profile["ltout"].Text;
        LastValidDate = profile["lvd"].Text;
    }

    void ReadCarSettings(Json cars) => listOfCars = [.. cars.Select(ReadCar)];

    static Car ReadCar(Json stored)
    {
        // The id has to be set first, as the wheel model and the base preset below depend on it.
        var car = new Car { carID = (CarIDs)stored["carID"].Int };
        CopyNumbers(stored["stages"], car.stages);
        // The -1 tells a missing level from a stored 0.
        car.SetLevel(stored["level"].IntOr(-1));
        car.Exp = stored["xp"].Int;
        // The case colour's entry decides for the whole customization: without it the other stored
        // colours are ignored and the base preset is used. With it, a missing wheel model falls
        // back to the car's own rim, whose id equals the car's id.
        car.customization = stored.Has("cidc")
            ? new PresetSettings
            {
                id_case = stored["cidc"].Int,
                id_window = stored["cidw"].Int,
                id_wheel_color = stored["cidwh"].Int,
                id_wheel_model = stored["cidwhm"].IntOr((int)car.carID),
                casePreset = (ColorPreset)stored["ccp"].Int,
            }
            : PresetSettings.GetBasePresetForCar(car.carID);
        // Applies to stored customizations and base presets alike, so no car leaves here without a
        // case preset.
        if (car.customization.casePreset == ColorPreset.None)
            car.customization.casePreset = ColorPreset.Metallic;
        return car;
    }

    void ReadWeaponSettings(Json weapons) =>
        listOfWeapons = [
            .. weapons.Select(stored => new Weapon
            {
                weaponID = (WeaponType)stored["weaponID"].Int,
                stage = stored["stage"].Int,
            }),
        ];

    void ReadRims(Json rims)
    {
        // Always RimCount entries, whatever the profile holds, because OwnRim ignores ids beyond
        // the end of the list.
        listOfRims = [.. new int[RimCount]];
        CopyNumbers(rims, listOfRims);
        if (rims.Count > 0)
            return;
        // With no rims stored, each car brings its own rim and the one mounted on it: car 5 on
        // wheel model 12 gives rims 5 and 12.
        foreach (var car in listOfCars.Where(car => (int)car.carID < RimCount))
        {
            OwnRim((int)car.carID);
            OwnRim(car.customization.id_wheel_model);
        }
    }

    static void ReadInventoryInfo(Json items, Json collected) =>
        Inventory.Init(
            Item.ReadAll(items),
            [
                .. collected.Select(stored => new CollectableItem
                {
                    itemType = (CollectableItem.ItemType)stored["type"].Int,
                    car = (CarIDs)stored["carID"].Int,
                    weapon = (WeaponType)stored["weaponID"].Int,
                }),
            ]
        );

    // The records held are kept where they are better, so a profile from the server loses none.
    void LapRecordsReading(Json records)
    {
        // Goes by the game's track codes, so records under an unknown code are passed over.
        foreach (string code in EnumHandler.TrackCodes)
            SingleRecordReading(EnumHandler.GetTrackIDByName(code), records[code]);
    }

    void SingleRecordReading(int trackId, Json times)
    {
        // Two times for each track: index 0 is the direct direction, index 1 the other. Times of
        // 62.5 and 0 give a record of 62.5 for the direct one and NoLapTime for the other.
        for (int i = 0; i < 2; i++)
        {
            // A missing time reads as 0, which no lap would ever beat.
            float lapTime = times[i].Float > 0 ? times[i].Float : TrackRecord.NoLapTime;
            recordHolder.AddRecord(new TrackRecord(trackId, direct: i == 0) { lapTime = lapTime });
        }
    }
}
