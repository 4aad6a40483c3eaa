namespace Darodo.Racing;

public sealed partial class CarHandler
{
    /// <param name="material">None restores the car's own.</param>
    public void ResetPhysicsMaterial(SurfaceMaterial? material) =>
        carCollider.Surface = material ?? initialMaterial;

    /// <summary>Caps the throttle until <see cref="UnfixMotorInput"/>. An immortal car is not affected.</summary>
    public void KeepMotorInputFixed(float fixedValue)
    {
        if (!carInfo.IsImmortal)
            kcCarController?.KeepMotorInputFixed(fixedValue);
    }
}
