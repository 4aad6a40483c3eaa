namespace Darodo.Developer;

/// <summary>Gives every node in its tree the scale of a model made in centimetres.</summary>
public sealed class RestoreObjectSize : Component
{
    public void Resize() => Node.Tree().ForEach(node => node.LocalScale = new(0.01f));
}
