namespace Darodo.Menus;

/// <summary>One of the three choices of a cash race.</summary>
public sealed class CashDifficultyButton : Component
{
    public int difficulty;
    public CashDIfficultySelectionPopup difficultyPopup = null!;

    public void Clicked() => difficultyPopup.DifficultySelected(difficulty);
}
