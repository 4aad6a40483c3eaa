namespace Darodo.Spare;

/// <summary>A text field among <see cref="PadControls"/>.</summary>
public sealed class PadTextControl : PadControls
{
    public TextField? text;
}
