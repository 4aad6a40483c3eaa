/*
 * Holds one screen's pad groups and their state as plain data, plus a static list shared by all
 * instances.
 */
namespace Darodo.Spare;

/// <summary>The <see cref="PadControls"/> of one screen.</summary>
public sealed class PadControlsManager : Component
{
    public static List<PadControlsManager> pcm_stack = [];

    public PadControls[] padControls = [];
    public int activePad;
    public bool butPressed;
    public bool isActive;
    public bool inited;
}
