namespace Darodo.Engine;

/// <summary>A ribbon from the node back along the way it came. Switching it off and on starts it afresh.</summary>
public sealed class Trail : Ribbon
{
    readonly List<(Vector3 Position, float Time)> marks = []; // oldest first

    public Trail() => EndColor = Color.White.WithAlpha(0);

    /// <summary>How long the way stays visible, in game seconds.</summary>
    public float Seconds { get; set; } = 0.5f;

    /// <summary>The least distance between two points, in metres.</summary>
    public float Spacing { get; set; } = 0.2f;

    /// <summary>Forgets the way so far; call it after a jump.</summary>
    public void Clear() => marks.Clear();

    protected override void OnDisabled()
    {
        Clear();
        base.OnDisabled();
    }

    protected override void OnLateFrame()
    {
        var position = Node.DrawPosition;
        if (marks.Count == 0 || Vector3.Distance(marks[^1].Position, position) >= Spacing)
            marks.Add((position, Clock.Now));
        // One expired mark is kept, so that the tail can slide away from it rather than jump.
        while (marks.Count > 1 && marks[1].Time <= Clock.Now - Seconds)
            marks.RemoveAt(0);
        if (marks.Count == 1 && marks[0].Time <= Clock.Now - Seconds)
            marks[0] = (position, Clock.Now);
    }

    private protected override void Trace(List<Vector3> points, in Matrix4x4 localToWorld)
    {
        if (marks.Count == 0)
            return;
        if (marks[^1].Position != localToWorld.Translation)
            points.Add(localToWorld.Translation);
        for (int i = marks.Count - 1; i > 0; i--)
            points.Add(marks[i].Position);
        var (tail, next) = (marks[0], marks[Math.Min(1, marks.Count - 1)]);
        points.Add(
            Maths.Lerp(tail.Position, next.Position, Maths.Unlerp(tail.Time, next.Time, Clock.Now - Seconds))
        );
    }
}
