using System.Diagnostics.CodeAnalysis;

namespace Darodo.Engine;

/// <summary>The one test for "is there, and has not been destroyed".</summary>
public static class Alive
{
    public static bool IsAlive([NotNullWhen(true)] this Entity? entity) => entity is { IsDestroyed: false };

    /// <summary>Null in place of a destroyed thing, for use with <c>?.</c> and <c>??</c>.</summary>
    public static T? IfAlive<T>(this T? entity)
        where T : Entity => entity.IsAlive() ? entity : null;
}
