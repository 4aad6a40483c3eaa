namespace Darodo.Game;

/// <summary>The pools that items drop from.</summary>
public enum DropType
{
    Classic,
    Vip,
    Seasons,
    Revenge,
}
