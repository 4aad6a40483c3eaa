/*
 * Draws the headings and rows for LeaderboardPanel and PvpResultsPanel. The two methods are
 * independent, so a caller passes the same cup flag to both to keep headings and columns in step.
 */
namespace Darodo.Menus;

/// <summary>The headings and one page of rows of a leaderboard.</summary>
public sealed class LeaderboardTable : Component
{
    public Template entryTemplate = null!;
    public Node entryContainer = null!;
    public Label l_title = null!;
    public Label l_rank_title = null!;
    public Label l_rating_title = null!;

    readonly List<Node> entries = [];

    public void ShowHeadings(bool cup, bool global)
    {
        var texts = Strings.Instance;
        l_title.Text = cup
            ? texts.get_u("tournament rankings")
            : $"{texts.get_u(global ? "global" : "local")} {texts.get_u("rankings")}";
        l_rank_title.Text = texts.get_u(cup ? "top" : "rank");
        l_rating_title.Text = texts.get_u(cup ? "points" : "fame");
    }

    public void ShowRows(List<Leaderboard.BoardEntry> page, bool cup, float selectionDelay)
    {
        // Rows are rebuilt on each call, so the old nodes go first or they would lie under the new
        // ones.
        entries.DestroyAll();
        foreach (var (index, entry) in page.Index())
        {
            // Rows run downwards 70 apart: index 2 stands at -140.
            var row = entryTemplate.Place<LeaderboardEntryData>(entryContainer, new(0, -70 * index, 0));
            row.Init(entry, cup, selectionDelay);
            var fade = row.Node.Require<AlphaTween>();
            // Rows fade in one after another: index 0 waits 0.1 and index 6 waits 0.28.
            fade.Delay = 0.1f + 0.03f * index;
            fade.Restart();
            entries.Add(row.Node);
        }
    }
}
