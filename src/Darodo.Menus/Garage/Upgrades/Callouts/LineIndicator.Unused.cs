/*
 * Redraws the callout late in each frame, after the things it follows have moved. The dot is
 * placed on the target first, Exit then chooses where the slanted line leaves the button, and
 * LayOutLines fits both lines into the gap that is left. While the button or the target is missing
 * or destroyed, the last layout stays.
 */
namespace Darodo.Menus;

/// <summary>A callout from a button to a point of the showroom in any direction.</summary>
public sealed class LineIndicator : Callout
{
    public Node? button;
    public Node? target;

    protected override void OnLateFrame()
    {
        if (!button.IsAlive() || !target.IsAlive())
            return;
        PlaceDot(target.Position);
        var (offset, angle) = Exit(
            (dot.LocalPosition - button.LocalPosition).AsVector2(),
            button.Require<Widget>().Size / 2
        );
        line1.Node.LocalPosition = button.LocalPosition + new Vector3(offset, 0);
        // There is no angle while the dot lies over the button, and the line then keeps its last
        // turn.
        if (angle is not null)
            Turn(line1, angle.Value);
        LayOutLines();

        float halfText = s_text_bg.Width / 2f;
        // The text sits above the bend when the line leaves at 135 degrees, and below it
        // otherwise.
        l_points.Node.LocalPosition =
            line2.Node.LocalPosition
            + (angle == 135 ? new(halfText + 10, 44, 0) : new Vector3(halfText - 21, -44, 0));
    }

    /// <summary>Where the line leaves the button, and which way. The button's corners are cut unevenly.</summary>
    static (Vector2 Offset, float? Angle) Exit(Vector2 toDot, Vector2 half)
    {
        var (a, b) = (half.X, half.Y);
        // For a button with half size 50 by 30 and a dot at (120, 10), the sides are (1, 0): the
        // line leaves at (49, 0), at 45 degrees.
        return (Side(toDot.X, a), Side(toDot.Y, b)) switch
        {
            (1, 1) => (new(a - 24, b - 24), 45),
            (1, -1) => (new(a - 6, 6 - b), -45),
            (1, 0) => (new(a - 1, 0), toDot.Y > 0 ? 45 : -45),
            (-1, 1) => (new(6 - a, b - 6), 135),
            (-1, -1) => (new(24 - a, 24 - b), -135),
            (-1, 0) => (new(1 - a, 0), toDot.Y > 0 ? 135 : -135),
            (0, 1) => (new(0, b - 1), toDot.X > 0 ? 45 : 135),
            (0, -1) => (new(0, 1 - b), toDot.X > 0 ? -45 : -135),
            _ => (Vector2.Zero, null),
        };

        static int Side(float distance, float reach) => Math.Abs(distance) > reach ? Math.Sign(distance) : 0;
    }

    void LayOutLines()
    {
        Vector3 start = line1.Node.LocalPosition,
            gap = dot.LocalPosition - start,
            size = Vector3.Abs(gap);
        // The slant covers the shorter side of the gap and line2 the rest. A gap of (100, 30)
        // gives line1 a width of 42 and line2 a width of 70, lying flat from (29, 30).
        float slant = Math.Min(size.X, size.Y);
        line1.Width = (int)(slant * Diagonal);
        line2.Width = (int)Math.Abs(size.X - size.Y);
        Turn(line2, size.X > size.Y ? (gap.X >= 0 ? 0 : 180) : (gap.Y >= 0 ? 90 : -90));
        line2.Node.LocalPosition =
            start + new Vector3(Maths.Sign(gap.X) * slant - 1, Maths.Sign(gap.Y) * slant, gap.Z);
    }

    public void SetActiveButton(Node? active) => button = active;

    public void SetTarget(Node? point)
    {
        target = point;
        FadeIn();
    }
}
