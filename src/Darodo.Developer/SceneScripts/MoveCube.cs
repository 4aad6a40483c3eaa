namespace Darodo.Developer;

/// <summary>Sets off to the world's left once "Fire1" is released.</summary>
public sealed class MoveCube : Component
{
    public bool start;

    protected override void OnFrame()
    {
        start |= NamedInput.ButtonReleased("Fire1");
        if (start)
            Node.Position += Direction.Left * 10 * Clock.Delta;
    }
}
