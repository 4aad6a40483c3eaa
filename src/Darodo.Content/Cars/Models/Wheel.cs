namespace Darodo.Content;

/// <summary>A wheel's style.</summary>
readonly record struct Wheel(Spoke Spoke, int Spokes, Tyre Tyre, bool Spiked = false);
