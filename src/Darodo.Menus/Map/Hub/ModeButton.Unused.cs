/*
 * Reports the flag that SetIsLoading sets and SetNormal clears.
 */
namespace Darodo.Menus;

public partial class ModeButton
{
    public bool IsLoading() => isLoading;
}
