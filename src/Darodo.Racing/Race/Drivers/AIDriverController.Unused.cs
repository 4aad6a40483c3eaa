/*
 * Switches whether ChooseWay may roll for a branch or keeps the default way.
 */
namespace Darodo.Racing;

public sealed partial class AIDriverController
{
    public void EnableWayVariability(bool b) => wayVariability = b;
}
