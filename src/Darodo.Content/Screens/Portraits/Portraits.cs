namespace Darodo.Content;

/// <summary>The faces of the game.</summary>
public static class Portraits
{
    /// <summary>"1" to "25", and every name of <see cref="Characters"/>: square tiles, each on its own background.</summary>
    public static Atlas Avatars { get; } =
        new("Avatars", name => FaceOf(name) is { } face ? PortraitPainter.Tile(face) : null);

    /// <summary>"kurator", and the bosses under <see cref="BossName"/> or "a" and their car's id: square busts on a clear background.</summary>
    public static Atlas Characters { get; } =
        new("Characters", name => FaceOf(name) is { } face ? PortraitPainter.Bust(face) : null);

    /// <summary>The sprite of the boss who drives this car.</summary>
    public static string BossName(CarIDs car) =>
        EnumHandler.GetNormalCarByCarID(car).ToString().ToLowerInvariant();

    static Face? FaceOf(string name) =>
        name == HologramPanel.CuratorSprite ? Cast.Curator
        : int.TryParse(name, out int number) ? Cast.Avatars.ElementAtOrDefault(number - 1)
        : name.StartsWith('a') && int.TryParse(name[1..], out int car) ? FaceOf(BossName((CarIDs)car))
        : Cast.Bosses.FirstOrDefault(boss => BossName(boss.Key) == name).Value;
}
