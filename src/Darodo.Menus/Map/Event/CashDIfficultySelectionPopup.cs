/*
 * Lets the player pick one of the cash races and hands it to the map. A button's
 * DifficultySelected stores an index that serves both the buttons and the season's cash events, so
 * the two must run in the same order. Enabling the panel writes the purses, and AcceptClicked
 * passes the indexed race to RacesMap.
 */
namespace Darodo.Menus;

/// <summary>The choice between the three cash races.</summary>
public sealed class CashDIfficultySelectionPopup : MenuPanel<CashDIfficultySelectionPopup>
{
    public Node[] b_buts = [];
    public Label[] prices = [];
    public RacesMap racesMap = null!;
    /// <summary>
    /// -1 until the first opening; afterwards the last choice is kept when the panel is shown
    /// again.
    /// </summary>
    public int selectedDifficulty = -1;

    static List<SeasonController.RaceEvent> Races => SeasonController.Instance.cashEvents!;

    public void DifficultySelected(int difficulty) => SetSelected(selectedDifficulty = difficulty);

    /// <summary>The chosen button is the disabled one.</summary>
    public void SetSelected(int difficulty)
    {
        // Without this the previously chosen button would stay disabled beside the new one.
        ResetButtons();
        MyTools.SetButtonActive(b_buts[difficulty], false);
    }

    public void ResetButtons() => Array.ForEach(b_buts, button => MyTools.SetButtonActive(button, true));

    public void AcceptClicked() => racesMap.CashEventClicked(Races[selectedDifficulty]);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Zip stops at the shorter list, so a surplus label keeps its old text.
        foreach (var (price, race) in prices.Zip(Races))
            price.Text = $"{Economy.Instance.GetCashRacePurse(race)}";
        if (selectedDifficulty == -1)
            DifficultySelected(0);
    }
}
