/*
 * Turns a wheel's revolutions into a road speed and draws it as a label with a shadow. OnDebugGui
 * draws the optional backdrop and then the text, reading the wheel and the screen's size afresh,
 * so nothing is kept between draws.
 */
namespace Darodo.Developer;

/// <summary>A developer's read-out of one wheel's speed, in the bottom right corner of the screen.</summary>
public sealed class DrivingSpeed : Component
{
    public RayWheel myWheelCollider = null!;

    // In pixels.
    public int textBoxMarginSide;
    public int textBoxMarginBottom;
    public int textBoxWidth;
    public int textBoxHeight;
    public int shadowOffset = 2;
    public int fontSize = 16;

    public Texture? backgroundImage;
    public Font? myFont;

    /// <summary>In whole km/h, without a sign.</summary>
    public int currentSpeed =>
        Math.Abs(Maths.Round(myWheelCollider.Radius * MathF.Tau * myWheelCollider.Rpm * 60 / 1000));

    /// <summary>
    /// A radius of 0.34 at 100 rpm gives 2.136 * 100 * 60 / 1000 = 12.8, shown as 013.
    /// </summary>
    public string Text => $"{currentSpeed:000}";

    public Rect TextBox =>
        new(
            Screen.Width - textBoxWidth - textBoxMarginSide,
            Screen.Height - textBoxHeight - textBoxMarginBottom,
            textBoxWidth,
            textBoxHeight
        );

    public static Rect Backdrop => new(Screen.Width - 120, Screen.Height - 60, 100, 50);

    protected override void OnDebugGui()
    {
        if (backgroundImage != null)
            Gui.Image(Backdrop, backgroundImage);
        var style = new GuiStyle
        {
            Color = Color.Cyan,
            FontSize = fontSize,
            Font = myFont ?? Font.Body,
        };
        // The shadow goes first, or it would cover the cyan text.
        Gui.Label(TextBox, Text, style with { Color = Color.Black, Offset = new(shadowOffset) });
        Gui.Label(TextBox, Text, style);
    }
}
