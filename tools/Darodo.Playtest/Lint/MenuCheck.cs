/*
 * Builds the menu scene dormant and tests the page node named after each MenuPage value. A page
 * yields at most one problem, that of the first test it fails: no children, no part that leads
 * away, or a main screen whose back button has no target. The result is lazy, so the scene is
 * built when a caller enumerates it, not when Problems is called.
 */
namespace Darodo.Playtest;

/// <summary>Looks for pages of the menu that are empty or cannot be left.</summary>
sealed class MenuCheck : ILintCheck
{
    public IEnumerable<string> Problems(Playtester game)
    {
        var roots = Scene.All.Single(scene => scene.Index == AppLoader.MenuScene).BuildDormant();
        // The set can hold null, because parts that name no screen map to null. That does not
        // disturb the lookup below, which asks for an existing node.
        var mainScreens = MainScreens(
                roots.SelectMany(root => root.GetAllBelow<Component>(includeInactive: true))
            )
            .ToHashSet();
        foreach (var page in Enum.GetValues<MenuPage>())
        {
            // First throws if no child of a root bears the page's name, so a page that is missing
            // altogether ends the check with an exception instead of a reported problem.
            Node node = roots.SelectMany(root => root.Children).First(node => node.Name == $"{page}");
            if (node.Children.Count == 0)
                yield return $"The menu page {page} is empty";
            else if (!node.GetAllBelow<Component>(includeInactive: true).Any(LeadsAway))
                yield return $"The menu page {page} has no way back, such as a {nameof(TopBarAdd)}";
            else if (
                mainScreens.Contains(node)
                && node.Get<TopBarAdd>() is { prevScreen: null } bar
                && HasBack(bar)
            )
                yield return $"The menu page {page} is a main screen, so its back button needs a {nameof(bar.prevScreen)}";
        }
    }

    // Back buttons without a target lead to the last of these, in the end to itself.
    static IEnumerable<Node?> MainScreens(IEnumerable<Component> parts) =>
        parts.Select(part =>
            part switch
            {
                SwitchUIPanel { primaryPanel: true } way => way.activateUI,
                TopBarAdd { returnsToOpener: false } bar => bar.prevScreen,
                _ => null,
            }
        );

    static bool HasBack(TopBarAdd bar) => !bar.hide.Contains(TopBar.ButtonTypes.Back);

    static bool LeadsAway(Component part) =>
        part switch
        {
            TopBarAdd bar => bar.withExitButton || HasBack(bar),
            SwitchUIPanel way => way.activate,
            _ => false,
        };
}
