/*
 * Keeps Init and MarkPopUpShow empty, so calling them alters no story state.
 */
namespace Darodo.Game;

/// <summary>The story table.</summary>
public sealed class Cutscenes : BalanceTable<Cutscenes>
{
    // TODO(map)
    public override void Init() { }

    public void MarkPopUpShow(int eventId, bool won) { }
}
