/*
 * Hands out the live points array, not a copy, so a caller that writes to it changes the score.
 */
namespace Darodo.Game;

public sealed partial class DeathmatchManager
{
    public int[] getPoints() => points;
}
