/*
 * Joins a fixed point of the showroom to the box that holds the figure. SetTarget gives the point,
 * SetText the figure, and OnLateFrame lays out the lines again as the camera moves: the slanted
 * one starts at the box's corner, the straight one at the dot. Enabling the component shows its
 * parts and disabling hides them; Hide alone leaves it enabled.
 */
namespace Darodo.Menus;

/// <summary>The callout from the selected part or weapon to its figure.</summary>
public sealed class LineIndicatorNB : Callout
{
    const int CornerInset = 7;
    const int Overlap = 2;

    public Label l_bullets = null!;
    public Vector3 targetPos;
    public bool hidden;

    TweenText Counter => field ??= l_points.Node.Require<TweenText>();

    public void SetTarget(Vector3 position)
    {
        targetPos = position;
        Show();
        FadeIn();
    }

    /// <param name="prevPoints">Above 0, the figure counts up from it.</param>
    public void SetText(string t_prefix, float value, string t_suffix, bool floor, float prevPoints)
    {
        var (prefix, suffix) = (t_prefix + " ", t_suffix.Length > 0 ? " " + t_suffix : "");
        if (prevPoints > 0)
        {
            Counter.prefix = prefix;
            Counter.suffix = suffix;
            Counter.floor = floor;
            (Counter.from, Counter.to) = (prevPoints, value);
            Counter.Restart();
            return;
        }
        // Stops a count that is still running, which could write over the text set below.
        Counter.Enabled = false;
        l_points.Text = prefix + Strings.shortenNumber(value, floor) + suffix;
    }

    /// <summary>0 hides the line.</summary>
    public void SetBullets(int bullets)
    {
        l_bullets.Text = $"{bullets}";
        l_bullets.Node.Active = bullets > 0;
    }

    public void Show() => SetShown(true);

    public void Hide() => SetShown(false);

    protected override void OnEnabled() => Show();

    protected override void OnDisabled() => Hide();

    protected override void OnLateFrame()
    {
        PlaceDot(targetPos);
        // The lower left corner of the text's background, moved inwards by CornerInset on both
        // axes.
        var corner =
            l_points.Node.LocalPosition
            + s_text_bg.Node.LocalPosition
            - new Vector3(s_text_bg.Size / 2 - new Vector2(CornerInset), 0);
        Vector3 toDot = dot.LocalPosition - corner,
            gap = Vector3.Abs(toDot);
        line1.Node.LocalPosition = corner;
        line2.Node.LocalPosition = dot.LocalPosition;
        // A gap of 120 by 50 gives line1 a width of 70 and line2 one of 70 + 2, the overlap
        // closing the joint.
        line1.Width = (int)(Math.Min(gap.X, gap.Y) * Diagonal);
        line2.Width = (int)Math.Abs(gap.X - gap.Y) + Overlap;

        // The dot is meant to lie below and to the left, but crosses over while the camera swings round.
        bool left = toDot.X <= 0,
            below = toDot.Y <= 0;
        Turn(line1, (left ? 135 : 45) * (below ? -1 : 1));
        // Runs from the dot back towards the box, so a dot on the left sends it right, at 0
        // degrees.
        Turn(line2, gap.X > gap.Y ? (left ? 0 : 180) : (below ? 90 : -90));
    }

    void SetShown(bool shown)
    {
        hidden = !shown;
        // OnDisabled also comes here, when some of the parts may already be destroyed.
        foreach (var part in Parts)
            part.IfAlive()?.Active = shown;
    }
}
