/*
 * Held keys become a step in local position each frame, scaled by two speeds. Contacts steer those
 * speeds: a beginning one may set either to 0, and the end of any contact restores both.
 */
#pragma warning disable CS8981 // an all lower-case name
namespace Darodo.Developer;

/// <summary>Moves a test object with W, A, S and D, and holds it on an axis along which it touches something.</summary>
public sealed class player : Component
{
    const float FreeForwardSpeed = 7;
    const float FreeSideSpeed = 4;
    const float Centred = 0.01f;

    public float forwardSpeed = FreeForwardSpeed;
    public float sideSpeed = FreeSideSpeed;

    protected override void OnFrame() =>
        Node.LocalPosition +=
            new Vector3(Axis(Key.W, Key.S) * forwardSpeed, 0, Axis(Key.A, Key.D) * sideSpeed) * Clock.Delta;

    protected override void OnContactBegan(Contact contact)
    {
        // Without points the mean below would divide by zero.
        if (contact.PointCount == 0)
            return;
        var sum = Vector3.Zero;
        for (int i = 0; i < contact.PointCount; i++)
            sum += contact[i].Position;
        var touch = Node.PointToLocal(sum / contact.PointCount);
        // On an unturned node a touch at (0.5, 0, 0) is 0.5 along Right, so movement along x stops
        // while z stays free.
        forwardSpeed = MathF.Abs(Vector3.Dot(touch, Node.Right)) <= Centred ? FreeForwardSpeed : 0;
        sideSpeed = MathF.Abs(Vector3.Dot(touch, Node.Forward)) <= Centred ? FreeSideSpeed : 0;
    }

    protected override void OnContactEnded(Contact contact) =>
        (forwardSpeed, sideSpeed) = (FreeForwardSpeed, FreeSideSpeed);

    static float Axis(Key less, Key more) => (Keyboard.Held(more) ? 1 : 0) - (Keyboard.Held(less) ? 1 : 0);
}
