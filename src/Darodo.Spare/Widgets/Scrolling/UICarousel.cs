namespace Darodo.Spare;

/// <summary>Makes the two spare buttons at either end of a carousel.</summary>
public sealed class UICarousel : Component
{
    public Template? buttonTemplate;
    public Node[] startBufElement = [];
    public Node[] endBufElement = [];

    protected override void OnStart()
    {
        if (buttonTemplate is null)
            return;
        startBufElement = [buttonTemplate.Instantiate(Node), buttonTemplate.Instantiate(Node)];
        endBufElement = [buttonTemplate.Instantiate(Node), buttonTemplate.Instantiate(Node)];
    }
}
