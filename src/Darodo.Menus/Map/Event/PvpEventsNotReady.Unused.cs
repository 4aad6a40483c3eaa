/*
 * Registers this panel as the instance when called, without showing it.
 */
namespace Darodo.Menus;

public sealed partial class PvpEventsNotReady
{
    public void Init() => instance = this;
}
