namespace Darodo.Spare;

/// <summary>Repositions a grid after each screen switch.</summary>
public sealed class UIResetGrid : ScreenSwitchResetter
{
    /// <summary>Without one, the grid on this node.</summary>
    public CellGrid? uiGrid;

    protected override void ResetNow() => (uiGrid.IfAlive() ?? Node.Get<CellGrid>())?.Arrange();
}
