/*
 * Edits one CarData in two windows and stores it as XML in the data folder. ResetNewCar names the
 * file, loadCarDataSavedProprietes reads it and opens the windows by clearing isClose, and
 * OnDebugGui draws them while they are open. The Row methods write what is typed straight into
 * _carData, and f_btnApply saves it. The file must thus be named before loading or saving.
 */
namespace Darodo.Developer;

/// <summary>The garage's older tuning windows. Their record is only edited and stored; no car reads it.</summary>
public sealed class CarModification() : RecordWindow("Car Propreties", 1024, 768), ICarRecordWindow
{
    static readonly GuiStyle Caption = new() { Alignment = Pivot.Left };

    public CarData _carData = new();
    public string _fileName = "";

    readonly XMLSaveLoad _loader = new();

    Rect windowRect2;
    /// <summary>
    /// Both windows share it, so each sets it back to (30, 30) before its first Row.
    /// </summary>
    Vector2 row; // where the next one is drawn

    static string Folder => DataFolder.Path + "/";

    /// <summary>
    /// Only logs the entries; nothing is kept. A malformed file ends in a warning, while other
    /// exceptions reach the caller.
    /// </summary>
    public static void loadPlist()
    {
        try
        {
            foreach (
                var (key, value) in PropertyList
                    .ReadPath(Path.Join(ShippedFolder.location, "SettingsFiles", "carphysics_settings.plist"))
                    .Entries
            )
                TqDebug.Log($"{key}: {value}");
        }
        catch (InvalidDataException error)
        {
            TqDebug.LogWarning(error.Message);
        }
    }

    /// <summary>
    /// fileName goes without ".xml", which loading and saving add. The record in memory stays as it
    /// is until the next load.
    /// </summary>
    public void ResetNewCar(string fileName)
    {
        Log.Info("ResetNewCar " + fileName);
        _fileName = fileName;
        isClose = true;
    }

    public void loadCarDataSavedProprietes()
    {
        TqDebug.Log("loadCarDataSavedProprietes()");
        // When the loader returns null, the values in memory stay and the windows open with them.
        _carData = _loader.LoadXML(Folder, _fileName + ".xml") ?? _carData;
        isClose = false;
    }

    public void f_btnCancel()
    {
        if (isClose)
            loadCarDataSavedProprietes();
        isClose = true;
    }

    public void f_btnApply() => _loader.Save(_carData, Folder, _fileName + ".xml");

    /// <summary>
    /// Touches only the record in memory; the file keeps its values until f_btnApply.
    /// </summary>
    public void f_btnDefault() => _carData = new();

    protected override void OnStart()
    {
        base.OnStart();
        // Placed before the height grows, so Beside gets the first window's rectangle as it was.
        windowRect2 = Beside(windowRect, 160);
        windowRect.Height += 220;
    }

    protected override void OnDebugGui()
    {
        if (!isClose)
            DrawScaled(DrawWindows);
    }

    void DrawWindows()
    {
        Gui.Window(windowRect, _windowLabel, FirstWindow);
        Gui.Window(windowRect2, "", SecondWindow);
    }

    void FirstWindow()
    {
        var car = _carData;
        // Twenty rows 35 apart: the last begins at 695 and ends at 725.
        row = new(30, 30);
        Row("Forward Frict.Grip", ref car._forwWheelFricGrip.grip);
        Row("Forward Frict.GripRange", ref car._forwWheelFricGrip.gripRange);
        Row("Forward Frict.Drift", ref car._forwWheelFricDrift.drift);
        Row("Forward Frict.DriftSlope", ref car._forwWheelFricDrift.driftRange);
        Row("Sideways Frict.Grip", ref car._sideWheelFricGrip.grip);
        Row("Sideways Frict.GripRange", ref car._sideWheelFricGrip.gripRange);
        Row("Sideways Frict.Drift", ref car._sideWheelFricDrift.drift);
        Row("Sideways Frict.DriftSlope", ref car._sideWheelFricDrift.driftRange);
        Row("Steer Max", ref car._steerMax);
        Row("Motor Max (TC)", ref car._motorMax);
        Row("Brake Max (ABS)", ref car._brakeMax);
        Row("Auto Steer Level (ESP)", ref car._autoSteerLevel);
        Row("Auto Motor Max (TC)", ref car._autoMotorMax);
        Row("Suspencion DistanceF", ref car._suspencion._distanceF);
        Row("Suspencion DistanceR", ref car._suspencion._distanceR);
        Row("Suspencion Mass", ref car._suspencion._mass);
        Row("Suspencion Radius", ref car._suspencion._radius);
        Row("Suspencion Spring", ref car._suspencion._spring);
        Row("Suspencion Dumper", ref car._suspencion._damper);
        Row("Suspencion TargetPos", ref car._suspencion._targetPos);
    }

    void SecondWindow()
    {
        if (Gui.Button(new(50, 660, 100, 40), "Apply"))
            f_btnApply();
        if (Gui.Button(new(160, 660, 100, 40), "Close"))
            f_btnCancel();
        if (Gui.Button(new(105, 710, 100, 40), "Default"))
            f_btnDefault();
        // Read after the buttons, so a press of Default shows in this same pass.
        var car = _carData;
        // Eighteen rows end at 655. A further one would begin at 660, on top of Apply and Close.
        row = new(30, 30);
        Row("Auto Brake Max (ABS)", ref car._autoBraseMax);
        Row("Anti Roll Level", ref car._antiRollLevel);
        Row("Motor Performance Peak", ref car._motorPerfPeak);
        Row("Motor Force Factor", ref car._motorForceFactor);
        Row("Motor Balance (0 / 0.5 / 1)", ref car._motorBalance);
        Row("Brake Force Factor", ref car._brakeForceFactor);
        Row("Brake Balance (0 / 0.5 / 1)", ref car._brakeBalance);
        Row("Sideway Drift Friction", ref car._sidewayDriftFriction);
        Row("Static Friction Max", ref car._staticFrictionMax);
        Row("Front Sideway Grip", ref car._frontSidewayGrip);
        Row("Rear Sideway Grip", ref car._rearSidewayGrip);
        Row("Air Drag", ref car._airDrag);
        Row("Friction Drag", ref car._frictionDrag);
        Row("Rolling Friction Drag", ref car._rollingFrictionDrag);
        Row("Traction V3", ref car._tractionV3);
        Row("Speed Max", ref car._maxSpeed);
        Row("Car Mass", ref car._mass);
        Row("Auto_ABS_TC_ESP", ref car.Auto_ABS_TC_ESP);
    }

    /// <summary>
    /// The ref reaches the field itself, also inside a nested struct, where a copy would lose the
    /// typed number.
    /// </summary>
    void Row(string caption, ref float value) => value = NumberField(NextField(caption), value, caption);

    void Row(string caption, ref bool value) => value = Gui.Toggle(NextField(caption), value, "");

    /// <summary>
    /// Draws the caption, notes the place beside it and moves row down, so it must be called once
    /// per row: y is 30, then 65, then 100.
    /// </summary>
    Rect NextField(string caption)
    {
        Gui.Label(new(row.X, row.Y, 200, 30), caption, Caption);
        var field = new Rect(row.X + 220, row.Y, 70, 30);
        row.Y += 35;
        return field;
    }
}
