namespace Darodo.Engine;

/// <summary>Keeps the nodes that a template or scene function makes asleep until the whole tree stands.</summary>
public static class Dormancy
{
    static List<Node>? held;

    /// <summary>Runs code that needs live nodes, such as taking a picture of a model, from inside a template.</summary>
    public static T Lifted<T>(Func<T> work) => Run(null, work);

    internal static T Run<T>(List<Node>? roots, Func<T> build)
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
