namespace Darodo.Engine;

/// <summary>One place where two colliders touch. The normal points towards whoever is told of it.</summary>
public readonly record struct ContactPoint(Vector3 Position, Vector3 Normal);
