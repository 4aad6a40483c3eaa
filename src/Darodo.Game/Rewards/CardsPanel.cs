namespace Darodo.Game;

/// <summary>The pick-a-card screen after a race.</summary>
public sealed partial class CardsPanel : Component
{
    // TODO(results)
}
