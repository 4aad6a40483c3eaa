/*
 * Gathers the renderers one frame after start and switches their Enabled flags as a set. Request
 * compares the wish with isVisible and starts a routine that ends in ShowWhenSetUp, where
 * isVisible and the flags change together. While the list is still null, Request starts a routine
 * even for an unchanged state.
 */
namespace Darodo.Developer;

/// <summary>The renderers on and below its node, shown and hidden together.</summary>
public sealed class CullingGroup_Manual : Component
{
    List<Renderer>? myRenderers;

    public bool isVisible { get; private set; } = true;

    public void SetupVars()
    {
        var found = Node.GetAllBelow<Renderer>();
        if (found.Count == myRenderers?.Count)
            return;
        myRenderers = found;
        // The first renderer speaks for the group, and an empty group counts as visible.
        isVisible = found is [] or [{ Enabled: true }, ..];
    }

    public IEnumerable<Wait> StartCulling() => ShowWhenSetUp(false);

    public IEnumerable<Wait> StopCulling() => ShowWhenSetUp(true);

    /// <summary>Cheap enough for every frame: it starts a routine only when something is to change.</summary>
    public void Request(bool visible)
    {
        if (visible != isVisible || myRenderers is null)
            StartRoutine(visible ? StopCulling() : StartCulling());
    }

    protected override void OnStart() => StartRoutine(SetUpNextFrame());

    IEnumerable<Wait> SetUpNextFrame()
    {
        yield return Wait.Frame;
        SetupVars();
    }

    IEnumerable<Wait> ShowWhenSetUp(bool visible)
    {
        if (myRenderers is null)
        {
            if (App.IsDeveloper)
                SetupVars();
            // Gives SetUpNextFrame a frame to fill the list; if it is still null, the routine ends
            // without a change.
            yield return Wait.Frame;
        }
        if (myRenderers is null || visible == isVisible)
            yield break;
        isVisible = visible;
        foreach (var renderer in myRenderers)
            renderer.IfAlive()?.Enabled = visible;
    }
}
