/*
 * Returns the list to its first page, aligned left, and raises pageSet.
 */
namespace Darodo.Racing;

public sealed partial class MoraqCenterOnChild
{
    public void ResetPosition()
    {
        currentItem = 0;
        leftAlign = true;
        CurrentPage = 0;
        Init();
        Recenter();
    }
}
