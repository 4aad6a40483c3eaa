/*
 * Lets other code read isLoading without being able to set it.
 */
namespace Darodo.Game;

public partial class ModeButton
{
    public bool IsLoading() => isLoading;
}
