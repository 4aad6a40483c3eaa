/*
 * Takes a pooled copy at another node's position and rotation.
 */
namespace Darodo.Racing;

public sealed partial class InstanceResource
{
    public Node? InstantiateFromResource(int elementID, Node where, bool extendable) =>
        InstantiateFromResource(elementID, where.Position, where.Rotation, extendable);
}
