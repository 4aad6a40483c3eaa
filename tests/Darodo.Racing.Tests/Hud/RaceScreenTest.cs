/*
 * Begins races for the race screen tests and gives them short ways to the race, its screen and its
 * labels. The properties look up the current instances at each use, so a race has to be loaded
 * before they are read.
 */
namespace Darodo.Racing.Tests.Hud;

/// <summary>A race that has just begun, with its screen.</summary>
public abstract class RaceScreenTest : GameTest
{
    protected static guicontrollers Hud => guicontrollers.Instance!;
    protected static SceneManager Race => SceneManager.Instance!;
    protected static UIGameplayElements Labels => Hud.Node.Require<UIGameplayElements>();

    /// <summary>The pop-up lines, newest first.</summary>
    protected static string[] PopUps =>
        [
            .. Hud
                .Node.Require<PopupTexts>()
                .tContainer.GetAllBelow<Label>()
                .Where(line => line.Enabled)
                .Select(line => line.Text),
        ];

    /// <summary>
    /// Survival gets no lap count; the other modes run three laps unless adjust changes that.
    /// </summary>
    protected static T Begin<T>(RaceType mode, Action<SeasonController.RaceEvent>? adjust = null)
        where T : UIMode
    {
        new RaceSetup
        {
            Mode = mode,
            Laps = mode == RaceType.Survival ? null : 3,
            Adjust = adjust,
        }.Start();
        // A mode that brings up another overlay fails here, before the test goes on with it.
        return Assert.IsType<T>(Hud.uiMode);
    }

    protected static void Kill(int victim, int killer) => Race.carsInfo[victim].Killed(killer);
}
