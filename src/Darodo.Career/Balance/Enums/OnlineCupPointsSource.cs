namespace Darodo.Career;

/// <summary>What a line of cup points was earned for.</summary>
public enum OnlineCupPointsSource
{
    None,
    Place,
    Kills,
    ProBonus,
    WinStreak,
}
