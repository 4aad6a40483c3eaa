using System.Text.Json;

namespace Darodo.Career;

/// <summary>
/// Sits in the first scene, and brings the data folder up to date with the shipped files before it switches on what
/// waits for them: the <see cref="SaveProfile"/> and <see cref="NotificationManager"/> beside it, and the listed nodes.
/// </summary>
public sealed partial class ShippedToPersistentCopy : Component
{
    public const string FirstLaunchKey = "FirstLaunch";
    public const string FreshCopyKey = "playerFreshCopied";
    public const string OldProfileFile = "playerSettings.json";

    public Node[] activateAfterFileCopy = [];
    public bool needToCopy;

    public static ShippedToPersistentCopy? Instance
    {
        get => field.IfAlive();
        private set;
    }

    /// <summary>The data folder could not be brought up to date, so this run reads its tables where they were shipped.</summary>
    public static bool CopyFailed { get; private set; }

    static string DefaultProfilePath => DataFolder.File(UserSettings.defaultPlayerSettingsFile);

    /// <summary>Copies the shipped files. The fresh profile is among them only if the player has none that can be read.</summary>
    public void CopyShippedFiles(bool skipPlayerSettings)
    {
        ReportingFileErrors(() => CopyFiles(skipPlayerSettings));
        needToCopy = false;
        SetNeedUpdate();
        TqDebug.Log("ShippedToPersistentCopy -> Copy() fn");
    }

    /// <summary>Renews the tables when they are of another revision than the shipped ones, or one of them is damaged.</summary>
    public void ReadDefaultPlayer()
    {
        ReportingFileErrors(() => needToCopy = !CopiesAreCurrent());
        if (!needToCopy)
            return;
        TqDebug.Log("GameRevision Different -> Copy() fn");
        CopyShippedFiles(skipPlayerSettings: true);
    }

    public void SetNeedUpdate()
    {
        RaiseReloadFlags();
        UserSettings.Instance.ReadSettingsFile();
    }

    /// <summary>Drops what the older version of the game left in the settings.</summary>
    public void ClearOldSettings()
    {
        var kept = new[] { FirstLaunchKey, FreshCopyKey }
            .Where(LocalSettings.Has)
            .ToDictionary(key => key, key => LocalSettings.Int(key));
        LocalSettings.Clear();
        foreach (var (key, value) in kept)
            SignedSettings.Set(key, value);
    }

    public void ActivateAfterFielCopy()
    {
        Node.Get<SaveProfile>()?.Enabled = true;
        Node.Get<NotificationManager>()?.Enabled = true;
        UserSettings.Instance.Owed.PayAll();
        foreach (var waiting in activateAfterFileCopy)
            waiting.Active = true;
    }

    /// <summary>The default profile of the data folder. Without it the tables' revision is unknown, so they are all copied again.</summary>
    internal static Json ReadDefaultProfile()
    {
        if (!CopyFailed)
        {
            if (ProfileFile.ReadOrSetAside(DefaultProfilePath) is { } profile)
                return profile;
            ReportingFileErrors(() => CopyFiles(skipPlayerSettings: true));
            RaiseReloadFlags();
        }
        return ShippedFolder.Open().ReadJson(UserSettings.defaultPlayerSettingsFile);
    }

    protected override void OnCreated()
    {
        if (Instance != null)
        {
            Node.Destroy();
            return;
        }
        Instance = this;
        Node.SurvivesSceneChange = true;

        needToCopy =
            !LocalSettings.Has(FirstLaunchKey)
            || !(Holds(UserSettings.playerSettingsFile) || Holds(OldProfileFile));
        if (needToCopy)
        {
            if (!LocalSettings.Has(FirstLaunchKey) && Holds(UserSettings.playerSettingsFile))
                TqDebug.LogWarning("The settings are lost and start afresh; the profile is kept");
            if (LocalSettings.Has(FirstLaunchKey) && !Holds(ProfileFile.BackupName))
                SaveNews.Add(SaveNews.StartedOver);
            SignedSettings.Set(FirstLaunchKey, 0);
            CopyShippedFiles(skipPlayerSettings: false);
            SignedSettings.Set(FreshCopyKey, 0);
        }
        else
        {
            // The tables come first: reading the profile needs them, and a copy would undo the unsaved migration.
            ReadDefaultPlayer();
            ReportingFileErrors(MigrateOldProfile);
        }
        ActivateAfterFielCopy();
    }

    static bool Holds(string fileName) => File.Exists(DataFolder.File(fileName));

    static void CopyFiles(bool skipPlayerSettings)
    {
        var shipped = ShippedFolder.Open();
        // The default profile carries the revision, so it goes last: a copy that was cut short is then made again.
        foreach (
            string name in shipped.FileNames().OrderBy(name => name == UserSettings.defaultPlayerSettingsFile)
        )
            if (
                name != UserSettings.playerSettingsFile
                || (!skipPlayerSettings && ProfileFile.Recover() == null)
            )
                WriteAllText(DataFolder.File(name), shipped.ReadText(name));
    }

    static bool CopiesAreCurrent()
    {
        var shipped = ShippedFolder.Open();
        string revision = shipped.ReadJson(UserSettings.defaultPlayerSettingsFile)[ShippedRevision.Key].Text;
        string? copiedRevision = ProfileFile.ReadOrSetAside(DefaultProfilePath)?[ShippedRevision.Key].Text;
        return revision == copiedRevision
            && shipped
                .FileNames()
                .All(name => name == UserSettings.playerSettingsFile || CheckCopy(shipped, name));
    }

    /// <summary>A copy that differs has to be as good as one that the server sent since. Without a server none may.</summary>
    static bool CheckCopy(ShippedFolder shipped, string fileName)
    {
        string path = DataFolder.File(fileName);
        if (!File.Exists(path))
        {
            TqDebug.LogWarning($"{fileName} is missing, and is copied again");
            return false;
        }
        try
        {
            string text = ReadAllText(path);
            string original = shipped.ReadText(fileName);
            if (text == original)
                return true;
            TableShape.Demand(Json.Parse(original), Json.Parse(text));
            return CloudTransport.BaseUrl != CloudTransport.DefaultBaseUrl;
        }
        catch (Exception error) when (error is InvalidDataException or JsonException)
        {
            TqDebug.LogWarning($"A damaged data file is kept as {AtomicFile.SetAside(path)}");
            return false;
        }
    }

    static void RaiseReloadFlags()
    {
        AIModification.needsUpdate = true;
        BoosterController.needsUpdate = true;
        Difficulty.needsUpdate = true;
        Economy.needsUpdate = true;
        Experience.needsUpdate = true;
        GlobalClass.needsUpdate = true;
        Items.needsUpdate = true;
        CarPhysics.needsUpdate = true;
        Pvp.needsUpdate = true;
        SeasonController.needsUpdate = true;
        Weapons.needsUpdate = true;
        Strings.needsUpdate = true;
    }

    // On a full disk, say, the game still starts.
    static void ReportingFileErrors(Action step)
    {
        try
        {
            step();
        }
        catch (Exception error) when (IsFileError(error))
        {
            CopyFailed = true;
            TqDebug.LogError(
                $"Couldn't bring the data folder up to date, so the shipped tables are used: {error.Message}"
            );
        }
    }

    void MigrateOldProfile()
    {
        var profile = UserSettings.Instance;
        if (!profile.NeedToHandleProfileFallback())
            return;
        var old = ProfileFile.ReadOrSetAside(DataFolder.File(OldProfileFile));
        if (old != null)
            ClearOldSettings();
        profile.HandleProfileFallback(old);
    }
}
