namespace Darodo.Game;

public sealed partial class UserSettings : ISavedFile
{
    public const string playerSettingsFile = "playerSettings2.json";
    public const string defaultPlayerSettingsFile = "defaultPlayerSettings2.json";

    /// <summary>What the settings, which outlast a profile, remember of a career: what was worn, told, taught and offered.</summary>
    static readonly string[] careerMemories =
    [
        "weapons",
        "frontWeapon",
        "backWeapon",
        "tutCutscene",
        "outCutscene",
        "showCutscene",
        "popUpStoryShow",
        "eventReplayCounter",
        "shownIntroOutro",
        "showSeasonOutro",
        "car_upg_installed",
        "wpn_upg_installed",
        "sell_hint_shown",
        "hint_new_area_customize_shown",
        "shippings_hint_shown",
        "upgPackHintShown",
        "lotteryCurator",
        "ShowBoosterTip",
        "revenge_shown",
        "online_series_shown",
        "online_cup_shown",
        "last_place",
        CashRaceKey,
        "car_popup_races_comp_when_shown",
        "car_popup_shows",
    ];

    public Json jDefaultPlayerProfile = Json.Absent;

    // False until a read has run to its end. Saving before that would put blanks over the player's file.
    bool isWhole;

    bool lastSaveFailed;

    // What the file goes on holding while a race is launched.
    Json? beforeLaunch;

    string ISavedFile.Name => playerSettingsFile;
    string ISavedFile.BackupName => ProfileFile.BackupName;

    internal Json FileContent => Owed.AddTo(GetPlayerProfileJSON(encodeSensitiveDataToBase64: false));

    /// <summary>Reads the profile; failing that its backup; failing that too, it starts a new player.</summary>
    public void ReadSettingsFile()
    {
        Json? profile;
        SaveQueue.IsHeldBack = false;
        try
        {
            jDefaultPlayerProfile = ShippedToPersistentCopy.ReadDefaultProfile();
            profile = ProfileFile.Recover();
        }
        catch (Exception error) when (ShippedToPersistentCopy.IsFileError(error))
        {
            TqDebug.LogError("Couldn't read player settings file");
            TqDebug.LogWarning($"Nothing of this run will be saved: {error.Message}");
            profile = ProfileFile.ReadInPlace();
            // The player's file could be neither read nor set aside, and may be sound.
            SaveQueue.IsHeldBack = true;
        }
        profile ??= ShippedFolder.Open().ReadJson(playerSettingsFile);
        if (!jDefaultPlayerProfile.Exists)
            jDefaultPlayerProfile = ShippedFolder.Open().ReadJson(defaultPlayerSettingsFile);
        SyncPlayerProfile(profile, decodeSensitiveDataFromBase64: false);
        Owed = OwedRewards.ReadFrom(profile);
    }

    /// <summary>Writes the profile when this frame ends, by when the step that it is part of is whole.</summary>
    public void SaveSettings()
    {
        GlobalClass.profileNeedsSaving = true;
        SaveQueue.Add(this);
    }

    /// <summary>
    /// Comes before a race is paid for, and keeps what that changes out of the file until <see cref="EndLaunch"/>. A game that
    /// ends before the race exists has then paid nothing.
    /// </summary>
    public void BeginLaunch() => beforeLaunch = FileContent;

    public void EndLaunch()
    {
        if (beforeLaunch is null)
            return;
        beforeLaunch = null;
        SaveSettings();
    }

    string? ISavedFile.Content()
    {
        if (!isWhole)
        {
            if (!lastSaveFailed)
                TqDebug.LogError("Couldn't save the profile: it was never read in full");
            lastSaveFailed = true;
            return null;
        }
        lastSaveFailed = false;
        GlobalClass.profileNeedsSaving = false; // before the snapshot, which may mark it again
        return ProfileFile.Replacement(beforeLaunch ?? FileContent);
    }

    /// <summary>
    /// Starts the game over from the default profile, and keeps the old one as a copy. False when they cannot be written, and
    /// everything has stayed as it was.
    /// </summary>
    public bool CreateDefaultSettingsFile()
    {
        try
        {
            if (SaveQueue.IsHeldBack)
                throw new IOException("The profile to replace was never read.");
            ProfileFile.Keep(FileContent);
            ProfileFile.Write(ShippedToPersistentCopy.ReadDefaultProfile());
        }
        catch (Exception error) when (ShippedToPersistentCopy.IsFileError(error))
        {
            TqDebug.LogError($"Couldn't reset the profile: {error.Message}");
            SaveNews.Add(SaveNews.NotSaved);
            return false;
        }
        TutorialPanel.instance?.Node.Active = false; // as it closes, it stores the step that it was at
        TutorialStep = FirstTutorialStep;
        Array.ForEach(careerMemories, LocalSettings.Remove);
        ReadSettingsFile();
        return true;
    }

    /// <summary>Takes over a profile from the file or from the server. One that cannot be applied changes nothing.</summary>
    public void SyncPlayerProfile(Json profile, bool decodeSensitiveDataFromBase64)
    {
        if (!profile.IsObject)
            throw new InvalidDataException("A profile must be a JSON object.");
        var before = isWhole ? Snapshot(Username) : null;
        try
        {
            Apply(profile, decodeSensitiveDataFromBase64);
        }
        catch when (before != null)
        {
            Apply(before, decodeName: false);
            throw;
        }
    }
}
