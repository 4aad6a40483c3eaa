/*
 * Takes the tutorial up from a stored step name. Init parses the name, then PrepareResumedStep
 * moves currentStep on to fit what the player already owns and decides whether the step can begin.
 * Only if it can does Show save the step, bring up the overlay and open the matching menu panel.
 * The TryBegin methods test what a lesson needs, and some of them also hand out the cash for it;
 * several turn a waiting step into the popup step that opens the lesson.
 */
using static Darodo.Menus.TutorialPanel.TutorialStep;

namespace Darodo.Menus;

public sealed partial class TutorialPanel
{
    const int WearForMechanic = 4;
    const int CratesInLesson = 5;

    static bool CanUpgradeHealth => CarUpgradePanel.CheckIfCanUprade(CarParts.Health);

    /// <summary>Takes the tutorial up at a stored step. While what that step needs is lacking, the overlay stays hidden.</summary>
    public void Init(string tStep)
    {
        // TryParse also accepts plain numbers, so the range check is needed: "500" parses but has
        // no view. The name "Complete" parses to -1, fails the check and ends up as Complete all
        // the same.
        currentStep =
            Enum.TryParse(tStep, out TutorialStep stored) && stored >= 0 && (int)stored < stepViews.Length
                ? stored
                : Complete;
        if (Finished())
            return;
        // A hidden overlay with these three lessons shown is finished for good; the mechanic
        // lesson is not waited for.
        if (
            !Node.Active
            && Profile is { TutCollectableCarShown: 1, TutCollectableWeaponShown: 1, TutPvpShown: 1 }
        )
            SkipTo(Complete);
        else if (PrepareResumedStep())
            Show();
    }

    bool PrepareResumedStep()
    {
        // Moves on a step that the profile has overtaken. For example, TapWeapons with the rocket
        // launcher already owned becomes TapFrontSlot, which leaves out the purchase.
        if (currentStep == Greetings)
            GrantStartingMoney();
        else if (currentStep is > Greetings and <= TapPurchaseCar && Profile.CarOwned(CarsPanel.TutorialCar))
            currentStep = ReadyToRace; // killed between the purchase and the next step, when those were saved apart
        else if (currentStep == TapWeapons && Profile.WeaponOwned(WeaponType.RocketLauncher))
            currentStep = TapFrontSlot;
        else if (currentStep == AwaitingBooster && Profile.BoosterUsed != 0)
            currentStep = AwaitingCollectable;

        // Judges the step as changed above: a used booster turns AwaitingBooster into
        // AwaitingCollectable in the same call. Its lessons are tried in order, collectables,
        // mechanic, then PvP, and the first to begin stops the search. PvP leaves the step as it
        // is. Steps not listed can begin at once.
        return currentStep switch
        {
            CratesPopup => TryBeginCrates(),
            AwaitingUpgradeCarPart => TryBeginCarUpgrade(),
            AwaitingUpgradeWeaponPart => TryBeginWeaponUpgrade(),
            AwaitingBooster => Inventory.HasBooster(),
            AwaitingCollectable => TryBeginCollectables()
                || TryBeginMechanic()
                || (Profile.TutPvpShown != 1 && Profile.PvpAvailable()),
            _ => true,
        };
    }

    void Show()
    {
        SaveStep();
        Node.Active = true;
        // Relies on the declaration order: steps 0 (Greetings) to 7 (SelectWeapon) hide the slots.
        if (currentStep <= SelectWeapon)
            garageSlots.Active = false;
        var state = GlobalClass.Instance;
        // The booster lesson opens the map. Other steps open the garage, except that while
        // cameFromAppLoader is set, a step outside BeginsInGarage leaves the current panel alone.
        if (currentStep == AwaitingBooster)
            MenuController.Instance?.GoToPanel(GlobalClass.Panel.Map);
        else if (!state.cameFromAppLoader || BeginsInGarage(currentStep))
        {
            MenuController.Instance?.GoToPanel(GlobalClass.Panel.Garage);
            state.cameFromAppLoader = false;
        }
    }

