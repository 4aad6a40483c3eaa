namespace Darodo.Developer;

/// <summary>A developer's button that fills the fuel tank.</summary>
public sealed class DebugRefill : Component
{
    protected override void OnClicked() => Fuel2.Refill();
}
