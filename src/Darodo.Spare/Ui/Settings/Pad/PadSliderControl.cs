namespace Darodo.Spare;

/// <summary>A slider among <see cref="PadControls"/>.</summary>
public sealed class PadSliderControl : PadControls
{
    public Slider? slider;
}
