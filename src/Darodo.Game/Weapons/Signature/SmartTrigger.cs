namespace Darodo.Game;

/// <summary>The damage trigger of a roadside wall.</summary>
public sealed class SmartTrigger : Component
{
    // TODO(signature): everything but what the explosion effect needs.
    public int exceptionCarID = -1;
}
