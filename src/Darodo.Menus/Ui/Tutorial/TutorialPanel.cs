/*
 * Walks the player through the menu by moving currentStep along stepViews, where an empty entry is
 * a wait with no view of its own. NextStep closes the current view, reports the step, advances
 * through StepAfter, then opens the next view or hands the menus back before it runs the step's
 * side effects and stores the checkpoint. Enabling the panel shows the current view again;
 * disabling it saves the progress and reveals the hidden objects. Two wait flags, set by Pause and
 * cleared by Resume, keep the view out of sight in between.
 */
using static Darodo.Menus.TutorialPanel.TutorialStep;

namespace Darodo.Menus;

/// <summary>The guided introduction to the menu: an overlay that shows one view at a time above the real screens.</summary>
public sealed partial class TutorialPanel : MenuPanel<TutorialPanel>
{
    public delegate void StepPassed(int partIndex, int stepIndex);

    /// <summary>By step. An empty entry hands the menu back to the player, and ends a part of the tutorial.</summary>
    public Node?[] stepViews = [];
    public Node garageSlots = null!;

    /// <summary>Hidden until the first race is behind the player.</summary>
    public Node[] objectsToHide = [];
    /// <summary>
    /// Doubles as the index into stepViews, so the enum's order must match that array. The
    /// comparisons with &lt; and &gt; in this class rest on the same order.
    /// </summary>
    public TutorialStep currentStep;

    bool mustWaitForCutscene;
    bool mustWaitForPlayerFallback;

    public static event StepPassed? tutorialStepPassed;

    static UserSettings Profile => UserSettings.Instance;

    /// <summary>
    /// Gives null both for an empty entry and for a step beyond the array, so callers treat the two
    /// alike.
    /// </summary>
    public Node? CurrentStepView() => stepViews.ElementAtOrDefault((int)currentStep);

    public bool HasActiveStep() => Array.Exists(stepViews, view => view is { Active: true });

    /// <summary>Also while the step's view is hidden for the story.</summary>
    public bool IsGuiding() => Node.Active && CurrentStepView() is not null;

    public bool Finished() => currentStep == Complete;

    /// <summary>
    /// Complete is tested by itself, so the result holds wherever that value stands in the enum.
    /// </summary>
    public bool PassedUpgradesStep() => currentStep is > TapBackWeaponUpg or Complete;

    public bool WaitingForUpgrade() => currentStep is AwaitingUpgradeCarPart or AwaitingUpgradeWeaponPart;

    public bool ShouldShowMechanicAtBoostersInMenuPanel() => !Node.Active || currentStep > TapBackCrates;

    public void JumpOverUpgradePart() => SkipTo(AwaitingBooster);

    public void SaveStep() => Profile.TutorialStep = CheckpointOf(currentStep).ToString();

    /// <summary>
    /// Counts along the views up to and including the given step: a view raises Step, an empty
    /// entry opens the next part. With views A, B, none, C, index 1 gives (0, 1), index 2 gives (1,
    /// -1) and index 3 gives (1, 0).
    /// </summary>
    public (int Part, int Step) GetTutorialPartAndStep(int tutorialStep) =>
        stepViews
            .Take(tutorialStep + 1)
            .Aggregate(
                (Part: 0, Step: -1),
                (at, view) => view is null ? (at.Part + 1, -1) : (at.Part, at.Step + 1)
            );

    public void NextStep()
    {
        CurrentStepView()?.Active = false;
        // Taken before currentStep moves, so listeners are told of the step just passed; for a
        // waiting step the second number is -1.
        var (part, step) = GetTutorialPartAndStep((int)currentStep);
        tutorialStepPassed?.Invoke(part, step);
        currentStep = StepAfter(currentStep);
        PopupsManager.Instance.ShowPopup(null);
        // Leaves before the menus are handed back, EnterStep runs or the checkpoint is stored;
        // OnDisabled still saves the step and reveals the hidden objects.
        if (currentStep == AwaitingUpgradeCarPart || (int)currentStep >= stepViews.Length)
            return;
        if (CurrentStepView() is { } view)
            view.Active = true;
        else
            HandMenusBack();
        EnterStep();
        SaveStep();
    }

