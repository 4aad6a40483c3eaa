/*
 * Keeps a list of the renderers whose bounds touch its box, and switches them on and off or hands
 * them to a culling camera. The list is made one frame after the start. The routines go through
 * WhenSetUp, which gives a missing list a frame to appear before it acts.
 */
namespace Darodo.Developer;

/// <summary>An area that finds its own renderers: those under "CullingObjects" that overlap it.</summary>
public sealed class CullingArea_Auto : CullingBox
{
    public List<CullingAreaSettings_Auto> areaList = [];

    List<Renderer>? myRenderers;
    int lastTotalRenderers;

    public static bool BoundsHitSomeWhere(Bounds first, Bounds second) => first.Overlaps(second);

    public void SetupVars(bool forceRecalculate)
    {
        if (Find.Named("CullingObjects") is not { } root)
        {
            TqDebug.LogError("There is no object -CullingObjects-: the culling set-up failed.");
            return;
        }
        var all = root.GetAllBelow<Renderer>();
        // Only the total is compared, so a scene that changed but kept its count needs
        // forceRecalculate.
        if (!forceRecalculate && myRenderers != null && all.Count == lastTotalRenderers)
            return;
        lastTotalRenderers = all.Count;
        var box = Bounds.Around(Node.Position, Node.LocalScale);
        myRenderers = all.FindAll(renderer => BoundsHitSomeWhere(renderer.Bounds, box));
    }

    /// <summary>
    /// Gives -1 before the set-up, and 0 for an area that found nothing.
    /// </summary>
    public int GetObjectCount() => myRenderers?.Count ?? -1;

    public IEnumerable<Wait> GetHideRenderers(MyCustomIENumeratorOutput output) =>
        WhenSetUp(() => output.SetOutput(myRenderers));

    /// <summary>
    /// Hands over the same list as for hiding; the caller decides what to do with it.
    /// </summary>
    public IEnumerable<Wait> GetShowRenderers(MyCustomIENumeratorOutput output) => GetHideRenderers(output);

    public IEnumerable<Wait> DoHideRenderers() =>
        WhenSetUp(() => myRenderers?.ForEach(renderer => renderer.Enabled = false));

    public IEnumerable<Wait> DoShowRenderers() =>
        WhenSetUp(() => myRenderers?.ForEach(renderer => renderer.Enabled = true));

    protected override void OnStart() => StartRoutine(SetUpNextFrame());

    IEnumerable<Wait> SetUpNextFrame()
    {
        yield return Wait.Frame;
        SetupVars(forceRecalculate: true);
    }

    IEnumerable<Wait> WhenSetUp(Action then)
    {
        if (myRenderers is null)
        {
            // Outside developer mode the list is left to SetUpNextFrame. It may still be null
            // after the wait, which the actions passed in allow for.
            if (App.IsDeveloper)
                SetupVars(forceRecalculate: false);
            yield return Wait.Frame;
        }
        then();
    }
}
