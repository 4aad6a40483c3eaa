namespace Darodo.Content;

/// <summary>Smoke or steam that rises from an opening of about this radius.</summary>
readonly record struct Plume(Vector3 Position, Color Color, float Radius);
