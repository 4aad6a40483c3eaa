/*
 * Takes a click on the reward button and changes nothing.
 */
namespace Darodo.Game;

public sealed partial class RewardButton
{
    public void ButtonClicked() { }
}
