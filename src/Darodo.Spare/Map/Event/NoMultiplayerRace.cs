/*
 * Reads the campaign position whenever the panel is enabled, and shows progress as a bar and the
 * races left as text.
 */
namespace Darodo.Spare;

/// <summary>Tells how many campaign races remain until online races open.</summary>
public sealed class NoMultiplayerRace : MenuPanel<NoMultiplayerRace>
{
    public FillBar progress = null!;
    public Label l_info = null!;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        var campaign = SeasonController.Instance;
        int position = CampaignPage.Position;
        int unlock = GlobalClass.pvpUnlockEventIndex;
        // Four valid races before the position and an unlock index of 10 give (4 + 1) / 10 = 0.5.
        progress.Value = (campaign.GetValidRacesUntilEvent(0, position) + 1f) / unlock;
        l_info.Text = Strings.Instance.get_u(
            $"_unlocks_in_{campaign.GetValidRacesUntilEvent(position, unlock)}"
        );
    }
}
