/*
 * Counts either the active nodes of the whole world or this node's direct children, both into the
 * same field.
 */
namespace Darodo.Developer;

/// <summary>Counts nodes on request.</summary>
public sealed class CountObjectsInScene : Component
{
    public int objectsCount;

    public void ObjectsInScene() =>
        objectsCount = World.Current.Roots.Sum(root => root.Tree().Count(node => node.ActiveInTree));

    public void ObjectsInParent() => objectsCount = Node.Children.Count;
}
