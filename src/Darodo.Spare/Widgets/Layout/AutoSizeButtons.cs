/*
 * Sets a button's width and horizontal offset once, in the first physics step after start. Width
 * comes first, because the offset is reckoned from it.
 */
namespace Darodo.Spare;

/// <summary>Sizes a pinned button to a share of the screen's width, and puts it in the corner or beside its neighbour.</summary>
public sealed class AutoSizeButtons : Component
{
    public float share = 0.2f;
    public float distance = 20;
    public int minWidth;
    public Sprite? sRelativeButton;

    bool fix;

    protected override void OnStart() => fix = true;

    protected override void OnPhysicsStep()
    {
        if (!fix)
            return;
        fix = false;
        float screenWidth = MathF.Floor(WidgetRoot.VirtualWidth);
        var sprite = Node.Require<Sprite>();
        var anchor = Node.Require<Pin>();
        // On a screen 1000 wide, the defaults ask for 200 - 20 = 180, unless minWidth is more.
        sprite.Fix(Axis.Horizontal, Math.Max((int)(screenWidth * share - distance), minWidth));
        float gap = sRelativeButton is null ? distance / 2 : distance + sRelativeButton.Width / 2f;
        float sign = anchor.Side is Pivot.BottomLeft or Pivot.TopLeft ? 1 : -1;
        float start = sRelativeButton?.Node.Require<Pin>().RelativeOffset.X ?? 0;
        anchor.Own = sprite.Pivot;
        // The offset is a share of the screen: without a neighbour, 180 wide gives (10 + 90) /
        // 1000 = 0.1, negative for pins not on the left.
        anchor.RelativeOffset = anchor.RelativeOffset with
        {
            X = start + sign * (gap + sprite.Width / 2f) / screenWidth,
        };
    }
}
