/*
 * Starts the race on the first frame with no guicontrollers instance and the start camera at GO,
 * then disables itself so later frames don't repeat the start.
 */
namespace Darodo.Content;

// TODO(race): remove when the HUD counts down.
sealed class StandInCountdown : Component
{
    protected override void OnFrame()
    {
        if (
            guicontrollers.instance is not null
            || Node.Require<StartCamera>().sequence != StartCamera.CameraSequence.GO
        )
            return;
        SceneManager.Instance.RaceStarted();
        SceneManager.Instance.StartRace();
        Enabled = false;
    }
}
