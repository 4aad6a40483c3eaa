namespace Darodo.Engine;

/// <summary>A corner of a <see cref="Shape"/>.</summary>
public record struct ShapeVertex(Vector3 Position, Vector3 Normal, Vector2 Uv, Color Color);
