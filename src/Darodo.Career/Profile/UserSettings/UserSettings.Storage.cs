namespace Darodo.Career;

public sealed partial class UserSettings : ISavedFile
{
    public const string playerSettingsFile = "playerSettings2.json";
    public const string defaultPlayerSettingsFile = "defaultPlayerSettings2.json";

    public Json jDefaultPlayerProfile = Json.Absent;

    // False until a read has run to its end. Saving before that would put blanks over the player's file.
    bool isWhole;

    bool lastSaveFailed;

    string ISavedFile.Name => playerSettingsFile;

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
        return ProfileFile.EncryptedTextOf(FileContent);
    }

    string? ISavedFile.BackupName() => ProfileFile.BackupForMain();

    /// <summary>
    /// Starts the game over from the default profile, and keeps the old one as a copy. False when that cannot be written, and
    /// everything has stayed as it was.
    /// </summary>
    public bool CreateDefaultSettingsFile()
    {
        try
        {
            if (SaveQueue.IsHeldBack)
                throw new IOException("The profile to replace was never read.");
            ProfileFile.Keep(FileContent);
            ProfileFile.Replace(ShippedToPersistentCopy.ReadDefaultProfile());
        }
        catch (Exception error) when (ShippedToPersistentCopy.IsFileError(error))
        {
            TqDebug.LogError($"Couldn't reset the profile: {error.Message}");
            SaveNews.Add(SaveNews.NotSaved);
            return false;
        }
        LeaveCareer();
        TutorialStep = FirstTutorialStep;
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

    /// <summary>Lets go of what would outlast the career, before the profile of another is read.</summary>
    internal void LeaveCareer()
    {
        careerLeft?.Invoke();
        CareerSettings.Clear();
        SeasonController.Instance.ResetDailyEventsList();
        OnlineEventsManager.Instance.ResetEventsStatus(OnlineEventStatus.FetchRequired);
        BoosterController.Instance.installedBoosters.Clear();
        recordHolder.recordList.Clear();
        Array.Clear(eventProgress.bossRevenges);
        Owed = new();
    }
}
