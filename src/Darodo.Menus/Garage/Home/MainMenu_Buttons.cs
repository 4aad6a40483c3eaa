namespace Darodo.Menus;

/// <summary>Switches the orbit camera and the showroom's developer windows as the panels that report to it come and go.</summary>
public sealed partial class MainMenu_Buttons : Component
{
    const int TuningPanelId = 2;
    const int EngineSoundPanelId = 3;

    public int _panelGarageId;

    public static MainMenu_Buttons? instance { get; private set; }

    public void panelEnabled(int id, bool enabled)
    {
        TqDebug.Log($"panelEnabled {id} {enabled}");
        if (id == _panelGarageId)
            CamMouseOrbit.Instance?.IsActive = enabled;
        if (id == TuningPanelId)
            MenuGarage2.instance?.physicsCarSettings(enabled);
        if (id == EngineSoundPanelId)
            MenuGarage2.instance?.EngineSoundSettingsPanel(enabled);
    }

    protected override void OnCreated() => instance = this;

    protected override void OnDestroyed()
    {
        instance = null;
        TqDebug.Log("MainMenu_Buttons detroyed");
    }
}
