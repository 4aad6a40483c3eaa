namespace Darodo.Game;

/// <summary>Switches several parts of the race screen at once.</summary>
static class ActiveSets
{
    public static void SetActive(this Node?[] nodes, bool active)
    {
        foreach (var node in nodes)
            node?.Active = active;
    }

    /// <summary>Plays every tween of a widget's node from its start.</summary>
    public static void RestartTweens(this Widget widget, TweenStyle style = TweenStyle.Once)
    {
        var components = widget.Node.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is Tween tween)
            {
                tween.Style = style;
                tween.Restart();
            }
    }
}