    /// <summary>Whether the lesson on the mechanic begins now.</summary>
    public bool GarageEntered()
    {
        if (currentStep != AwaitingCollectable || !TryBeginMechanic())
            return false;
        // Looked up after TryBeginMechanic, so this is the view of whatever step that call leaves
        // current.
        CurrentStepView()?.Active = true;
        return Node.Active = true;
    }

    public void WaitForTheCutscene() => Pause(ref mustWaitForCutscene);

    public void WaitForPlayerFallback() => Pause(ref mustWaitForPlayerFallback);

    protected override void OnEnabled()
    {
        Listen();
        if (CurrentStepView() is { } view)
        {
            view.Active = true;
            // From AwaitingUpgradeCarPart on, and in a waiting step, the objects are left as they
            // are.
            if (currentStep < AwaitingUpgradeCarPart)
                ShowHiddenObjects(false);
        }
        base.OnEnabled();
    }

    protected override void OnDisabled()
    {
        StopListening();
        // Must precede SaveSettings, as it only sets the value in the profile.
        SaveStep();
        Profile.SaveSettings();
        ShowHiddenObjects(true);
    }

    /// <summary>
    /// Changes and stores the step only: no view is switched, no event is raised and EnterStep does
    /// not run.
    /// </summary>
    void SkipTo(TutorialStep step)
    {
        currentStep = step;
        SaveStep();
    }

    void Pause(ref bool reason)
    {
        CurrentStepView()?.Active = false;
        reason = true;
    }

    /// <summary>
    /// Shows the view only when neither reason is left. If both are set, clearing the cutscene
    /// keeps it hidden and clearing the fallback brings it back. A reason that was not set changes
    /// nothing, so a stray call cannot open a view.
    /// </summary>
    void Resume(ref bool reason)
    {
        if (!reason)
            return;
        reason = false;
        if (!mustWaitForCutscene && !mustWaitForPlayerFallback)
            CurrentStepView()?.Active = true;
    }

    void ShowHiddenObjects(bool shown)
    {
        foreach (var node in objectsToHide)
            node.IfAlive()?.Active = shown;
    }

    void HandMenusBack()
    {
        if (MenuController.Instance?.panelGarage is { Node.Active: true } garage)
            garage.TurnSwipeOn();
        ShowHiddenObjects(true);
    }

    void EnterStep()
    {
        switch (currentStep)
        {
            case TapBackFromWeapons:
                garageSlots.Active = true;
                break;
            case TapInstall:
                TopUpCash(CarUpgradePanel.instance);
                break;
            case UpgradeInstalled:
                TopUpCash(CarUpgradePanel.instance);
                CarUpgradePanel.instance?.UpgradeInstalledFromTutorial();
                break;
            case UpgradeWeaponInstalled:
                TopUpCash(WeaponUpgradePanel.instance);
                WeaponUpgradePanel.instance?.UpgradeInstalledFromTutorial();
                break;
            case SelectNewWeapon:
                StartRoutine(BringIntoView(realCollectableWeaponButton));
                break;
            case SelectNewCar:
                StartRoutine(BringIntoView(realCollectableCarButton));
                break;
        }
    }

    /// <summary>
    /// Grants just enough for the lesson's purchase: at a price of 500 and cash of 320 it gives 180
    /// + 1 = 181. The added unit makes up for a fraction dropped by the cast. Without a shop or a
    /// price, or with enough cash, nothing is given.
    /// </summary>
    static void TopUpCash(UpgradePanel? shop)
    {
        if (shop?.GetDollarPrice() is { } price && Profile.Cash < price)
            GiveCash((int)(price - Profile.Cash) + 1, "faucet_upgrade_tutorial");
    }

    static void GiveCash(int amount, string source, string category = "") =>
        Profile.GiveCurrency(amount, UserSettings.CashCode, source, category);
}
