/*
 * Builds a leaderboard's column headings and its rows. Table hands Entry to the LeaderboardTable
 * as the template for rows and gives it the container they go into, while LeaderboardScreen also
 * calls Entry directly for the player's own row. Headings and cells take their places from the
 * same X constants, so a column moves as a whole when its constant changes.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The table of a leaderboard, and its rows.</summary>
public static class LeaderboardPieces
{
    /// <summary>
    /// The X positions below are measured from the row's middle, so a cell must stay between -750
    /// and 750 to lie on the plate.
    /// </summary>
    public const int RowWidth = 1500;

    const int NameX = -440;
    const int WinsX = 110;
    const int RacesX = 270;
    const int RankX = 430;
    /// <summary>
    /// The right edge of the rating, not its centre. The small l_ap label starts 8 further on, at
    /// 673, and its width of 66 ends at 739, just inside the row's edge at 750.
    /// </summary>
    const int RatingX = 665;

    /// <summary>The column names; the first row lies at the origin. The title label is the caller's.</summary>
    public static Node Table(LeaderboardTable table)
    {
        table.entryTemplate = new(Entry);
        // The box has no size, so the origin is the middle of the first row. That row is 64 high
        // and reaches up to 32; a heading of size 30 is 42 high and, centred at 66, starts at 45,
        // which leaves a gap of 13.
        return Box(
                0,
                0,
                Group(
                        Name("results_driver").Cell(NameX, 400, Pivot.Left),
                        Name("results_wins").Cell(WinsX, 150),
                        Name("results_races").Cell(RacesX, 150),
                        Name("").Cell(RankX, 150).Into(out table.l_rank_title),
                        Name("").Cell(RatingX, 160, Pivot.Right).Into(out table.l_rating_title)
                    )
                    .Offset(0, 66),
                Box(0, 0).Into(out table.entryContainer)
            )
            .With(table);

        // The rank and rating headings are given an empty key and kept in the table's fields, so
        // their text has to be set later.
        static Node Name(string key) => Caption(key).FontSize(30).Tinted(Palette.Cyan);
    }

    public static Node Entry()
    {
        var row = new LeaderboardEntryData();
        // The plates come before the labels so that the text lies over them. l_top and l_pvp_rank
        // share one cell on the s_ap plate, so filling both would draw one over the other.
        return Box(
                RowWidth,
                64,
                Shape("plate_white", RowWidth, 64).Tinted(Color.Hex(0x223c5f, 0.9f)),
                Shape("plate_white", RowWidth, 64)
                    .Tinted(Palette.Own, Palette.OwnShade)
                    .With(row.ta_selection = ResultPieces.Idle(0.3f))
                    .Hidden()
                    .Into(out row.s_selected),
                Figure().Cell(-722, 120, Pivot.Left).Into(out row.l_rank),
                Image(Portraits.Avatars, "1", 56, 56).Offset(-566, 0).Into(out row.s_avatar),
                Image(CountryBadges.Atlas, "XX", 60, 40).Offset(-492, 0).Into(out row.s_flag),
                Figure().Cell(NameX, 460, Pivot.Left).Verbatim().Into(out row.l_name),
                Figure().Cell(WinsX, 120).Into(out row.l_wins),
                Figure().Cell(RacesX, 120).Into(out row.l_loses),
                Shape("slant", 136, 48).Tinted(Palette.Ink).Faded(0.6f).Offset(RankX, 0).Into(out row.s_ap),
                Figure().Cell(RankX, 106).Into(out row.l_top),
                Figure().Cell(RankX, 106).Into(out row.l_pvp_rank),
                Figure().Cell(RatingX, 150, Pivot.Right).Into(out row.l_rating),
                Value("", TextStyle.Small)
                    .FontSize(28)
                    .Tinted(Palette.Pale)
                    .Cell(RatingX + 8, 66, Pivot.Left)
                    .Into(out row.l_ap)
            )
            .Named("Entry")
            .With(row, ResultPieces.Idle(0.2f));

        // The font size is set before Cell is called, because Cell works out the box's height from
        // it.
        static Node Figure() => Value().FontSize(36);
    }
}
