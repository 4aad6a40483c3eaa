/*
 * Centres two labels as one line around their parent's origin each time the component is enabled.
 */
namespace Darodo.Racing;

/// <summary>Joins two labels, which pivot on the left, into one centred line.</summary>
public sealed class ArrangeText : Component
{
    public Label l_yellow_text = null!;
    public Label l_text = null!;
    public float word_distance = 20;

    public static void Join(Label left, Label right, float gap)
    {
        // Holds for labels of equal scale. Widths 100 and 60 at scale 1 with a gap of 20 start at
        // -90, put the right label at 30 and end at 90.
        float start = -(right.Node.LocalScale.X * (left.Width + right.Width) + gap) / 2;
        left.Node.LocalPosition = new(start, 0, 0);
        right.Node.LocalPosition = new(start + left.Node.LocalScale.X * left.Width + gap, 0, 0);
    }

    protected override void OnEnabled() => Join(l_yellow_text, l_text, word_distance);
}
