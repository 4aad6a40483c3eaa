namespace Darodo.Menus;

/// <summary>Tells <see cref="MainMenu_Buttons"/> when its panel opens and closes.</summary>
public sealed class handlerPanelActivity : Component
{
    public int _id = -1;

    protected override void OnEnabled() => MainMenu_Buttons.instance?.panelEnabled(_id, true);

    protected override void OnDisabled() => MainMenu_Buttons.instance?.panelEnabled(_id, false);
}
