using System.Globalization;

namespace Darodo.Developer;

/// <summary>What the windows share in which a record's numbers are typed.</summary>
/// <param name="originalWidth">Of the screen that the layout was made for.</param>
public abstract class RecordWindow(string title, float originalWidth, float originalHeight) : Component
{
    protected const int LongestEntry = 25;

    const NumberStyles PlainNumber = NumberStyles.Number & ~NumberStyles.AllowTrailingSign;

    public string _windowLabel = title;
    public Rect windowRect = new(10, 10, 350, 900);
    public bool isClose = true;

    /// <summary>Stretches the layout over the screen.</summary>
    public bool isMobile;

    /// <summary>0 for anything but a plain decimal number.</summary>
    public static float parseToFloat(string text) =>
        float.TryParse(text, PlainNumber, CultureInfo.InvariantCulture, out float number)
        && float.IsFinite(number)
            ? number
            : 0;

    // An untouched field keeps its value, even one that is shown with an exponent.
    protected static float NumberField(Rect area, float value, string name)
    {
        string shown = value.ToString(CultureInfo.InvariantCulture);
        string typed = Gui.TextField(area, shown, LongestEntry, name);
        return typed == shown ? value : parseToFloat(typed);
    }

    protected static Rect Beside(Rect window, float taller) =>
        window with
        {
            X = window.Max.X + 5,
            Height = window.Height + taller,
        };

    protected override void OnStart() => isMobile = GlobalClass.Instance.DeviceIsMobile();

    protected void DrawScaled(Action windows)
    {
        var svMat = Gui.Matrix;
        if (isMobile)
            Gui.Matrix = Matrix3x2.CreateScale(Screen.Width / originalWidth, Screen.Height / originalHeight);
        windows();
        Gui.Matrix = svMat;
    }
}
