/*
 * Gives each jet a new random y scale fps times a second, counted from the moment of enabling. The
 * jets are switched on and off together with the component.
 */
namespace Darodo.Racing;

/// <summary>Makes the nitro's jets flicker in length.</summary>
public sealed class NitroStreamController : Component
{
    /// <summary>Each points along its own y axis.</summary>
    public List<Node> objects = [];
    public Vector3 minScale;
    public Vector3 maxScale;
    public int fps;

    int previousFrame;
    float timePassed;

    protected override void OnEnabled()
    {
        previousFrame = 0;
        timePassed = 0;
        objects.ForEach(static jet => jet.Active = true);
    }

    protected override void OnDisabled() => objects.ForEach(static jet => jet.Active = false);

    protected override void OnFrame()
    {
        timePassed += Clock.Delta;
        // At 10 fps, 0.25 seconds gives frame 2. Comparing numbers means a slow frame that skips
        // several still causes one change, and an fps of 0 causes none.
        int frame = (int)(timePassed * fps);
        if (frame == previousFrame)
            return;
        previousFrame = frame;
        // Only y is drawn at random; x and z keep the jet's own scale.
        foreach (var jet in objects)
            jet.LocalScale = jet.LocalScale with { Y = Rng.Float(minScale.Y, maxScale.Y) };
    }
}
