namespace Darodo.Menus;

/// <summary>One of the two arrows that page a line of events.</summary>
public sealed class ChangeMapEvents : Component
{
    public delegate void Clickedd(bool left);

    public bool left;

    public event Clickedd? clickedd;

    protected override void OnClicked()
    {
        if (Node.Get<Button>() is not { Usable: false })
            clickedd?.Invoke(left);
    }
}
