/*
 * Returns to the first item, setting the state before Init and Recenter run.
 */
namespace Darodo.Game;

public sealed partial class MoraqCenterOnChild
{
    public void ResetPosition()
    {
        (currentItem, leftAlign, CurrentPage) = (0, true, 0);
        Init();
        Recenter();
    }
}