    static void GrantStartingMoney()
    {
        var globals = GlobalClass.Instance.globals;
        GiveCash(globals.tutSoft, "faucet_default");
        // Sets the credits only from a balance of zero, so an existing balance is not overwritten.
        if (Profile.Credits == 0)
            Profile.SetCurrency(globals.tutPrem, UserSettings.CreditsCode, "faucet_default");
    }

    static bool TryBeginCrates()
    {
        // The crates lesson waits until the health part can be upgraded, which is also a condition
        // of the car upgrade lesson after it.
        if (!CanUpgradeHealth)
            return false;
        GiveCash(Economy.Instance.GetLotteryCost(CratesInLesson, false), "faucet_lottery_tutorial");
        return true;
    }

    bool TryBeginCarUpgrade()
    {
        // The lesson's upgrade is already done. Returning false keeps Init from calling Show after
        // SkipTo.
        if (LocalSettings.Int(CareerSettings.CarUpgraded) == 1)
        {
            SkipTo(AwaitingUpgradeWeaponPart);
            return false;
        }
        if (!CanUpgradeHealth || Profile.getCurrentCar() is not { } car)
            return false;
        // Goes straight to the popup, as the waiting step has no view.
        currentStep = UpgradesPopup;
        var stage = Items.Instance.GetCarPartStageData(
            CarParts.Health,
            car.carID,
            car.GetStageForCarPart(CarParts.Health)
        );
        // The grant follows the price of the car's next health stage, adjusted for its wear.
        GiveCash(
            WithWear(Economy.Instance.GetStageUpCost(stage, 0).soft),
            "upgrade_health",
            "faucet_tutorial_health"
        );
        return true;
    }

    bool TryBeginWeaponUpgrade()
    {
        if (LocalSettings.Int(CareerSettings.WeaponUpgraded) == 1)
        {
            SkipTo(AwaitingBooster);
            return false;
        }
        // Needs an upgrade for the rocket launcher in the inventory; its name also labels the
        // grant.
        if (
            Inventory.HasUpgradeFor(EnumHandler.Get_WeaponUpgrade_ByID(WeaponType.RocketLauncher))
            is not { } upgradeMissile
        )
            return false;
        currentStep = UpgWeaponsPopup;
        GiveCash(
            WithWear(Economy.Instance.GetUpgradesInstall()),
            upgradeMissile.name,
            "faucet_tutorial_missile"
        );
        return true;
    }

    bool TryBeginCollectables()
    {
        // The car is tried first and the weapon only if the car's lesson does not begin. The shown
        // flag is set as the lesson begins, so it is not offered a second time.
        if (Profile.TutCollectableCarShown == 0 && Inventory.HasACollectablePartForACar())
        {
            Profile.TutCollectableCarShown = 1;
            currentStep = CollectableCarPopup;
            realCollectableCarButton = PointAt(
                collectableCarButton,
                MenuController.Instance?.panelCars?.GetCollectableButton()
            );
        }
        else if (Profile.TutCollectableWeaponShown == 0 && Inventory.HasACollectablePartForAWeapon())
        {
            Profile.TutCollectableWeaponShown = 1;
            currentStep = CollectableWeaponPopup;
            realCollectableWeaponButton = PointAt(
                collectableWeaponButton,
                WeaponUpgradePanel.instance?.GetCollectableButton()
            );
        }
        // Both branches change the step, so a changed step means that a lesson has begun.
        return currentStep != AwaitingCollectable;
    }

    bool TryBeginMechanic()
    {
        // With no current car the comparison with null is false, so the lesson waits. Wear of 3 is
        // too little, 4 is enough.
        if (Profile.TutMechanicShown != 0 || !(Profile.getCurrentCar()?.wearout_current >= WearForMechanic))
            return false;
        Profile.TutMechanicShown = 1;
        currentStep = MechanicPopup;
        return true;
    }

    /// <summary>
    /// Without a current car, the wear counts as 0.
    /// </summary>
    static int WithWear(int cash) =>
        Economy.Instance.ModifySoftCostGivenWearoutIndex(Profile.getCurrentCar()?.wearout_current ?? 0, cash);
}
