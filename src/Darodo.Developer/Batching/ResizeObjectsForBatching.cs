namespace Darodo.Developer;

/// <summary>Makes every scale in its tree slightly uneven.</summary>
public sealed class ResizeObjectsForBatching : Component
{
    public void Resize()
    {
        foreach (var node in Node.Tree())
            node.LocalScale = Vector3.Abs(node.LocalScale - new Vector3(Nick(), Nick(), Nick()));
    }

    static float Nick() => Rng.Float(0.01f, 0.05f);
}
