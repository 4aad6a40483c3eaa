/*
 * Moves the tutorial on when the menu screens report what the player did, and aims its pointers at
 * the buttons those screens build. Handlers for a player's action go through Pass, which acts only
 * when the expected step is the current one, so an untimely event changes nothing. Handlers that
 * deliver a button set the pointer's target whatever the step. Listen and StopListening attach and
 * detach them all.
 */
using static Darodo.Menus.TutorialPanel.TutorialStep;

namespace Darodo.Menus;

// What the tutorial hears from the screens, and where it points on them.
public sealed partial class TutorialPanel
{
    public RacesMap? racesMap;
    public TutorialPointer rocketlauncher = null!;
    public TutorialPointer campaign_button = null!;
    public TutorialPointer stephanie = null!;
    public TutorialPointer buy_5crates_button = null!;
    public TutorialPointer collectableCarButton = null!;
    public TutorialPointer collectableWeaponButton = null!;

    /// <summary>
    /// Null until CampaignInited delivers a race; until then CampaignRaceClicked does nothing.
    /// </summary>
    SeasonController.RaceEvent? campaignRace;
    Node? realCollectableCarButton;
    Node? realCollectableWeaponButton;

    public void CampaignRaceClicked()
    {
        if (campaignRace is null)
            return;
        NextStep();
        racesMap?.CampaignEventClicked(campaignRace);
    }

    /// <summary>
    /// Finds the crate offer by climbing from the button pointed at, so it does nothing before
    /// LotteryEnabled has set that target.
    /// </summary>
    public void CrateBuy5xClicked() => buy_5crates_button.Target?.GetAbove<LotteryPrefab>()?.Click_x5();

    public void EventSelected()
    {
        // StepAfter leads from TapEvent to TapGoRace, not to AwaitingBooster, so one selection
        // does not pass both checks.
        Pass(TapEvent);
        if (Inventory.GetBoosterCount(BoosterType.Nitro) > 0)
            Pass(AwaitingBooster);
    }

    public void MapEnteredWithPvp()
    {
        // Leaves the tutorial alone while the map has an event's info panel below it.
        if (racesMap?.Node.GetBelow<EventInfoPanel>() is not null)
            return;
        TqDebug.Log("MAP ENTERED WITH PVP");
        // The comparison relies on the declaration order and also turns away Complete, which is
        // -1.
        if (currentStep < AwaitingCollectable || Profile.TutPvpShown != 0)
            return;
        Node.Active = false;
        // Waiting steps have no view, hence the null check.
        CurrentStepView()?.Active = true;
    }

    /// <summary>
    /// Returns the button it assigned, so that a caller can aim the pointer and remember the button
    /// in one go. A null button clears the target.
    /// </summary>
    static Node? PointAt(TutorialPointer pointer, Node? button) => pointer.Target = button;

    // The list lays its buttons out in the frame after its screen opens.
    static IEnumerable<Wait> BringIntoView(Node? button)
    {
        // The first wait ends the current frame, the second the one in which the list is laid out;
        // before that the button's position would be out of date.
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        // The button may have been destroyed during the waits, or may not sit in a scrolling list.
        if (button.IfAlive()?.GetAbove<ScrollView>() is { } list)
            list.Bring(button!.Position, list.Panel.WorldCentre, 10);
    }

    void Listen()
    {
        CampaignManagerStatic.raceInited += CampaignInited;
        CarsPanel.carButtonsCreated += CarButtonsCreated;
        CarsPanel.carPurchased += CarPurchased;
        LotteryPrefab.lotteryEnabled += LotteryEnabled;
        LotteryPrefab.crateBought += CratesBought;
        WeaponUpgradePanel.weaponsInitialized += WeaponsInitialized;
        WeaponUpgradePanel.weaponPurchased += WeaponPurchased;
        CutscenesPanel.cutsceneShown += CutsceneShown;
        PlayerFallbackPopup.fallBackClosed += PlayerFallbackClosed;
        OpenCratePanel.screenClosed += CratesCollected;
    }

    /// <summary>
    /// Must mirror Listen exactly. The events are static, so a handler left behind would keep this
    /// panel reachable and go on moving its steps.
    /// </summary>
    void StopListening()
    {
        CampaignManagerStatic.raceInited -= CampaignInited;
        CarsPanel.carButtonsCreated -= CarButtonsCreated;
        CarsPanel.carPurchased -= CarPurchased;
        LotteryPrefab.lotteryEnabled -= LotteryEnabled;
        LotteryPrefab.crateBought -= CratesBought;
        WeaponUpgradePanel.weaponsInitialized -= WeaponsInitialized;
        WeaponUpgradePanel.weaponPurchased -= WeaponPurchased;
        CutscenesPanel.cutsceneShown -= CutsceneShown;
        PlayerFallbackPopup.fallBackClosed -= PlayerFallbackClosed;
        OpenCratePanel.screenClosed -= CratesCollected;
    }

    void Pass(TutorialStep step)
    {
        if (currentStep == step)
            NextStep();
    }

    // The screens announce their buttons when they build them, which may be before the step that points at one.
    void CampaignInited(Node raceButton, SeasonController.RaceEvent race)
    {
        // Kept for CampaignRaceClicked, which hands it to the map.
        campaignRace = race;
        // Prefers the background, then the icon group, and falls back to the whole button.
        campaign_button.Target =
            raceButton.Child("s_bg_color") ?? raceButton.Child("t_icon_stuff") ?? raceButton;
    }

    void CarButtonsCreated(Node car) => stephanie.Target = car;

    void LotteryEnabled(Node buyFive) => buy_5crates_button.Target = buyFive;

    /// <summary>
    /// This event carries no button, so the panel is asked for it.
    /// </summary>
    void WeaponsInitialized() => rocketlauncher.Target = WeaponUpgradePanel.instance?.GetRocketLauncherButton();

    void CarPurchased() => Pass(TapPurchaseCar);

    void CratesBought() => Pass(TapOpen5Crates);

    void WeaponPurchased() => Pass(TapPurchase);

    void CratesCollected() => Pass(CollectCrates);

    /// <summary>
    /// The flag goes by reference, so Resume can change the field itself.
    /// </summary>
    void CutsceneShown() => Resume(ref mustWaitForCutscene);

    void PlayerFallbackClosed() => Resume(ref mustWaitForPlayerFallback);
}
