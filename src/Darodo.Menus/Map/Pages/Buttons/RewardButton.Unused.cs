/*
 * Takes a click on the rewards button without acting on it.
 */
namespace Darodo.Menus;

public sealed partial class RewardButton
{
    public void ButtonClicked() { }
}
