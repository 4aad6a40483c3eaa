namespace Darodo.Menus;

/// <summary>One line of the achievements screen: how far the profile has come towards a goal.</summary>
public sealed class AchievementView(Func<int> reached, int needed) : Component
{
    public Label l_progress = null!;
    public SetValueToSlider pb_progress = null!;
    public Node s_done = null!;

    protected override void OnEnabled()
    {
        int count = Math.Min(reached(), needed);
        l_progress.Text = $"{count}/{needed}";
        s_done.Active = count == needed;
        pb_progress.SetValue((float)count / needed);
    }
}
