namespace Darodo.Developer;

/// <summary>A tester's button that asks for the boss's next revenge.</summary>
public sealed class NextRevengeEvent : CounterButton
{
    public Label l_boss = null!;

    protected override void Change() => Profile.DebugIncrementBossRevengeLevelIndex();

    protected override void Show() =>
        l_boss.Text = $"{Profile.GetRevengeProgress(Profile.DebugGetBossIndex())}";
}
