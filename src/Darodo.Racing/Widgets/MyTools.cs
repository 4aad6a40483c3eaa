namespace Darodo.Racing;

/// <summary>Small helpers of the screens.</summary>
public static partial class MyTools
{
    /// <summary>Enables or disables every button of the node, and shows that at once.</summary>
    public static void SetButtonActive(Node button, bool active) => button.Get<Button>()?.Usable = active;

    /// <summary>"rrggbb", for colour markup in labels.</summary>
    public static string ColorToHex(Color color) => $"{Byte(color.R):x2}{Byte(color.G):x2}{Byte(color.B):x2}";

    static int Byte(float channel) => Maths.Floor(Maths.Saturate(channel) * 255);
}
