namespace Darodo.Spare;

/// <summary>Gives a paged list of races its dots each time it is shown.</summary>
public sealed class ChooseRace : MenuPanel<ChooseRace>
{
    public DotScrollBar dotScrollBar = null!;

    protected override void OnCreated() => instance = this;

    protected override void OnEnabled()
    {
        if (MenuController.Instance?.currentGrid is { } grid)
            dotScrollBar.UpdateDotList(grid);
    }
}
