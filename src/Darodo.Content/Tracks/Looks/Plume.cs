namespace Darodo.Content;

/// <summary>Smoke or steam that rises from an opening of about this radius, or a bank of mist that lies where it is.</summary>
readonly record struct Plume(Vector3 Position, Color Color, float Radius);
