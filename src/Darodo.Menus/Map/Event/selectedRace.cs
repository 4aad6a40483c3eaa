/*
 * Takes a click on the race button through payment to the start of the race. Clicked hands over
 * the track, checks for a ticket or fuel, then locks the button, spends, records, and either
 * leaves the start to the story or starts with the long delay. After a story, the static events
 * subscribed to in OnEnabled start the race instead. blockButton means paid and isLaunching means
 * started; StartRaceRoutine needs the first and refuses the second, so overlapping signals launch
 * one race.
 */
using static Darodo.Career.SeasonController;

namespace Darodo.Menus;

/// <summary>The go-race button: pays for the selected event, lets the story speak, and launches the race once.</summary>
public sealed class selectedRace : Component
{
    const float LongDelay = 1.8f;
    const float ShortDelay = 0.5f;

    public bool isGoToRace = true;

    /// <summary>Keeps the pointer from the menu once the race is paid for.</summary>
    public HitBox? block;
    public Node? panelFirstFreeRefill;
    public Node t_screenBlock = null!;
    public ColorTween tcBlackWall = null!;
    public SoundClip? uiPlaySound;

    MenuController menuController = null!;
    bool blockButton;
    bool isLaunching;

    public static event Action? goRaceClicked;

    public bool IsPaidFor => blockButton;

    static UserSettings Profile => UserSettings.Instance;
    static bool IsCup => eventType == RaceEventType.OnlineCup;
    static bool IsOnline => EnumHandler.IsMultiplayer(eventType);

    public void Clicked()
    {
        if (blockButton || !isGoToRace || raceEventSelected is not { } race)
            return;
        goRaceClicked?.Invoke();
        // Comes before the payment check, so the chosen track is stored even when the click ends
        // in a refill offer.
        HandOver(race);
        if (!CanPay())
        {
            OfferRefill();
            return;
        }
        Accept();
        Pay();
        Record(race);
        if (!TellsStory())
            StartRaceRoutineWithLongDelay();
    }

    /// <summary>Starts the race that was paid for; any further call does nothing.</summary>
    public void StartRaceRoutine(float delay)
    {
        // The story events are static and may arrive with nothing paid here, or after the start;
        // both cases end at this test.
        if (!blockButton || isLaunching)
            return;
        t_screenBlock.Active = isLaunching = true;
        StartRoutine(StartRace(delay));
    }

    public void StartRaceRoutineWithShortDelay() => StartRaceRoutine(ShortDelay);

    public void StartRaceRoutineWithLongDelay() => StartRaceRoutine(LongDelay);

    protected override void OnCreated()
    {
        if (Node.Root.Get<MenuController>() is { } menu)
            menuController = menu;
        else
            TqDebug.LogError("There is no menu controller found on root");
    }

    protected override void OnEnabled()
    {
        CutscenesPanel.cutsceneShown += StartRaceRoutineWithLongDelay;
        IntroOutroPrefab.continueToRace += StartRaceRoutineWithShortDelay;
    }

    protected override void OnDisabled()
    {
        CutscenesPanel.cutsceneShown -= StartRaceRoutineWithLongDelay;
        IntroOutroPrefab.continueToRace -= StartRaceRoutineWithShortDelay;
    }

    static void HandOver(RaceEvent race)
    {
        SignedSettings.Set("multiplayer", IsOnline ? 1 : 0);
        MenuGarage2.instance?.idRaceSelected = race.trackID;
        LocalSettings.Set(GlobalClass.DirectionKey, race.trackDirection);
    }

    /// <summary>
    /// Tickets pay for the online cup and fuel for the other event types. Pay must branch the same
    /// way, or one stock would be checked and the other charged.
    /// </summary>
    static bool CanPay() => IsCup ? CupTickets.Holds(1) : Fuel2.Holds(1);

    static void Pay()
    {
        if (IsCup)
            CupTickets.Spend(1);
        else
            Fuel2.SpendFuel(1);
    }

    static void Record(RaceEvent race)
    {
        if (race.raceMode == RaceType.Block)
            SignedSettings.Set("weapons", SignedSettings.Text("weapons")); // empties a value that fails its check
        GlobalClass.Instance.panelToOpen = GlobalClass.Panel.Map;
        RecordByKind(race);
        if (IsOnline || OnlineEventsManager.Instance.FetchRequired())
            OnlineEventsManager.Instance.ResetEventsStatus(OnlineEventStatus.FetchRequired);
        unlockedCitiesBeforeRaceStart = Profile.GetUnlockedTracksAsJArray().Count;
        Profile.CashRaceMode++;
    }

    static void RecordByKind(RaceEvent race)
    {
        // Regions count from the first cash race city in steps of the interval: if the first index
        // were 3 and the interval 4, city 11 would be region (11 - 3) / 4 = 2.
        if (eventType == RaceEventType.CashRace)
            Profile.ConsumeCashEventRegion(
                (race.cityIndex - HardcodedBalance._PRODUCTION_FIRST_CITY_INDEX_TO_SPAWN_CASH_RACE)
                    / HardcodedBalance._PRODUCTION_CITIES_INTERVAL_TO_SPAWN_CASH_RACE
            );
        else if (!IsOnline)
            race.isCompletedAtStart = SeasonController.Instance.EventAlreadyCompleted(race);
        else if (race is PvpEvent online)
            CloudCustomRequests.InTurn(() => CloudCustomRequests.CloudRequestStartPvpRace(online.pvpRaceKey));
        // Stands outside the chain above, so a revenge race is counted here in addition to the
        // branch it took there.
        if (eventType == RaceEventType.Revenge)
            Profile.IncrementDailyRaceProgress();
    }

    // Both are asked: the second also resets the flag that the next chapter's intro goes by.
    bool TellsStory() =>
        eventType == RaceEventType.Seasons
        && menuController.panelCutscene is { } story
        && (story.ShowStoryCutscene(CampaignPage.Position) | story.ShowIntroOutroBoss(CampaignPage.Position));

    void OfferRefill()
    {
        var offer = IsCup ? menuController.cupTicketsOfferPopUp : menuController.fuelOfferPopUp;
        var switcher = Node.Require<SwitchUIElements>();
        // Until the free refill has been given, its panel takes the place of the offer, for
        // tickets and fuel alike; where no such panel is set, the offer is shown.
        switcher.activateUI = [Profile.FreeRefillGiven ? offer : panelFirstFreeRefill ?? offer];
        switcher.SwitchElementsActivity();
    }

    void Accept()
    {
        UiSounds.Play(uiPlaySound);
        // Set before Pay runs and not reset in this class, so one instance of the button charges
        // once.
        blockButton = true;
        MyTools.SetButtonActive(Node, false);
        block?.Enabled = true;
    }

    /// <summary>
    /// The waits add up: after the long delay of 1.8 seconds the wall tween plays for its own
    /// duration, and the scene is left only when it has finished.
    /// </summary>
    IEnumerable<Wait> StartRace(float delay)
    {
        MusicPlayer.instance?.ChangeVolume(1, 0);
        yield return Wait.Seconds(delay);
        tcBlackWall.PlayForward();
        yield return Wait.Seconds(tcBlackWall.Duration);
        MenuGarage2.instance!.goToRace2();
    }
}
