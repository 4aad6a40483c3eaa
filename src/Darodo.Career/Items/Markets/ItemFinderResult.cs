namespace Darodo.Career;

/// <summary>A place where an item can be found, and whether it can be had there now.</summary>
public sealed class ItemFinderResult
{
    public ItemFinderSource source = ItemFinderSource.None;
    public int eventIndex;
    public bool isActive = true;
    public bool needsRefresh;
    public int chapterIndex;
    public SeasonController.RaceEvent? eventRef;
}
