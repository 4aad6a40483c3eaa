namespace Darodo.Menus;

/// <summary>Tells a player with an empty tank how long it is until the next race.</summary>
public sealed class FuelOffer : MenuPanel<FuelOffer>
{
    public Label l_time = null!;

    int? shownMinutes;

    protected override void OnEnabled()
    {
        shownMinutes = null;
        ShowWait();
        base.OnEnabled();
    }

    // Not in the physics step: this is also shown over a paused race, which has none.
    protected override void OnFrame() => ShowWait();

    void ShowWait()
    {
        double seconds = Fuel2.UpdateFuel();
        int need = Fuel2.GetFuelRequiredForOneRace();
        int minutes =
            need <= 0
                ? -1
                : (int)MathF.Ceiling((float)(seconds + (need - 1) * Fuel2.timeToRechargeFuelUnit) / 60);
        if (minutes == shownMinutes)
            return;
        shownMinutes = minutes;
        var texts = Strings.Instance;
        l_time.Text =
            need <= 0 ? texts.get_u("go race") : $"{texts.get_u("wait")}: {minutes}{Strings.m_minutes}";
    }
}
