namespace Darodo.Racing;

/// <summary>The race's pool of projectiles, shared by all cars.</summary>
public sealed partial class InstanceResource : Component
{
    public static InstanceResource? instance { get; private set; }

    /// <summary>With pooling off, every request makes a copy and every return destroys it.</summary>
    public bool isEnable = true;

    /// <summary>An element's id is its index.</summary>
    public readonly List<PrefabElement> prefabs = [];

    /// <summary>A template that is already known keeps its id and its copies. No template gives -1.</summary>
    public void AddObjectToHeap(Template? template, int initSize, out int elementID)
    {
        elementID = prefabs.FindIndex(element => element.prefab == template);
        if (template is null || elementID >= 0)
            return;
        elementID = prefabs.Count;
        prefabs.Add(new(template, isEnable ? initSize : 0));
    }

    public Node? InstantiateFromResource(int elementID, Vector3 position, Quaternion rotation, bool extendable)
    {
        if (elementID < 0 || elementID >= prefabs.Count)
            return null;
        var element = prefabs[elementID];
        var copy = isEnable ? element.GetObjectFromHeap(extendable) : element.GetObjectClone();
        copy?.ReLocate(position, rotation);
        copy?.ActivateObject(true);
        return copy?.Node;
    }

    public void DestroyInstanceResource(Node? obj)
    {
        if (isEnable && obj?.Get<ActivityController>() is { } controller)
            controller.ActivateObject(false);
        else
            obj?.Destroy();
    }

    protected override void OnCreated() => instance = this;

    protected override void OnDestroyed()
    {
        foreach (var element in prefabs)
            element.CleanUP();
        prefabs.Clear();
        if (instance == this)
            instance = null;
        TqDebug.Log("InstanceResource detroyed");
    }
}
