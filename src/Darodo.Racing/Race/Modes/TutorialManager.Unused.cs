/*
 * Counts any non-zero brake input as braking, whatever its sign.
 */
namespace Darodo.Racing;

public sealed partial class TutorialManager
{
    public bool PlayerUsedBrakes() => playerHandler.BrakeInput != 0;
}
