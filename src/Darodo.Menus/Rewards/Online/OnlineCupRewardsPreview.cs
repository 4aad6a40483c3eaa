/*
 * Rebuilds the row of cup tiers each time the panel opens, marks the tier reached, and places the
 * player's avatar and rank beneath it. Init reads the cup's current state, so the rows follow the
 * rank at that moment.
 */
namespace Darodo.Menus;

/// <summary>The cup's reward tiers side by side, the best on the right, with the player under the one reached.</summary>
public sealed class OnlineCupRewardsPreview : MenuPanel<OnlineCupRewardsPreview>
{
    const int TierPitch = 680;
    const int LastNamedRank = 9;

    public Sprite s_avatar = null!;
    public Label l_top = null!;
    public Template tierTemplate = null!;
    public Node t_rewards_container = null!;
    public Node t_playerPos = null!;
    public ScrollView scroller = null!;

    readonly List<Node> rewards = [];

    public void Init()
    {
        var cup = OnlineEventsManager.Instance.onlineCup;
        int count = cup.rewardTiers.Count;
        int reached = cup.TierReached();
        rewards.DestroyAll();
        foreach (var (index, tier) in cup.rewardTiers.Index())
        {
            // Index 0 is the best tier and goes furthest right: of 4 tiers it stands at 2040 and
            // the last at 0.
            var row = tierTemplate.Place<CupRewardView>(
                t_rewards_container,
                new(TierPitch * (count - 1 - index), 0, 0)
            );
            row.Init(index, tier);
            row.SetSelected(index == reached);
            rewards.Add(row.Node);
        }
        s_avatar.SpriteName = PictureNames.AvatarOf(UserSettings.Instance.Avatar);
        t_playerPos.Active = !cup.IsFirstRace();
        // Rank 9 reads "#10", while rank 10 is given as a percentage. Before the first race the
        // marker is hidden.
        if (t_playerPos.Active)
            l_top.Text =
                cup.rank <= LastNamedRank
                    ? $"#{cup.rank + 1}"
                    : $"{Strings.Instance.get_u("TOP")} {cup.percent + 1}%";
        if (reached >= 0)
            t_playerPos.LocalPosition = new(rewards[reached].LocalPosition.X, -445, 0);
        // Centres only when at least two tiers lie to the left of the one reached: of 4 tiers,
        // index 1 is centred and index 2 leaves the view at its start.
        StartRoutine(
            RewardWidgets.Settle(scroller, reached >= 0 && count - 1 - reached >= 2 ? rewards[reached] : null)
        );
    }

    protected override void OnEnabled()
    {
        Init();
        base.OnEnabled();
    }
}
