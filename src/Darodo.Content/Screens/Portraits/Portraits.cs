namespace Darodo.Content;

/// <summary>The faces of the game.</summary>
public static class Portraits
{
    /// <summary>"1" to "25" and "kurator": square, each on its own background.</summary>
    public static Atlas Avatars { get; } = new("Avatars", _ => Theme.Art.Find("profile"));

    /// <summary>"kurator", and the bosses under <see cref="BossName"/>: square busts on a clear background.</summary>
    public static Atlas Characters { get; } = new("Characters", _ => Theme.Art.Find("profile"));

    /// <summary>The sprite of the boss who drives this car.</summary>
    public static string BossName(CarIDs car) =>
        EnumHandler.GetNormalCarByCarID(car).ToString().ToLowerInvariant();
}
