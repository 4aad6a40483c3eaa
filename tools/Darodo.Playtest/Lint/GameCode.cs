using System.Reflection;

namespace Darodo.Playtest;

/// <summary>The assemblies with the game's rules and content, spare parts included, for whatever scans them.</summary>
public static class GameCode
{
    /// <summary>The rules: those that the game runs, the spare ones, and the developer tools.</summary>
    public static Assembly[] Rules { get; } =
    [
        typeof(Strings).Assembly,
        typeof(SceneManager).Assembly,
        typeof(MenuController).Assembly,
        typeof(SpareWeapons).Assembly,
        typeof(DeveloperScenes).Assembly,
    ];

    public static Assembly[] RulesAndContent { get; } = [.. Rules, typeof(GameContent).Assembly];
}
