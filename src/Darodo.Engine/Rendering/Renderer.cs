namespace Darodo.Engine;

/// <summary>Something on a node that cameras draw.</summary>
public abstract class Renderer : Component
{
    Material[] materials = [];
    Material[] ownCopies = [];
    Action<bool>? visibilityChanged;
    bool wasVisible;

    /// <summary>Raised with true on coming into some camera's view and false on leaving them all, drawn or not.</summary>
    public event Action<bool> VisibilityChanged
    {
        add
        {
            if (visibilityChanged == null && IsRunning)
                RenderWorld.Current.Watch(this);
            visibilityChanged += value;
        }
        remove => visibilityChanged -= value;
    }

    /// <summary>One for each sub-mesh; any beyond those draw the last sub-mesh again.</summary>
    public Material[] SharedMaterials
    {
        get => materials;
        set => materials = [.. value];
    }

    /// <summary>The first material as it is: editing it changes everything that uses it.</summary>
    public Material? SharedMaterial
    {
        get => materials.Length > 0 ? materials[0] : null;
        set
        {
            if (value != null && materials.Length > 0)
                materials[0] = value;
            else
                materials = value == null ? [] : [value];
        }
    }

    /// <summary>The first material, replaced by this renderer's own copy when first read.</summary>
    public Material Material
    {
        get
        {
            SharedMaterial ??= new Material(Shader.Lit);
            return Own(0);
        }
        set => SharedMaterial = value;
    }

    /// <summary>All materials, replaced by this renderer's own copies when first read.</summary>
    public Material[] Materials
    {
        get
        {
            for (int i = 0; i < materials.Length; i++)
                Own(i);
            return materials;
        }
        set => SharedMaterials = value;
    }

    /// <summary>Metres added to the distance by which see-through things are ordered; less is drawn later, on top.</summary>
    public float SortBias { get; set; }

    /// <summary>The box around what is drawn, in world space.</summary>
    public Bounds Bounds => BoundsAt(Node.WorldMatrix);

    public bool IsVisible => IsRunning && RenderWorld.Current.IsSeen(this);

    internal int ListIndex { get; set; }
    internal DetailLevels? Details { get; set; }
    internal int LevelBits { get; set; } // bit n: shown at level n
    internal bool IsWatched => IsRunning && visibilityChanged != null;

    /// <summary>The components of a tree that would be running if its root were active.</summary>
    internal static IEnumerable<Component> Showing(Node node) =>
        node
            .Components.Where(component => component.Enabled)
            .Concat(node.Children.Where(child => child.Active).SelectMany(Showing));

    internal abstract Bounds BoundsAt(in Matrix4x4 localToWorld);

    internal abstract void Submit(DrawList list, in Matrix4x4 localToWorld, float distance);

    /// <summary>Its materials, each with a mesh of the kind that it draws them on.</summary>
    internal virtual IEnumerable<(Mesh Mesh, Material Material)> Samples() =>
        materials.Select(material => (ScratchMesh.Sample, material));

    internal bool IsIn(in CameraView view, out Matrix4x4 localToWorld, out Bounds bounds)
    {
        localToWorld = default;
        bounds = default;
        if (!view.Shows(Node.Layer) || Details?.Shows(LevelBits, view.Position) == false)
            return false;
        localToWorld = Node.DrawMatrix;
        bounds = BoundsAt(localToWorld);
        return view.Sees(bounds, Node.Layer);
    }

    internal void SubmitIfSeen(DrawList list)
    {
        if (materials.Length > 0 && IsIn(list.View, out var localToWorld, out var bounds))
            Submit(list, localToWorld, Vector3.Distance(bounds.Centre, list.View.Position) + SortBias);
    }

    internal void NoteVisible(bool visible)
    {
        if (visible == wasVisible)
            return;
        wasVisible = visible;
        try
        {
            visibilityChanged?.Invoke(visible);
        }
        catch (Exception exception)
        {
            Log.Error(exception, this);
        }
    }

    protected override void OnEnabled() => RenderWorld.Current.Add(this);

    protected override void OnDisabled()
    {
        RenderWorld.Current.Remove(this);
        NoteVisible(false);
    }

    Material Own(int index)
    {
        if (ownCopies.Length < materials.Length)
            Array.Resize(ref ownCopies, materials.Length);
        var material = materials[index];
        if (material != ownCopies[index])
        {
            bool named = material.Name.EndsWith(Material.OwnCopySuffix);
            materials[index] = ownCopies[index] = material.Clone(
                named ? null : material.Name + Material.OwnCopySuffix
            );
        }
        return materials[index];
    }
}
