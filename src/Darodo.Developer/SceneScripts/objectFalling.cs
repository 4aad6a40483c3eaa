/*
 * Each physics step moves the node by writing its position. A ray that finds something within 2
 * units below ends the fall and sets the hops going; while isReflection is set, the hop's height
 * replaces the fallen one.
 */
namespace Darodo.Developer;

/// <summary>Fakes a fall, and then ever lower hops along x.</summary>
public sealed class objectFalling : Component
{
    public float _gravity = -9.81f;
    public float mass = 1;
    public bool isActive = true;
    public bool isGravity = true;
    public bool isAcceleration = true;
    public bool isReflection = true;
    public float harmonicsScale = 400;

    float acceleration;

    protected override void OnPhysicsStep()
    {
        if (!isActive)
            return;
        var position = Node.Position;
        if (Physics.CastRay(position, Direction.Down, 2))
        {
            isGravity = false;
            isReflection = true;
        }
        if (isAcceleration)
            acceleration = MathF.Max(acceleration - 0.3f, mass * _gravity);
        if (isGravity)
            position.Y += (_gravity + acceleration) * Clock.StepLength;
        if (isReflection)
        {
            // Loses about 2.6 at 400 and nearly nothing close to 1, so it levels off there.
            harmonicsScale -= MathF.Log10(harmonicsScale);
            position.Y = Clock.StepLength * harmonicsScale * MathF.Abs(MathF.Cos(position.X / 1.5f));
            position.X += 0.05f;
        }
        Node.Position = position;
    }
}
