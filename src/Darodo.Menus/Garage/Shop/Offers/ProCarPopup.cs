/*
 * Decides in CheckIfNeedsOpened whether the suggestion is due, and records the showing in
 * LocalSettings before it activates itself. Activation sets the car's picture, plays the sound and
 * raises proCarShown. ViewClicked then selects the Pro car in CarsPanel.
 */
namespace Darodo.Menus;

/// <summary>After a lost race, now and then suggests the Pro version of the player's car.</summary>
public sealed class ProCarPopup : Component
{
    const int FirstEvent = 6;
    const int RacesBetween = 2;
    const int MostShows = 5;

    public Sprite car = null!;

    public static event Action? proCarShown;
    public static event Action? proCarClicked;
    public static event Action? proCarClosed;

    static UserSettings Profile => UserSettings.Instance;
    static CarIDs ProCar => EnumHandler.GetProCarByCarID(Profile.CarID);

    /// <summary>
    /// Holds only if all the conditions do. With the last showing at 10 completed races, 11 is too
    /// early and 12 is enough, and a stored count of five showings rules it out. A missing
    /// TutorialPanel counts as having no active step.
    /// </summary>
    static bool IsDue =>
        Profile.eventProgress.LastPlayedEventID >= FirstEvent
        && LocalSettings.Int(CareerSettings.LastPlace) >= 1
        && !PopupsManager.Instance.HasPopupsToShow()
        && Profile.Races_comp - LocalSettings.Int(CareerSettings.RacesAtProCar) >= RacesBetween
        && LocalSettings.Int(CareerSettings.ProCarShows) < MostShows
        && !Profile.HasProCar()
        && ProCar != CarIDs.None
        && TutorialPanel.instance?.HasActiveStep() != true;

    public void CheckIfNeedsOpened()
    {
        if (!IsDue)
            return;
        // Restarts the wait between showings; the next line uses up one of the five.
        LocalSettings.Set(CareerSettings.RacesAtProCar, Profile.Races_comp);
        LocalSettings.Set(CareerSettings.ProCarShows, LocalSettings.Int(CareerSettings.ProCarShows) + 1);
        Node.Active = true;
    }

    public void ViewClicked()
    {
        proCarClicked?.Invoke();
        CarsPanel.instance?.SetSelectedCar(ProCar);
    }

    public void ClosedProCar() => proCarClosed?.Invoke();

    protected override void OnEnabled()
    {
        var picture = PictureNames.GetCarSprite(ProCar, true);
        (car.Atlas, car.SpriteName) = (picture.atlas, picture.spriteName);
        UiSounds.Play("popup");
        proCarShown?.Invoke();
    }
}
