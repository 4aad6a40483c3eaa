/*
 * Keeps the race HUD's state for other code to reach through the static Instance, which is null
 * until instance is assigned: the flags for activity, menu and brakes, and the link to the race
 * mode's UI.
 */
namespace Darodo.Game;

/// <summary>The root of the race HUD.</summary>
public sealed partial class @guicontrollers : Component
{
    public static guicontrollers? instance;

    public bool isBrakePressed;

    public static guicontrollers? Instance => instance;

    /// <summary>
    /// Worked out at each read from the current screen: 1000 by 500 gives 400 by 400.
    /// </summary>
    public Rect Button_handbrake => new(0, 0, 0.4f * Screen.Width, 0.8f * Screen.Height);

    public void SetNitroPositionOffset(Vector3 offset) { } // TODO

    public SceneManager? script_CarInput;
    public UIMode? uiMode;
    public bool menuIsOff;
    public bool bBrakesActive;

    public void init() { }

    public void SetWeapons() { }

    public void ActivateWeaponIcons() { }

    public void ActivateWeaponAmountLabel(bool isFrontWeapon) { }

    public bool isActive;

    public Node? guiRespawn;

    public void SetUIActivityColor_Weapon(bool state, bool changeColor) { } // TODO(hud)

    public void setWrongWay(bool b) { } // TODO(hud)
}
