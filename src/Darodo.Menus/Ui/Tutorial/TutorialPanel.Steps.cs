/*
 * Lists the tutorial's steps and the rules for moving among them: which step follows, where a
 * later start resumes, and which steps begin in the garage. The declaration order is part of the
 * logic, because StepAfter adds one by default and CheckpointOf, like other code of this class,
 * compares steps with < and <=. A step that is inserted or moved can therefore fall into a
 * different range. CheckpointOf tries its arms from top to bottom, so each range starts where the
 * earlier arms stop.
 */
using static Darodo.Menus.TutorialPanel.TutorialStep;

namespace Darodo.Menus;

public sealed partial class TutorialPanel
{
    /// <summary>Profiles store these by name. A step whose name begins with "Awaiting" has no view.</summary>
    public enum TutorialStep
    {
        /// <summary>
        /// Being -1, it lies below all the real steps and leaves Greetings at 0, so that Init can
        /// check a step against the length of stepViews.
        /// </summary>
        Complete = -1,
        Greetings,
        /// <summary>
        /// Checkpoint for Greetings to TapPurchaseCar. Resuming here rather than at Greetings
        /// avoids granting the starting money again.
        /// </summary>
        TapCars,
        ChooseCar,
        TapPurchaseCar,
        GreatChoiceCar,
        TapBackFromCars,
        TapWeapons,
        SelectWeapon,
        TapPurchase,
        WellDoneWeapon,
        TapBackFromWeapons,
        TapFrontSlot,
        SelectMissiles,
        /// <summary>
        /// Follows TapBackFromCars directly, passing over the weapon steps between them, and is the
        /// checkpoint for GreatChoiceCar to TapEvent.
        /// </summary>
        ReadyToRace,
        TapNext,
        TapEvent,
        TapGoRace,
        CratesPopup,
        TapCrates,
        TapOpen5Crates,
        CollectCrates,
        TapBackCrates,
        AwaitingUpgradeCarPart,
        UpgradesPopup,
        /// <summary>
        /// Checkpoint for UpgradesPopup to TapInstall. TryBeginCarUpgrade pays out on the way to
        /// the popup, so resuming here brings no second grant.
        /// </summary>
        TapUpgrades,
        SelectTheCarpart,
        SelectTheUpgrade,
        TapInstall,
        UpgradeInstalled,
        TapBackCarUpg,
        AwaitingUpgradeWeaponPart,
        UpgWeaponsPopup,
        TapWeaponsUpg,
        SelectMissilesUpg,
        SelectMissileChip,
        TapInstallWeaponUpg,
        UpgradeWeaponInstalled,
        TapBackWeaponUpg,
        AwaitingBooster,
        TapBooster,
        TapInstallBooster,
        TapConfirmBoosters,
        /// <summary>
        /// A junction: from here PrepareResumedStep looks for a collectable, mechanic or PvP
        /// lesson. Steps such as TapWeaponsCol and TapMechanic resume here through CheckpointOf's
        /// last arm.
        /// </summary>
        AwaitingCollectable,
        CollectableWeaponPopup,
        TapWeaponsCol,
        SelectNewWeapon,
        ShowTheCollectedPart,
        TapBackWpnColl,
        AwaitingCollectableCar,
        CollectableCarPopup,
        TapCarsCol,
        SelectNewCar,
        ShowCollectedPart,
        TapBackCarColl,
        AwaitingMultiplayer,
        PvpUnlockedPopup,
        TapOnPvpEvent,
        TapAcceptPvp,
        ShowOpponents,
        AwaitingMechanic,
        MechanicPopup,
        TapUpgradesMech,
        TapMechanic,
        TapScreenMech,
        TapBackMech,
    }

    /// <summary>
    /// The named arms jump over steps, while the rest take the next in the list. SelectTheCarpart
    /// leads to TapInstall without SelectTheUpgrade, whereas TapCars (1) simply leads to ChooseCar
    /// (2).
    /// </summary>
    static TutorialStep StepAfter(TutorialStep step) =>
        step switch
        {
            TapBackFromCars => ReadyToRace,
            SelectTheCarpart => TapInstall,
            UpgradeInstalled => AwaitingUpgradeWeaponPart,
            ShowTheCollectedPart => AwaitingCollectableCar,
            _ => step + 1,
        };

    /// <summary>Where a later start takes the tutorial up again.</summary>
    static TutorialStep CheckpointOf(TutorialStep step) =>
        step switch
        {
            < Greetings => Complete,
            <= TapPurchaseCar => TapCars,
            <= TapEvent => ReadyToRace,
            CratesPopup => CratesPopup,
            <= AwaitingUpgradeCarPart => AwaitingUpgradeCarPart,
            <= TapInstall => TapUpgrades,
            UpgradeWeaponInstalled => AwaitingBooster,
            <= AwaitingBooster or AwaitingCollectable or TapBackWpnColl or TapBackCarColl => Complete,
            _ => AwaitingCollectable,
        };

    /// <summary>
    /// Matters to Show only while cameFromAppLoader is set; otherwise the garage opens for unlisted
    /// steps too, apart from AwaitingBooster.
    /// </summary>
    static bool BeginsInGarage(TutorialStep step) =>
        step
            is Greetings
                or TapCars
                or TapWeapons
                or TapFrontSlot
                or ReadyToRace
                or TapNext
                or TapCrates
                or UpgradesPopup
                or TapUpgrades
                or UpgWeaponsPopup
                or TapWeaponsUpg
                or CollectableWeaponPopup
                or TapWeaponsCol
                or CollectableCarPopup
                or TapCarsCol;
}
