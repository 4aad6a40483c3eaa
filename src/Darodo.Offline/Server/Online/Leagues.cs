namespace Darodo.Offline;

/// <summary>Turns fame into a league and the progress through it.</summary>
static class Leagues
{
    const int FirstSpan = 100;
    const int SpanGrowth = 50;
    const int MostKillsCounted = 10;

    static readonly int[] FameByPlace = [30, 22, 16, 10, 6, 3];

    /// <summary>
    /// The results screen takes a fall in progress for a rank-up and nothing else for one. So fame is never lost, and a
    /// race gives less than half a league.
    /// </summary>
    public static int FameFor(int place, int kills) =>
        FameByPlace.RowAt(place) + Math.Min(kills, MostKillsCounted);

    public static int FameAt(int league, float progress) =>
        league * FirstSpan
        + SpanGrowth * league * (league - 1) / 2
        + (int)(progress * (FirstSpan + SpanGrowth * league));

    public static (int League, float Progress) Of(int fame)
    {
        int league = 0;
        int span = FirstSpan;
        for (; fame >= span && league < Economy.Instance.rankUpRewards.Length - 1; league++)
        {
            fame -= span;
            span += SpanGrowth;
        }
        return (league, Math.Min((float)fame / span, 1));
    }
}
