namespace Darodo.Engine;

/// <summary>An object in the scene tree: a name, a pose, components and ordered children.</summary>
public sealed partial class Node : Entity
{
    readonly List<Node> children = [];
    readonly List<Component> components = [];
    bool active = true;
    bool dormant; // of a root: its tree is being built, or is a template's prototype
    int layer;

    /// <summary>Inside a template or scene function the node lies dormant; anywhere else it is live at once.</summary>
    public Node(string name, Node? parent = null)
    {
        Name = name;
        Parent = parent;
        dormant = parent is null && Dormancy.TryHold(this);
        Siblings?.Add(this);
        ActiveInTree = ShouldBeActive;
    }

    public string Name { get; set; }
    public string Tag { get; set; } = "";

    /// <summary>One of <see cref="Layers"/>. Children do not inherit it.</summary>
    public int Layer
    {
        get => layer;
        set
        {
            if (layer == value)
                return;
            layer = value;
            AnnouncePlace();
        }
    }

    /// <summary>The node's own switch. Components are created, enabled and disabled inside the setter.</summary>
    public bool Active
    {
        get => active;
        set
        {
            active = value;
            UpdateActivity();
        }
    }

    /// <summary>Active itself, and so is every node above it.</summary>
    public bool ActiveInTree { get; private set; }

    public Node? Parent { get; private set; }
    public Node Root => Parent?.Root ?? this;

    /// <summary>The live list: copy it before moving or immediately destroying children in a loop.</summary>
    public IReadOnlyList<Node> Children => children;

    public IReadOnlyList<Component> Components => components;

    /// <summary>The template that made this node, by which it can be made again.</summary>
    public Template? Source { get; internal set; }

    /// <summary>Keeps a root alive when the scene changes.</summary>
    public bool SurvivesSceneChange { get; set; }

    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>The node's place among its parent's children.</summary>
    public int Index
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is { } siblings && siblings.Remove(this))
                siblings.Insert(Maths.Clamp(value, 0, siblings.Count), this);
        }
    }

    List<Node>? Siblings => Parent?.children ?? (dormant ? null : World.Current.RootList);
    bool ShouldBeActive => active && !IsDying && (Parent?.ActiveInTree ?? !dormant);

    /// <summary>Adds a component. On an active node it is created and enabled at once, so fill its fields first.</summary>
    public T Add<T>(T component)
        where T : Component
    {
        component.AttachTo(this);
        components.Add(component);
        component.CreateOnce();
        component.UpdateRunning();
        return component;
    }

    public T Add<T>()
        where T : Component, new() => Add(new T());

    public Node AddChild(string name, Vector3 localPosition = default) =>
        new(name, this) { LocalPosition = localPosition };

    /// <summary>Adds the components and gives the node back, for building trees in one expression.</summary>
    public Node With(params ReadOnlySpan<Component> added)
    {
        foreach (var component in added)
            Add(component);
        return this;
    }

    /// <summary>Adopts the nodes at their local poses and gives this node back.</summary>
    public Node With(params IEnumerable<Node> adopted)
    {
        foreach (var child in adopted)
            child.SetParent(this, keepWorldPose: false);
        return this;
    }

    public void SetParent(Node? parent, bool keepWorldPose = true)
    {
        if (parent == Parent || IsDestroyed)
            return;
        if (parent?.IsWithin(this) == true)
            throw new InvalidOperationException($"{Path} cannot become a child of {parent.Path}.");

        var (position, rotation, scale) = (Position, Rotation, WorldScale);
        Siblings?.Remove(this);
        dormant = parent is null && Root.dormant;
        Parent = parent;
        Siblings?.Add(this);
        PoseChanged();
        if (keepWorldPose)
            (Position, Rotation, LocalScale) = (
                position,
                rotation,
                Divide(scale, parent?.WorldScale ?? Vector3.One)
            );
        AnnouncePlaceInTree();
        UpdateActivity();
    }

    /// <summary>True for the node itself and for everything above it.</summary>
    public bool IsWithin(Node ancestor) => this == ancestor || Parent?.IsWithin(ancestor) == true;

    public void SetLayerInTree(int newLayer)
    {
        Layer = newLayer;
        foreach (var child in children)
            child.SetLayerInTree(newLayer);
    }

    public override string ToString() => Path;

    internal void Forget(Component component) => components.Remove(component);

    /// <summary>Brings dormant roots to life together: all are created before any is enabled.</summary>
    internal static void Wake(params ReadOnlySpan<Node> roots)
    {
        var affected = Scratch<Component>.Rent();
        foreach (var root in roots)
        {
            if (!root.dormant || root.IsDestroyed)
                continue;
            root.dormant = false;
            World.Current.RootList.Add(root);
            root.MarkActivity(affected);
        }
        Settle(affected);
    }

    private protected override void Dismantle()
    {
        // Everything is disabled before anything is gone, so that callbacks still find their neighbours.
        UpdateActivity();
        foreach (var component in components.ToArray())
            component.DestroyNow();
        foreach (var child in children.ToArray())
            child.DestroyNow();
        Siblings?.Remove(this);
        Interpolated = false;
    }

    void UpdateActivity()
    {
        if (ShouldBeActive == ActiveInTree)
            return;
        var affected = Scratch<Component>.Rent();
        MarkActivity(affected);
        Settle(affected);
    }

    void MarkActivity(List<Component> affected)
    {
        if (ShouldBeActive == ActiveInTree)
            return;
        ActiveInTree = !ActiveInTree;
        affected.AddRange(components);
        if (!ActiveInTree)
            foreach (var component in components)
                component.StopRoutines();
        foreach (var child in children)
            child.MarkActivity(affected);
    }

    // A callback may switch nodes again, so each step looks at the state of that moment.
    static void Settle(List<Component> affected)
    {
        foreach (var component in affected)
            component.CreateOnce();
        foreach (var component in affected)
            component.UpdateRunning();
        Scratch<Component>.Return(affected);
    }

    void AnnouncePlace()
    {
        for (int i = 0; i < components.Count; i++)
            components[i].OnPlaceChanged();
    }

    void AnnouncePlaceInTree()
    {
        AnnouncePlace();
        foreach (var child in children)
            child.AnnouncePlaceInTree();
    }
}
