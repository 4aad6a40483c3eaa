/*
 * Makes the panel on which Init is called the shared instance.
 */
namespace Darodo.Game;

public sealed partial class PvpEventsNotReady
{
    public void Init() => instance = this;
}
