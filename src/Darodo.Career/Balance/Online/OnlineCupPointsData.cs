namespace Darodo.Career;

/// <summary>One line of the points that a cup race earned.</summary>
public sealed class OnlineCupPointsData
{
    public int points;
    public OnlineCupPointsSource source = OnlineCupPointsSource.Place;
}
