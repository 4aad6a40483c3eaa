/*
 * Shows the cup's race with a countdown, hands clicks to the races map, and fades out when the
 * time is up.
 */
namespace Darodo.Menus;

/// <summary>The race of the online cup.</summary>
public sealed class CupButton : TimedButton
{
    SeasonController.PvpEvent? pvpEvent;

    public void Init(SeasonController.PvpEvent pvp_event, RacesMap rMap, long exp_time)
    {
        // Resolves to the inherited overload with one argument, which starts the countdown.
        Init(exp_time);
        pvpEvent = pvp_event;
        racesMap = rMap;
        ShowMode(pvp_event.raceMode);
        l_caption.Text = Texts.get_u("GO RACE");
    }

    public void EventClicked() => racesMap?.CupEventClicked(pvpEvent!);

    public override void TimePassed() => Hide();
}
