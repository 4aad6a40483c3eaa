namespace Darodo.Spare;

/// <summary>A layout of the campaign page that shows a few evenly spaced events round one in the middle.</summary>
public sealed class CampaignManager : EventLine
{
    const float circle_dx = (MapLayout.screenW - 500) / 2;
    const float minY = -380;
    const float maxY = -20;
    const int CirclesBefore = 2;
    const int CirclesAfter = 3;

    static readonly float[] eventYPositions = [0.5f, 0.5f, 0.1f, 0.2f, 0.2f, 0.7f, 1];

    public Template prefabRace = null!;

    /// <summary>From the current event to the one in the middle.</summary>
    int event_displacement;

    static SeasonController Campaign => SeasonController.Instance;

    int Middle => CampaignPage.Position + event_displacement;

    public void Init()
    {
        bool won = SeasonController.raceWon && CampaignPage.Position > 0;
        SeasonController.raceWon = false;
        if (won)
            event_displacement = -1;
        ClearCircles();
        // One stop beyond the last event, so that the line never ends in the middle of the screen.
        int last = Math.Min(Middle + CirclesAfter, Campaign.events.Count);
        for (int id = Math.Max(Middle - CirclesBefore, 0); id <= last; id++)
            AddStop(id, won ? Middle : CampaignPage.Position, won);
        cityManager.ChangeCity(CityAt(Middle), CityManager.TransitionType.Fade);
        if (won)
            PauseOnWin(() => DisplaceRight());
    }

    public bool DisplaceLeft() => Displace(-1, CityManager.TransitionType.TranslateRight);

    public bool DisplaceRight() => Displace(1, CityManager.TransitionType.TranslateLeft);

    protected override void Moved() => Init();

    static City CityAt(int eventId) => CityManager.TrackIDToCity(Campaign.GetEvent(eventId).trackID);

    void AddStop(int id, int current, bool won)
    {
        float height = minY + eventYPositions[id % eventYPositions.Length] * (maxY - minY);
        var circle = AddCircle(new((id - Middle) * circle_dx, height, 0), id - current);
        if (id != current)
            return;
        var button = AddCurrent(circle, prefabRace, Campaign.GetEvent(id), won);
        if (won)
            button.Hide();
    }

    bool Displace(int step, CityManager.TransitionType transition)
    {
        int target = Middle + step;
        if (target < 0 || target >= Campaign.events.Count || !Slide(-step * circle_dx))
            return false;
        event_displacement += step;
        cityManager.ChangeCity(CityAt(target), transition);
        return true;
    }
}
