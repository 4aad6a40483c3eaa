using System.Reflection;

namespace Darodo.Playtest;

/// <summary>The assemblies with the game's rules and content, spare parts included, for whatever scans them.</summary>
public static class GameCode
{
    /// <summary>The rules: those that the game runs, and the spare ones.</summary>
    public static Assembly[] Rules { get; } = [typeof(Strings).Assembly, typeof(SpareWeapons).Assembly];

    public static Assembly[] RulesAndContent { get; } = [.. Rules, typeof(GameContent).Assembly];
}
