/*
 * Switches the wayVariability flag and changes nothing else with it.
 */
namespace Darodo.Game;

public sealed partial class AIDriverController
{
    public void EnableWayVariability(bool b) => wayVariability = b;
}
