/*
 * Answers that there is no intro, and reports a season outro through cutsceneShown whatever
 * isSeasonEnd says.
 */
namespace Darodo.Game;

/// <summary>Presents the story.</summary>
public sealed class CutscenesPanel : MenuPanel<CutscenesPanel>
{
    // TODO(map)
    public static event Action? cutsceneShown;
    public Node? goSeasonOut;

    public bool ShowIntro() => false;

    public void ShowSeasonOutro(bool isSeasonEnd) => cutsceneShown?.Invoke();
}
