namespace Darodo.Content;

/// <summary>A light that is baked into the scenery out to <paramref name="Range"/>, and seen as a glow of radius <paramref name="Halo"/>.</summary>
readonly record struct Lamp(Vector3 Position, Color Color, float Range, float Halo);
