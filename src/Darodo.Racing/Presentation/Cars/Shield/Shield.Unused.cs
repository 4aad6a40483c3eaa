/*
 * Shows or hides the layers and, through the disabled flag, halts or resumes the running effect's
 * clock.
 */
namespace Darodo.Racing;

public sealed partial class Shield
{
    public void SetActive(bool on)
    {
        disabled = !on;
        ShowLayers(on);
    }
}
