/*
 * Checks that TqDebug writes short plain lines while debuggerActive is unset, then filters by
 * category and level and adds colour markup.
 */
namespace Darodo.Career.Tests.Common;

public class TqDebugTests : GameTest
{
    [Fact]
    public void Lines_are_plain_until_the_logger_is_active_and_then_filtered_and_decorated()
    {
        var context = new Node("Door", new Node("Garage"));
        TqDebug.Log("x");
        TqDebug.Log(TqDebug.Category.CAMERA, "x", 5);

        TqDebug.debuggerActive = true;
        TqDebug.debugLevel = 2;
        // The mask lets SAVEDATA through but not CAMERA, and with debugLevel at 2 a level of 2
        // passes while 3 is dropped.
        TqDebug.debugFlags = 1 << 4;
        TqDebug.Log(TqDebug.Category.CAMERA, "masked");
        TqDebug.Log(TqDebug.Category.SAVEDATA, "too deep", 3);
        TqDebug.Log(TqDebug.Category.SAVEDATA, "x", 2, context);

        Assert.Equal(
            ["9> x", "3> x", "<color=#99CCFF>[SAVEDATA] \t- \t- -{2} <b>x</b><i>\t\t\t[ Garage]</i></color>"],
            Logged
        );
    }
}
