/*
 * Keeps the gate's current text and writes it to the screen's material. OnCreated collects the
 * renderers under the node's parent and hides them; it must run before ChangeScreenState, which
 * shows them for Finish and hides them on a change to another state.
 */
namespace Darodo.Racing;

/// <summary>The screen on the gate. It and everything beside it are shown only for the finish.</summary>
public sealed class GateScreenChanger : Component
{
    /// <summary>
    /// The number of each state goes to the material as _Step, Finish as 1 for example, so the
    /// order matters.
    /// </summary>
    public enum GateText
    {
        Start,
        Finish,
        HurryUp,
        LastLap,
    }

    const int TextMaterial = 2;
    const string Step = "_Step";

    Material gMaterial = null!;
    List<Renderer> renderers = [];

    public static GateScreenChanger? Instance { get; private set; }

    public GateText currentState { get; private set; }

    public void ChangeScreenState(GateText state)
    {
        if (state == currentState)
            return;
        currentState = state;
        if (gMaterial.Has(Step))
            gMaterial.Set(Step, (float)state);
        Visualize(state == GateText.Finish);
    }

    public void Visualize(bool b)
    {
        foreach (var renderer in renderers)
            renderer.Enabled = b;
    }

    protected override void OnCreated()
    {
        Instance = this;
        renderers = (Node.Parent ?? Node).GetAllBelow<Renderer>();
        gMaterial = Node.Require<Renderer>().Materials[TextMaterial];
        Visualize(false);
    }

    protected override void OnDestroyed() => Instance = null;
}
