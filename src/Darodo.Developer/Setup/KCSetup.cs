/*
 * Loads and saves a car's setup by way of setupFileText, the whole file held as one string.
 * LoadSetup reads the file into it and lets the section methods copy values out to the components;
 * SaveSetup reads the file again, lets them replace values in the string and writes it back. Both
 * start with Open, which refreshes the component fields that the section methods rely on. File
 * errors end up in message and in the log.
 */
namespace Darodo.Developer;

/// <summary>Keeps a car's tuning in a text file. Saving changes only the values, so comments and other lines survive.</summary>
public sealed partial class KCSetup : Component, ISetupFile
{
    public string filePath = "";
    public bool usePersistentDataPath;
    /// <summary>
    /// Shared by all sections. SaveValue replaces this string, and the file changes only in
    /// SaveToFile.
    /// </summary>
    public string setupFileText = "";
    public bool loadingSetup { get; set; }
    public bool savingSetup;

    /// <summary>Why the last load or save failed; empty if it did not.</summary>
    public string message = "";

    /// <summary>
    /// This and axles are null until SetComponent runs, which OnCreated and Open see to. The
    /// nullable fields below stay null when the car lacks the component.
    /// </summary>
    KCCarDynamics cardynamics = null!;
    KCAxles axles = null!;
    KCDrivetrain? drivetrain;
    KCForceFeedback? forceFeedback;
    KCArcader? arcader;
    KCAerodynamicResistance? aerodynamicResistance;
    KCAxisCarController? axisCarController;
    KCMouseCarController? mouseCarController;
    KCMobileCarController? mobileCarController;

    public string FullPath => usePersistentDataPath ? Path.Join(DataFolder.Path, filePath) : filePath;

    public void SetComponent()
    {
        cardynamics = Node.Require<KCCarDynamics>();
        axles = Node.Require<KCAxles>();
        drivetrain = Node.Get<KCDrivetrain>();
        forceFeedback = Node.Get<KCForceFeedback>();
        arcader = Node.Get<KCArcader>();
        aerodynamicResistance = Node.Get<KCAerodynamicResistance>();
        axisCarController = Node.Get<KCAxisCarController>();
        mouseCarController = Node.Get<KCMouseCarController>();
        mobileCarController = Node.Get<KCMobileCarController>();
    }

    public void LoadSetup()
    {
        loadingSetup = true;
        try
        {
            if (Open(mustExist: true))
            {
                LoadSections();
                TqDebug.Log($"KestleCar: setup loaded succesfully from the file '{FullPath}'");
            }
            else
                TqDebug.LogError("KestleCar: error during setup loading " + message);
        }
        finally
        {
            // In a finally block, so that an exception in a section can't leave the flag set.
            loadingSetup = false; // the drivetrain waits for this
        }
    }

    public bool SaveSetup()
    {
        bool saved = false;
        // Reading the file first puts the new values into its current text. If an existing file
        // can't be read, the save stops here and nothing is overwritten.
        if (Open(mustExist: false))
        {
            savingSetup = true;
            SaveSections();
            saved = SaveToFile(FullPath);
            savingSetup = false;
        }
        if (saved)
            TqDebug.Log($"KestleCar: setup saved succesfully in the file '{FullPath}'");
        else
            TqDebug.LogError("KestleCar: error during setup saving " + message);
        return saved;
    }

    public string LoadValue(string key, string section) => SetupText.Read(setupFileText, key, section);

    public void SaveValue(string key, string value, string section) =>
        setupFileText = SetupText.Write(setupFileText, key, value, section);

    public bool LoadFromFile(string path, bool mustExist)
    {
        if (File.Exists(path))
            return Attempt(() => setupFileText = File.ReadAllText(path), $"file '{path}' couldn't be read");
        // When saving to a new file this succeeds without reading, and setupFileText keeps what it
        // held before.
        return (!mustExist && path != "") || Fail($"file '{path}' couldn't be found");
    }

    public bool SaveToFile(string path)
    {
        if (!File.Exists(path))
            TqDebug.Log($"KestleCar: file '{path}' not found, creating it");
        return Attempt(() => AtomicFile.Write(path, setupFileText), $"file '{path}' couldn't be written");
    }

    /// <summary>
    /// Only logs: the caller keeps its old value and loading goes on.
    /// </summary>
    internal void WarnOfMalformed(string key, string value) =>
        TqDebug.LogWarning($"KestleCar: value \"{value}\" of {key} in setup file \"{filePath}\" is malformed");

    protected override void OnCreated()
    {
        SetComponent();
        if (filePath != "")
            LoadSetup();
    }

    protected override void OnAppQuit() => loadingSetup = false;

    bool Open(bool mustExist)
    {
        message = "";
        SetComponent();
        // Tests filePath and not FullPath, which would hold the data folder, and so not be empty,
        // when usePersistentDataPath is set.
        return filePath == "" ? Fail("file path empty") : LoadFromFile(FullPath, mustExist);
    }

    /// <summary>
    /// The calls without a Has check cope with missing sections, as an absent value reads as "" and
    /// leaves its field alone.
    /// </summary>
    void LoadSections()
    {
        if (Has("body"))
            LoadBodyData();
        // Without this check, a file with no engine section would still have its torque curve
        // replaced, since LoadTorqueCurve searches the whole text.
        if (Has("engine"))
            LoadEngineData();
        if (Has("transmission"))
            LoadTransmissionData();
        LoadSuspensionsData();
        LoadBrakesData();
        LoadTiresData();
        LoadWheelsData();
        // Must precede LoadControllersData, so that a controller added by the chosen type gets its
        // values in the same load.
        if (Has("controllerType"))
            LoadControllerTypeData();
        LoadControllersData();
        LoadPhysicMaterialsData();
        LoadArcaderData();
        LoadForceFeedBackData();
    }

    /// <summary>
    /// Sections missing from the text are appended as they are saved, so this order is the layout
    /// of a new file.
    /// </summary>
    void SaveSections()
    {
        SaveBodyData();
        SaveEngineData();
        SaveTransmissionData();
        SaveSuspensionsData();
        SaveBrakesData();
        SaveTiresData();
        SaveWheelsData();
        SaveControllerTypeData();
        SaveControllersData();
        SavePhysicMaterialsData();
        SaveArcaderData();
        SaveForceFeedBackData();
    }

    bool Has(string section) => SetupText.HasSection(setupFileText, section);

    /// <summary>
    /// Turns input/output and access errors into a message and false. Other exceptions pass through
    /// to the caller.
    /// </summary>
    bool Attempt(Action fileWork, string failure)
    {
        try
        {
            fileWork();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return Fail($"{failure}: {error.Message}");
        }
    }

    /// <summary>
    /// Returns false so that callers can set the message and report failure in one expression.
    /// </summary>
    bool Fail(string reason)
    {
        message = $"({reason})";
        return false;
    }
}
