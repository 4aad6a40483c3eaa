/*
 * Exposes the card's current revenge event and its boss's maximum index.
 */
namespace Darodo.Menus;

public sealed partial class BossButton
{
    public int GetCurrentEvent() => currentRevengeEventId;

    public int GetMaxEvent() => HardcodedBalance._PRODUCTION_MAX_REVENGE_INDEX[bossId];
}
