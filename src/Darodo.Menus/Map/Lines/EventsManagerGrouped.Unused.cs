/*
 * Passes on the vertical bounds that MapLayout keeps for the map.
 */
namespace Darodo.Menus;

public sealed partial class EventsManagerGrouped
{
    public float GetMinY() => MapLayout.minY;

    public float GetMaxY() => MapLayout.maxY;
}
