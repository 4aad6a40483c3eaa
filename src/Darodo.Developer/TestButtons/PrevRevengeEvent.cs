namespace Darodo.Developer;

/// <summary>A tester's button that asks for the boss's previous revenge.</summary>
public sealed class PrevRevengeEvent : CounterButton
{
    public Label l_boss = null!;

    protected override void Change() => Profile.DebugDecrementBossRevengeLevelIndex();

    protected override void Show() =>
        l_boss.Text = $"{Profile.GetRevengeProgress(Profile.DebugGetBossIndex())}";
}
