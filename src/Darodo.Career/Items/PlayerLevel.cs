namespace Darodo.Career;

/// <summary>The player's level and the experience gathered inside it.</summary>
public static partial class PlayerLevel
{
    public static event Action? levelEncreased;

    public static int Level { get; private set; }
    public static int Exp { get; private set; }
    public static int MaxExp => Experience.Instance.GetPlayerExp(Level);
    public static float Progress => (float)Exp / MaxExp;

    public static void Init(int levelIn, int expIn)
    {
        Level = levelIn;
        Exp = expIn;
    }

    /// <summary>Gains one level at most; a larger surplus waits for the next call.</summary>
    public static void GainedExp(int expIn)
    {
        Exp += expIn;
        if (Exp < MaxExp)
            return;

        OnlineEventsManager.Instance.SetForcedFetch();
        Exp -= MaxExp;
        Level++;
        levelEncreased?.Invoke();
    }
}
