/*
 * Shows the amount, then lets Give add the credits, announce them and start the cloud requests.
 */
namespace Darodo.Menus;

/// <summary>Hands over credits.</summary>
public sealed class PanelRewardPremium() : RewardPanel<PanelRewardPremium>("faucet_reward_pvp_prem")
{
    public Label l_amount = null!;

    public void Init(Item credits)
    {
        l_amount.Text = $"{credits.amount}";
        Give(credits);
    }
}
