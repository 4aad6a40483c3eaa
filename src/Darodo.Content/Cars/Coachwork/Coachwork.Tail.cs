namespace Darodo.Content;

// Dressing for the tail, which is all that a driver sees of the car in a race.
sealed partial class Coachwork
{
    /// <summary>Warning stripes that point up the centre line.</summary>
    public void Chevrons(float low, float high, int count, float pitch, Trim ground, Trim stripes)
    {
        Mark(Aspect.Rear, Oblong(-1, low, count * pitch, high), ground);
        Slashes(Aspect.Rear, pitch / 3, low, high, count, pitch, stripes);
    }

    public void MudFlaps(float top, Trim trim)
    {
        var hub = stance.Hub(3);
        var place = new Vector3(hub.X, top / 2 + 0.06f, hub.Z - stance.RearRadius - 0.14f);
        Fit(Shapes.Box(stance.TyreWidth + 0.04f, top - 0.12f, 0.02f).Turned(pitch: 10).Moved(place), trim);
    }

    /// <summary>A tube bent round the tail, on two stays.</summary>
    public void NerfBar(float y, float halfWidth, Trim trim)
    {
        float z = OnRear(0, y).Z - 0.1f;
        Fit(Pipe(0.026f, new(0, y, z), new(halfWidth, y, z), new(halfWidth, y, z + 0.35f)), trim);
    }

    /// <summary>Something strapped to the tail: a can, a crate or a parachute.</summary>
    public void Pack(float x, float y, float width, float height, Trim trim)
    {
        var place = OnRear(x, y) + Direction.Back * 0.05f;
        FitOne(Block(width, height, 0.16f).Moved(place), trim, mirrored: x > 0);
        if (fine.Close)
            FitOne(
                (Shapes.Box(width + 0.01f, 0.03f, 0.17f) + Shapes.Box(0.03f, height + 0.01f, 0.17f)).Moved(
                    place
                ),
                Trim.Plastic,
                mirrored: x > 0
            );
    }

    /// <summary>A row of small lights along the back of the roof.</summary>
    public void MarkerLights(int pairs, Trim lens)
    {
        float z = cabin!.Roof.Rear + 0.04f;
        for (int i = 0; i < pairs && fine.Close; i++)
            Fit(
                Shapes.Box(0.11f, 0.045f, 0.06f).Moved(OnTop(0.075f + i * 0.15f, z) + Direction.Up * 0.015f),
                lens
            );
    }
}
