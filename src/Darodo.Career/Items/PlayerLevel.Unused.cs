namespace Darodo.Career;

public static partial class PlayerLevel
{
    /// <summary>Never raised: ranks have no level-up of their own.</summary>
    public static event Action? pvpLevelEncreased
    {
        add { }
        remove { }
    }
}
