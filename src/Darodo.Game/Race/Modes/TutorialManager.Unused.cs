/*
 * Reads playerHandler's brake input; any non-zero value counts as braking.
 */
namespace Darodo.Game;

public sealed partial class TutorialManager
{
    public bool PlayerUsedBrakes() => playerHandler.BrakeInput != 0;
}
