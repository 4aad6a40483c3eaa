/*
 * Passes messages to the engine's log in one of two ways. While inactive, each plain message is
 * written with its category's number, and neither level nor flags are consulted. While active, a
 * message must pass the level limit and then its category's bit, and is written in colour with its
 * indent and root node. Warnings and errors skip all this and only gain the node's path.
 */
using EngineLog = Darodo.Engine.Log;

namespace Darodo.Career;

/// <summary>The game's logger. Once made active, it filters and decorates information by category and nesting level.</summary>
public static partial class TqDebug
{
    const string FogOfWarRoot = "_Fog of war";

    /// <summary>
    /// The order matters: a member's number is its bit in debugFlags, its index in colors and the
    /// number in plain messages. A new member belongs at the end, with a colour of its own.
    /// </summary>
    public enum Category
    {
        IMPORTANT,
        TRIGGERS,
        INGAMEUI,
        CAMERA,
        SAVEDATA,
        INPUT,
        INVENTORY,
        ANIMATION,
        PLAYER,
        EDITOR,
        GAME,
        UI,
        MONSTER,
        FOGOFWAR,
    }

    public static bool debuggerActive;

    /// <summary>The deepest nesting level that is written while active.</summary>
    public static int debugLevel;

    /// <summary>Messages about the node of this name stand out.</summary>
    public static string importantGO = "";

    /// <summary>A bit for each category that is written while active.</summary>
    public static int debugFlags;

    public static readonly string[] colors =
    [
        "FF0000",
        "FF9933",
        "669999",
        "52CC29",
        "99CCFF",
        "FFFF00",
        "CC6699",
        "D96EBF",
        "66FFCC",
        "FFFFFF",
        "666699",
        "AC5930",
        "BAC74A",
        "E38B81",
    ];

    public static void Log(object? message) => Log(Category.EDITOR, message);

    public static void Log(Category category, object? message, int level = 0, Node? context = null)
    {
        if (!debuggerActive)
            EngineLog.Info($"{(int)category}> {message}");
        else if (level <= debugLevel)
            LogDecorated(category, message, level, context.IfAlive());
    }

    public static void LogWarning(object? message, Node? context = null) =>
        EngineLog.Warning(Placed(message, context));

    public static void LogError(object? message, Node? context = null) =>
        EngineLog.Error(Placed(message, context));

    /// <summary>
    /// The path is read only from a living node; otherwise the message stands alone.
    /// </summary>
    static string Placed(object? message, Node? context) =>
        context.IsAlive() ? $"{context.Path}: {message}" : $"{message}";

    static void LogDecorated(Category category, object? message, int level, Node? context)
    {
        string? root = context?.Root.Name;
        // Done before the flag test, so the FOGOFWAR bit decides for these nodes, whatever
        // category the caller gave.
        if (root == FogOfWarRoot)
            category = Category.FOGOFWAR;
        // CAMERA is 3, so its bit is 8; with debugFlags at 0 nothing passes.
        if ((debugFlags & (1 << (int)category)) == 0)
            return;
        // Importance changes only the colour: the message has already passed the filter, and its
        // label keeps the real category.
        string colour = colors[
            (int)(context?.Name == importantGO || root == importantGO ? Category.IMPORTANT : category)
        ];
        // Level 2 gives two indents. A negative level counts as 0 here, since Repeat throws on a
        // negative count.
        string indent = string.Concat(Enumerable.Repeat("\t- ", Math.Max(level, 0)));
        EngineLog.Info(
            $"<color=#{colour}>[{category}] {indent}-{{{level}}} <b>{message}</b><i>\t\t\t[ {root}]</i></color>"
        );
    }
}
