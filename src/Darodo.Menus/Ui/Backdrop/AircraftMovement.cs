namespace Darodo.Menus;

/// <summary>Flies its node across the sky, again and again.</summary>
public sealed class AircraftMovement : Component
{
    public Vector3 vVelocity = Vector3.UnitX; // world units a second

    /// <summary>The world x at which it starts over.</summary>
    public float limit = 1100;

    Vector3 vInitialPosition;

    protected override void OnStart()
    {
        vInitialPosition = Node.Position;
        TqDebug.Log(vInitialPosition);
    }

    protected override void OnFrame()
    {
        Node.Position += vVelocity * Clock.Delta;
        if (vVelocity.X > 0 ? Node.Position.X > limit : Node.Position.X < limit)
            Node.Position = vInitialPosition;
    }
}
