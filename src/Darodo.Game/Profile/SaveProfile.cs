namespace Darodo.Game;

/// <summary>Writes the profile at the end of any frame that changed it, so that many changes cost one write.</summary>
public sealed class SaveProfile : Component
{
    public static void CleanCutsceneFlag() => LocalSettings.Set(Cutscenes.FramesSeenKey, 0);

    protected override void OnEnabled() => UserSettings.EventProgress.progressChanged += CleanCutsceneFlag;

    protected override void OnDisabled() => UserSettings.EventProgress.progressChanged -= CleanCutsceneFlag;

    protected override void OnEndOfFrame()
    {
        if (GlobalClass.profileSavingAllowed && GlobalClass.profileNeedsSaving)
            UserSettings.Instance.SaveSettings();
    }
}
