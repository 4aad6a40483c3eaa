/*
 * Gives the back button of this screen's bar, or null until InstantiateTopBar has made one.
 */
namespace Darodo.Menus;

public sealed partial class TopBarAdd
{
    public Node? backButton => topBarData?.backButton;
}
