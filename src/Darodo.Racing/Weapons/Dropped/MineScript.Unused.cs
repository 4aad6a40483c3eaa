/*
 * Arms the mine, then warns with the given lane and distance if asked.
 */
namespace Darodo.Racing;

public sealed partial class MineScript
{
    public void Init(int laneIndx, float distance, bool detect)
    {
        Init(asDetector: false);
        if (detect)
            WarnDrivers(laneIndx, distance);
    }
}
