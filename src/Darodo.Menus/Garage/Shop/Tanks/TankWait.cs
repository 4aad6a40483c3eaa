/*
 * Turns the recharge state of fuel or tickets into a wait in whole minutes, and touches the label
 * only when that number changes.
 */
namespace Darodo.Menus;

/// <summary>Writes how long it is until a tank holds enough for a race.</summary>
sealed class TankWait(bool inHoursWhenLong)
{
    /// <summary>
    /// No wait is negative, so -1 forces the next write.
    /// </summary>
    int shownMinutes = -1;

    public void Forget() => shownMinutes = -1;

    public void ShowFuel(Label label) =>
        Show(label, Fuel2.UpdateFuel(), Fuel2.GetFuelRequiredForOneRace(), Fuel2.timeToRechargeFuelUnit);

    public void ShowTickets(Label label) =>
        Show(
            label,
            CupTickets.UpdateAmount(),
            CupTickets.GetAmountRequiredForOneRace(),
            CupTickets.timeToRechargeUnit
        );

    void Show(Label label, double secondsToNext, int unitsNeeded, int secondsPerUnit)
    {
        // The first unit is partly recharged, the others take full time: 30 s to the next, 3
        // needed at 600 s each, gives 1230 s, or 21 minutes. Zero is kept for a tank that is
        // ready.
        int minutes =
            unitsNeeded > 0
                ? Math.Max(Maths.Ceiling((float)(secondsToNext + (unitsNeeded - 1) * secondsPerUnit) / 60), 1)
                : 0;
        if (minutes == shownMinutes)
            return;
        shownMinutes = minutes;
        // Hours are rounded down: 125 minutes reads as 2.
        string time =
            inHoursWhenLong && minutes >= 60
                ? $"{minutes / 60}{Strings.h_hours}"
                : $"{minutes}{Strings.m_minutes}";
        label.Text =
            minutes == 0 ? Strings.Instance.get_u("go race") : $"{Strings.Instance.get_u("wait")}: {time}";
    }
}
