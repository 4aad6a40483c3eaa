/*
 * Lets callers read the mode's raceTime but not set it.
 */
namespace Darodo.Game;

public partial class ModeManager
{
    public float getRaceTime() => raceTime;
}
