namespace Darodo.Engine;

/// <summary>A function that builds a tree of nodes. Each instance runs it again, so inner references come out right.</summary>
public sealed class Template(Func<Node> build)
{
    public const string CopySuffix = "(Copy)";

    /// <summary>An instance that never wakes, for reading the template's components. Do not change it.</summary>
    public Node Prototype => field ??= Dormancy.Run([], build);

    public string Name => Prototype.Name;

    /// <summary>An instance at the template's own local pose. Its components are created and enabled inside this call.</summary>
    public Node Instantiate(Node? parent = null) => Attach(Build(), parent, keepWorldPose: false);

    /// <summary>An instance at a pose in the world, which its components already see when they are created.</summary>
    public Node Instantiate(Vector3 position, Quaternion rotation, Node? parent = null)
    {
        var root = Build();
        root.SetPose(position, rotation);
        return Attach(root, parent, keepWorldPose: true);
    }

    /// <summary>Makes an instance at a position local to the parent, and gives its component.</summary>
    public T Place<T>(Node parent, Vector3 position)
        where T : Component
    {
        var root = Instantiate(parent);
        root.LocalPosition = position;
        return root.Require<T>();
    }

    Node Build()
    {
        var root = Dormancy.Run([], build);
        root.Name += CopySuffix;
        root.Source = this;
        return root;
    }

    static Node Attach(Node root, Node? parent, bool keepWorldPose)
    {
        if (parent is not null)
            root.SetParent(parent, keepWorldPose);
        else if (!Dormancy.TryHold(root))
            Node.Wake(root);
        return root;
    }
}
