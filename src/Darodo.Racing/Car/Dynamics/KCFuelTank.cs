namespace Darodo.Racing;

/// <summary>Marks a fuel tank, whose collider does not count towards the car's size.</summary>
public sealed class KCFuelTank : Component;
