namespace Darodo.Career;

/// <summary>
/// Has each change of the profile written when its frame ends, so that many cost one write. The first changes of a new
/// player wait until the menu opens, unless something calls <see cref="UserSettings.SaveSettings"/>.
/// </summary>
public sealed class SaveProfile : Component
{
    public static void CleanCutsceneFlag() => LocalSettings.Set(Cutscenes.FramesSeenKey, 0);

    /// <summary>Notes that the profile has changed.</summary>
    public static void Mark()
    {
        GlobalClass.profileNeedsSaving = true;
        if (GlobalClass.profileSavingAllowed)
            UserSettings.Instance.SaveSettings();
    }

    /// <summary>Ends the wait.</summary>
    public static void Allow()
    {
        GlobalClass.profileSavingAllowed = true;
        if (GlobalClass.profileNeedsSaving)
            UserSettings.Instance.SaveSettings();
    }

    protected override void OnEnabled() => UserSettings.EventProgress.progressChanged += CleanCutsceneFlag;

    protected override void OnDisabled() => UserSettings.EventProgress.progressChanged -= CleanCutsceneFlag;

    protected override void OnAppQuit()
    {
        if (GlobalClass.profileNeedsSaving)
            Mark();
    }
}
