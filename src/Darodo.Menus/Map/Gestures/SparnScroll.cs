/*
 * Lays out a row of items around a middle point and scrolls it by drag, wheel or selection. While
 * held, the row follows the pointer directly; otherwise Coast lets the speed fade and eases
 * displacement towards target_displacement. Init must run once the items are set, because placing
 * and limits rest on the spacing it measures. The selection follows the nearest item while
 * mustSearchForSelected is set, and CenterTo clears that flag.
 */
namespace Darodo.Menus;

/// <summary>A carousel whose middle item is enlarged. Its inertia and its spring are per frame.</summary>
public sealed class SparnScroll : Dragger
{
    const float RestingSpeed = 0.1f;

    public Node[] items = [];
    public float distAdditional = 40;

    /// <summary>Items nearer to the middle than this grow.</summary>
    public float distToScale = 400;
    public float scaleMin = 1;
    public float scaleMax = 2;

    /// <summary>How far the outer items make way for the enlarged one.</summary>
    public float displacementFromCenter = 220;
    public float v_coef = 0.8f;
    public float spring_coef = 0.1f;
    public bool centerToSelected;

    float displacement;
    float target_displacement;
    float distBetweenElements;
    float vx;
    float rightMargin;
    int selectedItem;
    bool mustCenter;
    bool mustSearchForSelected = true;

    public int GetSelectedItem() => selectedItem;

    public void Init()
    {
        if (items is [var first, ..])
            distBetweenElements = distAdditional + first.Require<Widget>().Width;
        UpdateItems();
        FindMargins();
    }

    /// <summary>
    /// With the target at 0, five items 300 apart give -1200, the displacement that puts the last
    /// one in the middle.
    /// </summary>
    public void FindMargins() =>
        rightMargin = -(distBetweenElements * (items.Length - 1) + target_displacement);

    public void CenterTo(int id)
    {
        mustSearchForSelected = false;
        target_displacement = -distBetweenElements * id;
    }

    /// <summary>
    /// Needs at least one item, since Math.Clamp throws when the upper bound is below the lower.
    /// </summary>
    public void Select(int id) => CenterTo(selectedItem = Math.Clamp(id, 0, items.Length - 1));

    public void UpdateItems()
    {
        for (int i = 0; i < items.Length; i++)
            UpdateItemPos(i, displacement, items[i]);
    }

    public float UpdateItemPos(int id, float t_displacement, Node? item)
    {
        float place = distBetweenElements * id + t_displacement;
        if (item is null)
            return place;
        // With the default values, an item at place 200 has away 0.5, so its scale is 1.5 and it
        // is pushed out by 110 to x = 310. From 400 on, the scale is 1 and the push the full 220.
        float away = MathF.Min(1, MathF.Abs(place) / distToScale);
        float scale = away < 1 ? float.Lerp(scaleMax, scaleMin, away) : 1;
        float x = place + MathF.CopySign(away * displacementFromCenter, place);
        item.LocalPosition = item.LocalPosition with { X = x };
        item.LocalScale = new(scale, scale, 1);
        return x;
    }

    /// <summary>
    /// Compares the selected item with its neighbours only, so one call moves the selection by one
    /// step at most. It reads the items' positions, so UpdateItems must run first.
    /// </summary>
    public void UpdateSelection()
    {
        if (selectedItem > 0 && Distance(selectedItem - 1) < Distance(selectedItem))
            selectedItem--;
        if (selectedItem < items.Length - 1 && Distance(selectedItem + 1) < Distance(selectedItem))
            selectedItem++;
    }

    protected override void Press(Vector2 pos)
    {
        base.Press(pos);
        // Resumes the search that CenterTo stopped, so that the drag can change the selection.
        mustSearchForSelected |= centerToSelected;
    }

    protected override void Release(Vector2 pos)
    {
        base.Release(pos);
        mustCenter |= centerToSelected;
    }

    protected override void Wheel(int step) => Select(selectedItem + step);

    protected override void OnFrame()
    {
        base.OnFrame();
        // A held row is not clamped; Coast brings it back within the limits after the release. vx
        // keeps the last delta as the speed to coast with.
        float next = IsMouseDown() ? target_displacement += vx = delta.X : Coast();
        if (next == displacement)
            return;
        displacement = next;
        UpdateItems();
        if (mustSearchForSelected)
            UpdateSelection();
    }

    float Distance(int id) => items[id].LocalPosition.LengthSquared();

    float Coast()
    {
        // At 0.8 a speed of 10 becomes 8, then 6.4. Centring waits until it is below RestingSpeed,
        // and CenterTo then replaces the target with the selected item's place.
        vx *= v_coef;
        if (mustCenter && MathF.Abs(vx) < RestingSpeed)
        {
            mustCenter = false;
            vx = 0;
            CenterTo(selectedItem);
        }
        target_displacement = Maths.Clamp(target_displacement + vx, rightMargin, 0);
        return float.Lerp(displacement, target_displacement, spring_coef);
    }
}
