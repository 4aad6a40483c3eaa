namespace Darodo.Playtest;

/// <summary>Looks for pages of the menu that are empty or cannot be left.</summary>
sealed class MenuCheck : ILintCheck
{
    public IEnumerable<string> Problems(Playtester game)
    {
        var roots = Scene.All.Single(scene => scene.Index == AppLoader.MenuScene).BuildDormant();
        foreach (var page in Enum.GetValues<MenuPage>())
        {
            Node node = roots.SelectMany(root => root.Children).First(node => node.Name == $"{page}");
            if (node.Children.Count == 0)
                yield return $"The menu page {page} is empty";
            else if (!node.GetAllBelow<Component>(includeInactive: true).Any(LeadsAway))
                yield return $"The menu page {page} has no way back, such as a {nameof(TopBarAdd)}";
            else if (node.Get<TopBarAdd>() is { } bar && LeadsToLastMainScreen(bar) && IsMainScreen(node))
                yield return $"The back button of the menu page {page} leads nowhere else: set {nameof(bar.prevScreen)}";
        }

        bool IsMainScreen(Node page) =>
            roots
                .SelectMany(root => root.GetAllBelow<SwitchUIPanel>(includeInactive: true))
                .Any(way => way.primaryPanel && way.activateUI == page);
    }

    static bool LeadsToLastMainScreen(TopBarAdd bar) =>
        bar is { prevScreen: null, returnsToOpener: false } && !bar.hide.Contains(TopBar.ButtonTypes.Back);

    static bool LeadsAway(Component part) =>
        part switch
        {
            TopBarAdd bar => bar.withExitButton || !bar.hide.Contains(TopBar.ButtonTypes.Back),
            SwitchUIPanel way => way.activate,
            _ => false,
        };
}
