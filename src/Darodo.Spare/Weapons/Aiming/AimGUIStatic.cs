/*
 * Casts a ray each frame from the player's view point, turns the distance into a size and a
 * height, and passes both to Resize and Translate. OnStart looks the view point up once and
 * removes the component if there is none.
 */
namespace Darodo.Spare;

/// <summary>A fixed crosshair that grows as whatever lies straight ahead of the player's car comes nearer.</summary>
public sealed class AimGUIStatic : AimGUIBase
{
    public static AimGUIStatic? instance { get; private set; }

    public Vector3 maxSize = new(0.03f, 0.03f, 0);
    public Vector3 minSize;
    public Vector3 centerPosition = new(0.5f, 0, 0);
    public Vector2 aimMoveMinMax = new(0.48f, 0.55f); // its lowest and highest place
    public float timeToResize = 20;

    Node? carPlayerViewPoint;

    protected override void OnCreated() => instance = this;

    protected override void OnStart()
    {
        carPlayerViewPoint = Find.Tagged(Tags.Player)?.Child("ViewPoint");
        if (carPlayerViewPoint is null)
            Destroy();
    }

    protected override void OnFrame()
    {
        if (GlobalClass.Instance.isPause || carPlayerViewPoint.IfAlive() is not { } eye)
            return;
        var size = minSize;
        // At the default limits a hit at 50 m gives 0.02, and one nearer than about 33 m is held
        // at 0.03. A miss keeps minSize.
        if (Physics.CastRay(eye.Position, eye.Forward, out var hit))
            size = Vector3.Clamp(new(1 / hit.Distance), minSize, maxSize) with { Z = 0 };
        // The ends are swapped so that a larger crosshair sits lower: size 0.03 gives 0.48, size 0
        // gives 0.55.
        centerPosition.Y = Maths.Lerp(
            aimMoveMinMax.Y,
            aimMoveMinMax.X,
            Maths.Unlerp(minSize.Y, maxSize.Y, size.Y)
        );
        Resize(Node.LocalScale, size, timeToResize);
        Translate(Node.LocalPosition, centerPosition, timeToResize);
    }

    protected override void OnDestroyed()
    {
        // A newer instance may have taken the place already, and must keep it.
        if (instance == this)
            instance = null;
        TqDebug.Log("AimGUIStatic detroyed");
    }
}
