namespace Darodo.Developer;

/// <summary>Gives a child its own node's texture.</summary>
public sealed class createTexture : Component
{
    public Node _child = null!;

    protected override void OnStart()
    {
        if (Node.Require<Renderer>().Material.Texture is { } texture)
            _child.Require<Renderer>().Material.Texture = texture;
    }
}
