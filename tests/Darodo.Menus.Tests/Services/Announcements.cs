using System.Reflection;
using Darodo.Offline;

namespace Darodo.Menus.Tests.Services;

/// <summary>Raises the game's static events from outside, and reads the analytics hits that follow.</summary>
static class Announcements
{
    public static void Raise(Type owner, string name, params object[] arguments)
    {
        var source = owner.GetEvent(
            name,
            BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy
        )!;
        var handlers = source.DeclaringType!.GetField(name, BindingFlags.NonPublic | BindingFlags.Static)!;
        (handlers.GetValue(null) as Delegate)?.DynamicInvoke(arguments);
    }

    /// <summary>The hits among these log lines that begin with <paramref name="start"/>, without that beginning.</summary>
    public static string[] Hits(this IEnumerable<string> log, string start = "") =>
        [
            .. log.Where(line => line.StartsWith(LoggedAnalytics.Prefix + start))
                .Select(line => line[(LoggedAnalytics.Prefix + start).Length..]),
        ];
}
