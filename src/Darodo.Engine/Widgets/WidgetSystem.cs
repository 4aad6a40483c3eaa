/*
 * Keeps the enabled roots sorted by depth, front first, and answers which node lies under a screen
 * point. Roots add and remove themselves as they are enabled and disabled. Each frame the tracker
 * is updated before the key clicker.
 */
namespace Darodo.Engine;

/// <summary>Knows the live roots, and feeds them the pointer.</summary>
sealed class WidgetSystem : WorldSystem
{
    readonly List<WidgetRoot> roots = [];
    readonly List<Placed> hitBoxes = [];

    readonly KeyClicker keys;

    public WidgetSystem()
    {
        Tracker = new(this);
        keys = new(this);
    }

    public static WidgetSystem Current => World.Current.Get<WidgetSystem>();

    public PointerTracker Tracker { get; }

    /// <summary>From the front to the back.</summary>
    public IReadOnlyList<WidgetRoot> Roots => roots;

    /// <summary>
    /// With no deeper root the search gives -1, so the index is 0. Adding depth 3 to 5, 3, 1
    /// inserts at 1, ahead of its equal.
    /// </summary>
    public void Add(WidgetRoot root) =>
        roots.Insert(roots.FindLastIndex(other => other.Depth > root.Depth) + 1, root);

    public void Remove(WidgetRoot root) => roots.Remove(root);

    public override void BeginFrame()
    {
        PictureSheet.NextFrame();
        Tracker.Update();
        keys.Update();
    }

    public override void SceneUnloaded() => PictureSheet.LeaveScene();

    /// <summary>The node of the topmost enabled hit box at a point of the screen.</summary>
    public Node? Pick(Vector2 screenPoint)
    {
        foreach (var root in roots)
        {
            if (!root.IsShown)
                continue;
            var ray = root.RayThrough(screenPoint);
            Placed.Collect<HitBox>(root, hitBoxes);
            // Runs backwards because later entries lie in front.
            for (int i = hitBoxes.Count - 1; i >= 0; i--)
                if (Hits(hitBoxes[i], ray))
                    return hitBoxes[i].Item!.Node;
        }
        return null;
    }

    /// <summary>
    /// The clip is in root space, so the point is transformed back; no clip passes.
    /// </summary>
    static bool Hits(in Placed box, Ray ray) =>
        WidgetRoot.OnPlane(ray, box.ToRoot) is { } point
        && ((HitBox)box.Item!).Area.Contains(point)
        && box.Clip?.Contains(Vector2.Transform(point, box.ToRoot)) != false;
}
