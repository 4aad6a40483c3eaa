namespace Darodo.Spare;

/// <summary>Keeps a currency icon to the left of a centred amount.</summary>
public sealed class MoneyCenter : Component
{
    public Label label = null!;
    public Sprite sprite = null!;

    string previousText = "";

    protected override void OnFrame()
    {
        if (label.Text == previousText)
            return;
        previousText = label.Text;
        float shift = label.AreaIn(Node).Size.X / 2 + sprite.AreaIn(Node).Size.X;
        sprite.Node.LocalPosition = label.Node.LocalPosition - Vector3.UnitX * shift;
    }
}
