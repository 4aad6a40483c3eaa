/*
 * Exposes the back button held by topBarData, or null without data.
 */
namespace Darodo.Game;

public sealed partial class TopBarAdd
{
    public Node? backButton => topBarData?.backButton;
}
