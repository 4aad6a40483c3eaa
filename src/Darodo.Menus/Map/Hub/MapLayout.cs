namespace Darodo.Menus;

/// <summary>The measures that the pages of the races map share.</summary>
public static class MapLayout
{
    public const float screenW = WidgetRoot.VirtualWidth;
    public const float minY = -380;
    public const float maxY = 380;

    /// <summary>A point at a share of the screen's width and a share of the band in which buttons lie.</summary>
    public static Vector3 At(float across, float up) =>
        new((across - 0.5f) * screenW, minY + up * (maxY - minY), 0);

    /// <summary>The event's own spot, a number of screens to the right.</summary>
    public static Vector3 SpotOf(SeasonController.RaceEvent race, int screens = 0) =>
        At(race.posX + screens, race.posY);

    /// <summary>Removes a button of an earlier build, at once out of the pointer's reach.</summary>
    public static void Discard(Component? button)
    {
        if (!button.IsAlive())
            return;
        button!.Node.Active = false;
        button.Node.Destroy();
    }
}
