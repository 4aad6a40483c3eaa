/*
 * Logs a message about a node as IMPORTANT, at level 0.
 */
namespace Darodo.Career;

public static partial class TqDebug
{
    public static void Log(object? message, Node? context) => Log(Category.IMPORTANT, message, 0, context);
}
