namespace Darodo.Game;

/// <summary>The lessons of the tutorial race.</summary>
public sealed class UITutorial : UIMode
{
    // TODO(hud): everything but what the race hub needs.
    public enum TutorialStage
    {
        None,
        Begin,
        Driving,
        Nitro,
        FrontWeapon,
        BackWeapon,
        PassFinish,
        Brakes,
    }
}
