/*
 * Shows one car's EngineSettings as rows built by reflection from StoredFields. f_btnCancel loads
 * the garage car's record and opens the windows, or drops it and closes them. While they are open
 * without a record, OnDebugGui waits a second, looks again and, if there is still none, has
 * SaveDefaults make one. Typing changes the record in memory, and Apply or Default writes it to
 * the file.
 */
using System.Reflection;
using static Darodo.Developer.EngineSoundSettingsController;

namespace Darodo.Developer;

/// <summary>Three windows in which the garage car's sound settings are typed and saved.</summary>
public sealed class EngineSoundModification() : RecordWindow("Engine Sound Properties", 1024, 520)
{
    const int RowsInWindow = 29;
    const float SecondsBeforeDefaults = 1;

    /// <summary>
    /// The 80 fields make chunks of 29, 29 and 22, one per window. The windows use indices 0 to 2,
    /// so there must remain three chunks: 59 to 87 fields.
    /// </summary>
    static readonly FieldInfo[][] Rows =
    [
        .. StoredFields.Where(each => each.Name != nameof(EngineSettings.carID)).Chunk(RowsInWindow),
    ];

    public EngineSettings? settings;

    Rect windowRect2;
    Rect windowRect3;
    float timePassed;

    public static CarIDs GarageCar =>
        MenuGarage2.instance.IfAlive()?.CurrentCarId ?? UserSettings.Instance.CarID;

    /// <summary>The list goes by position, so in a file with gaps it may offer another car's record or none.</summary>
    public static EngineSettings? LoadEngineSoundSettings(int carID) =>
        Instance.GetSettingsByCarID(carID) is { } listed && listed.carID == carID
            ? listed
            : Instance.GetSettingsByCarName(Showroom.PathOf((CarIDs)carID));

    public static void SaveEngineSoundSettings(EngineSettings settings)
    {
        TqDebug.Log($"GGG saving {settings.carName} ID = {settings.carID}");
        Instance.SetEngineSoundSettings(settings);
    }

    /// <summary>Opens or closes the windows. They stay closed if the file is malformed.</summary>
    public void f_btnCancel()
    {
        try
        {
            // Loaded before isClose flips, so a malformed file leaves the windows closed.
            settings = isClose ? LoadEngineSoundSettings((int)GarageCar) : null;
            isClose = !isClose;
        }
        catch (InvalidDataException error)
        {
            TqDebug.LogError(error.Message);
        }
    }

    protected override void OnEnabled() => timePassed = 0;

    protected override void OnStart()
    {
        base.OnStart();
        windowRect.Height += 220;
        // Beside is called after the height grows and builds on the window before, so the order of
        // these lines matters.
        windowRect2 = Beside(windowRect, -60);
        windowRect3 = Beside(windowRect2, -60);
    }

    protected override void OnDebugGui()
    {
        if (isClose)
            return;
        if (settings != null)
            DrawScaled(DrawWindows);
        else if (
            (timePassed += Clock.Delta) >= SecondsBeforeDefaults
            && (settings = LoadEngineSoundSettings((int)GarageCar)) == null
        )
            SaveDefaults();
    }

    // A listed record is reset in place, or reopening would bring back the values that the file had at the start.
    void SaveDefaults()
    {
        var defaults = new EngineSettings { carID = (int)GarageCar, carName = Showroom.PathOf(GarageCar) };
        settings = LoadEngineSoundSettings(defaults.carID) ?? defaults;
        // carName is not among StoredFields, so the record keeps its own name while the rest is
        // reset.
        foreach (var setting in StoredFields)
            setting.SetValue(settings, setting.GetValue(defaults));
        SaveEngineSoundSettings(settings);
    }

    void DrawWindows()
    {
        // The returned rectangle is stored, or a dragged window would not stay where it was put.
        windowRect = Gui.Window(windowRect, _windowLabel, () => DrawRows(Rows[0]), draggable: true);
        windowRect2 = Gui.Window(windowRect2, _windowLabel, () => DrawRows(Rows[1]), draggable: true);
        windowRect3 = Gui.Window(windowRect3, _windowLabel, LastWindow, draggable: true);
    }

    void LastWindow()
    {
        // Comes before Close, which sets settings to null and would leave the rows nothing to
        // read.
        DrawRows(Rows[2]);
        if (Gui.Button(new(50, 490, 100, 40), "Apply"))
            SaveEngineSoundSettings(settings!);
        if (Gui.Button(new(160, 490, 100, 40), "Close"))
            f_btnCancel();
        if (Gui.Button(new(105, 540, 100, 40), "Default"))
            SaveDefaults();
    }

    void DrawRows(FieldInfo[] fields)
    {
        foreach (var (row, setting) in fields.Index())
        {
            var area = new Rect(190, 30 + 20 * row, 150, 20);
            Gui.Label(new(10, area.Y + 1, 200, 30), setting.Name);
            // The arms keep their own types in object: a count of 6.7 is cut to 6 and boxed as
            // int, since SetValue refuses a float for an int field.
            object typed = setting.GetValue(settings) switch
            {
                float number => NumberField(area, number, setting.Name),
                int count => (int)NumberField(area, count, setting.Name),
                var name => Gui.TextField(area, $"{name}", LongestEntry, setting.Name),
            };
            setting.SetValue(settings, typed);
        }
    }
}
