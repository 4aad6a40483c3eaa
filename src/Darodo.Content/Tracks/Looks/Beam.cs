namespace Darodo.Content;

/// <summary>A shaft of light in the haze, brightest near its start, seen from up to <paramref name="Reach"/> metres away.</summary>
readonly record struct Beam(Vector3 From, Vector3 To, Color Color, float Radius, float Reach);
