namespace Darodo.Engine;

/// <summary>Keeps the nodes that a template or scene function makes asleep until the whole tree stands.</summary>
public static class Dormancy
{
    static List<Node>? held;

    internal static T Run<T>(List<Node> roots, Func<T> build)
    {
        var outer = held;
        held = roots;
        try
        {
            return build();
        }
        finally
        {
            held = outer;
        }
    }

    internal static bool TryHold(Node root)
    {
        held?.Add(root);
        return held is not null;
    }
}
