namespace Darodo.Career;

/// <summary>The pools that items drop from.</summary>
public enum DropType
{
    Classic,
    Vip,
    Seasons,
    Revenge,
}
