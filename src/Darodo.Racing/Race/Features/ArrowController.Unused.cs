/*
 * Measures how far a target is from straight behind the car.
 */
namespace Darodo.Racing;

public sealed partial class ArrowController
{
    public float GetAngle(Node target) => Vectors.Angle(GetDirectionToEnemy(target), -parentTransform.Forward);
}
