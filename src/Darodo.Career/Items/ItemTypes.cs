namespace Darodo.Career;

/// <summary>The type codes of items, as the tables, the profile and the server write them.</summary>
public static class ItemTypes
{
    public const string Material = "m";
    public const string Piece = "c";
    public const string Booster = "b";
    public const string Currency = "cr";
    public const string Upgrade = "upgrade";
    public const string LevelUp = "lvl";
    public const string Unlock = "unl";
    public const string Character = "chr";
}
