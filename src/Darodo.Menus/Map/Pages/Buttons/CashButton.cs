/*
 * Opens the cash race difficulty pop-up, or tells the unlock level while the feature is locked.
 * Init reads the lock once, so a later unlock needs another Init or SetLocked call.
 */
namespace Darodo.Menus;

/// <summary>Opens the choice between the city's cash races.</summary>
public sealed class CashButton : EventButton
{
    public Node t_icon = null!;
    public Node t_locked = null!;

    bool locked;

    /// <summary>
    /// Twice the default of 0.3, for the tweens and the sound alike.
    /// </summary>
    protected override float ShowDelay => 0.6f;

    public override void Init(SeasonController.RaceEvent race)
    {
        base.Init(race);
        l_caption.Text = Texts.get_u("CASH RACE");
        SetLocked(MapWords.IsLocked(FeatureUnlock.CashRace));
    }

    public void SetLocked(bool isLocked)
    {
        locked = isLocked;
        t_locked.Active = isLocked;
        t_icon.Active = !isLocked;
    }

    public override void EventClicked()
    {
        if (locked)
            MapWords.TellUnlockLevel(FeatureUnlock.CashRace);
        else
            racesMap?.ShowCashDifficultyPopup();
    }
}
