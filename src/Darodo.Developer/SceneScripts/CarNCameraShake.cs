/*
 * Shakes up to two parts by moving each toward a new random point near its rest position every
 * frame. Init finds the rigid body and records the rest positions, and until it has found a body
 * OnFrame does nothing. The body's speed then sets one strength from 0 to 1 for both parts.
 */
namespace Darodo.Developer;

/// <summary>Rattles a car's camera target and its body, the more the faster it goes. Its owner calls <see cref="Init"/>.</summary>
public sealed class CarNCameraShake : Component
{
    public Node? cameraTarget;
    public bool cameraIsShaking;
    public Vector3 cameraOffset;
    public float cameraDumping;
    public Node? carCase;
    public bool carIsShaking;
    public Vector3 carOffset;
    public float carDumping;
    public float maxCalcSpeed = 70; // m/s of the full rattle

    Vector3 cameraInitPos;
    Vector3 carInitPos;
    RigidBody? rigid;

    public void Init()
    {
        rigid = cameraTarget?.Root.Get<RigidBody>() ?? carCase?.Root.Get<RigidBody>();
        cameraInitPos = cameraTarget?.LocalPosition ?? default;
        carInitPos = carCase?.LocalPosition ?? default;
    }

    protected override void OnFrame()
    {
        if (rigid is null)
            return;
        // At 35 m/s with a maximum of 70 the strength is 0.5. The lower bound keeps a zero maximum
        // from dividing by zero.
        float strength = Maths.Saturate(rigid.Velocity.Length() / MathF.Max(maxCalcSpeed, 0.001f));
        if (cameraIsShaking && cameraTarget is not null)
            Rattle(cameraTarget, cameraInitPos, cameraOffset * strength, cameraDumping * strength);
        if (carIsShaking && carCase is not null)
            Rattle(carCase, carInitPos, carOffset * strength, carDumping * strength);
    }

    static void Rattle(Node part, Vector3 rest, Vector3 reach, float rate)
    {
        Vector3 chance = new(Rng.Float(-1, 1), Rng.Float(-1, 1), Rng.Float(-1, 1));
        // The goal is measured from rest, not from the current place, so random steps cannot add
        // up to a drift.
        part.LocalPosition = Maths.Lerp(part.LocalPosition, rest + chance * reach, rate * Clock.Delta);
    }
}
