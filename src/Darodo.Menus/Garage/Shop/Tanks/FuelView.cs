/*
 * Lights the first cells of the row up to an amount, and animates the loss of one by moving a
 * separate falling cell to the spent cell's column.
 */
namespace Darodo.Menus;

/// <summary>The top bar's row of fuel or ticket cells; a spent one drops out of the row.</summary>
public sealed class FuelView : Component
{
    public FuelCell[] fuelCells = [];
    public PositionTween tp_falling_cell = null!;
    public AlphaTween ta_falling_cell = null!;
    public SoundClip? playSound;
    public int amt;

    public void SetAmount(int amount)
    {
        amt = amount;
        for (int i = 0; i < fuelCells.Length; i++)
            fuelCells[i].SetEnabled(i < amount);
    }

    /// <summary>
    /// The number left is also the index of the spent cell: with 3 left, cells 0 to 2 stay and cell
    /// 3 drops. Outside the row nothing happens.
    /// </summary>
    public void FuelUsed(int fuelRemained)
    {
        if (fuelCells.ElementAtOrDefault(fuelRemained) is not { } spent)
            return;

        spent.SetEnabled(false);
        float x = spent.Node.LocalPosition.X;
        tp_falling_cell.From = tp_falling_cell.From with { X = x };
        tp_falling_cell.To = tp_falling_cell.To with { X = x };
        tp_falling_cell.Restart();
        ta_falling_cell.Restart();
        UiSounds.Play(playSound);
    }
}
