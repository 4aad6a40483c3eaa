namespace Darodo.Racing;

/// <summary>Marks the nitro control; nitro itself is fired by a swipe or a key.</summary>
public sealed class GUINitro : Component;
