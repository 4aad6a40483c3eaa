namespace Darodo.Developer;

/// <summary>Gives a prop a flat picture of itself, to be drawn in its place from afar.</summary>
public sealed class optimizePropsFar : Component
{
    public Node? _childrenOptimizedProps;
    public Material _materialForSprite = null!;
    public Mesh _meshUVFromAtlasSprite = null!;

    protected override void OnStart()
    {
        if (_childrenOptimizedProps != null)
            return;
        // The sprite takes the prop's scale by being its child.
        _childrenOptimizedProps = Node.AddChild("Sprite Far")
            .With(
                new DrawnMesh(_meshUVFromAtlasSprite, _materialForSprite),
                new lookAtObject { selectiveAxis = new(1, 1, 0) },
                new controlSpriteFar()
            );
    }
}
