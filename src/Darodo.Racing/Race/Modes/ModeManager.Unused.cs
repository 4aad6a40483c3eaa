/*
 * Reads the mode's clock, which counts down in survival races.
 */
namespace Darodo.Racing;

public partial class ModeManager
{
    public float getRaceTime() => raceTime;
}
