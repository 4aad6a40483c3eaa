namespace Darodo.Content;

/// <summary>The faces of the game.</summary>
public static class Portraits
{
    /// <summary>"1" to "25", and every name of <see cref="Characters"/>: square tiles, each on its own background.</summary>
    public static Atlas Avatars { get; } =
        new("Avatars", name => FaceOf(name) is { } face ? PortraitPainter.Tile(face) : null);

    /// <summary>"kurator", and the bosses under <see cref="BossName"/> or "a" and their car's id: square busts on a clear background.</summary>
    public static Atlas Characters { get; } = Busts("Characters", Mood.Usual);

    /// <summary>The <see cref="Characters"/> before a duel.</summary>
    public static Atlas Fierce { get; } = Busts("Fierce characters", Mood.Fierce);

    /// <summary>The <see cref="Characters"/> after a duel that they lost.</summary>
    public static Atlas Beaten { get; } = Busts("Beaten characters", Mood.Beaten);

    /// <summary>The <see cref="Characters"/> at the story's end.</summary>
    public static Atlas Glad { get; } = Busts("Glad characters", Mood.Glad);

    /// <summary>The sprite of the boss who drives this car.</summary>
    public static string BossName(CarIDs car) =>
        EnumHandler.GetNormalCarByCarID(car).ToString().ToLowerInvariant();

    static Atlas Busts(string title, Mood mood) =>
        new(title, name => FaceOf(name) is { } face ? PortraitPainter.Bust(face, mood) : null);

    static Face? FaceOf(string name) =>
        name == HologramPanel.CuratorSprite ? Cast.Curator
        : int.TryParse(name, out int number) ? Cast.Avatars.ElementAtOrDefault(number - 1)
        : name.StartsWith('a') && int.TryParse(name[1..], out int car) ? FaceOf(BossName((CarIDs)car))
        : CarModel.All.FirstOrDefault(model => BossName(model.Id) == name)?.Design.Driver;
}
