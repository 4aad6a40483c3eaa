namespace Darodo.Developer;

/// <summary>A tester's button that asks for the next boss.</summary>
public sealed class NextRevengeBoss : CounterButton
{
    public Label l_boss = null!;

    protected override void Change() => Profile.DebugIncrementBossIndex();

    protected override void Show() => l_boss.Text = $"{Profile.DebugGetBossIndex()}";
}
