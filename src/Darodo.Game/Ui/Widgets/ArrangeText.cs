namespace Darodo.Game;

/// <summary>Joins two labels, which pivot on the left, into one centred line.</summary>
public sealed class ArrangeText : Component
{
    public Label l_yellow_text = null!;
    public Label l_text = null!;
    public float word_distance = 20;

    protected override void OnEnabled()
    {
        float left = -(l_text.Node.LocalScale.X * (l_text.Width + l_yellow_text.Width) + word_distance) / 2;
        l_yellow_text.Node.LocalPosition = new(left, 0, 0);
        l_text.Node.LocalPosition = new(
            left + l_yellow_text.Node.LocalScale.X * l_yellow_text.Width + word_distance,
            0,
            0
        );
    }
}
