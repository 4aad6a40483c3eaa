namespace Darodo.Racing;

/// <summary>The way of one shot, searched frame by frame. Whatever each search needs is made once.</summary>
public sealed class ShotPath(Predicate<Node> stops)
{
    const float IntoSurface = 0.01f; // metres

    readonly List<Collider> around = [];
    Vector3 sweptTo;

    public void Begin(Vector3 from) => sweptTo = from;

    /// <summary>Finds the first thing that stops the shot on its way since the last sweep.</summary>
    public bool Sweep(Vector3 to, int mask, bool triggers, out RayHit hit)
    {
        var from = sweptTo;
        sweptTo = to;
        // A ray does not see what it starts in: who touches the muzzle, or has driven over the shot since then.
        Physics.FindInSphere(from, 0, around, mask, triggers);
        foreach (var collider in around)
        {
            hit = new(collider, from, (from - to).Unit(), 0);
            if (Hits.VictimOf(collider.Node) is not null && stops(collider.Node))
                return true;
        }
        while (Physics.CastLine(from, to, out hit, mask, triggers))
        {
            if (stops(hit.Node))
                return true;
            from = hit.Point + (to - hit.Point).Limited(IntoSurface);
        }
        return false;
    }
}
