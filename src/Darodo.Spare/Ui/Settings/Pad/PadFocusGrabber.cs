namespace Darodo.Spare;

/// <summary>Names two screens between which the pad's focus passes.</summary>
public sealed class PadFocusGrabber : Component
{
    public PadControlsManager? from;
    public PadControlsManager? to;
}
