/*
 * Makes initSize copies up front and lends them out by their own IsEnable answer: a copy in use
 * stays in the list and is merely passed over. When none is free, the list can grow by one.
 */
namespace Darodo.Racing;

/// <summary>One template of the pool, and its copies.</summary>
public sealed class PrefabElement
{
    public readonly Template prefab;
    public readonly int initSize;
    public readonly List<ActivityController> arrInstances = [];

    public PrefabElement(Template prefab, int initSize)
    {
        this.prefab = prefab;
        this.initSize = initSize;
        Initialize();
    }

    public void Initialize()
    {
        arrInstances.Clear();
        for (int i = 0; i < initSize; i++)
            Grow();
    }

    /// <summary>A new, free copy that the list does not hold; none if the template cannot be pooled.</summary>
    public ActivityController? GetObjectClone()
    {
        var copy = prefab.Instantiate();
        var controller = copy.Get<ActivityController>();
        // A copy without an ActivityController could not be marked free, so it is destroyed and
        // the caller gets null.
        if (controller is null)
            copy.Destroy();
        controller?.ActivateObject(false);
        return controller;
    }

    public ActivityController? GetObjectFromHeap(bool allowHeapEnlarge) =>
        arrInstances.Find(static copy => copy.IsAlive() && !copy.IsEnable())
        ?? (allowHeapEnlarge ? Grow() : null);

    /// <summary>
    /// Only forgets the copies; their nodes are not destroyed here.
    /// </summary>
    public void CleanUP() => arrInstances.Clear();

    /// <summary>
    /// An element also equals its bare template, hence the template's hash code below.
    /// </summary>
    public override bool Equals(object? obj) => prefab == ((obj as PrefabElement)?.prefab ?? obj as Template);

    public override int GetHashCode() => prefab.GetHashCode();

    ActivityController? Grow()
    {
        var copy = GetObjectClone();
        if (copy is not null)
            arrInstances.Add(copy);
        return copy;
    }
}
