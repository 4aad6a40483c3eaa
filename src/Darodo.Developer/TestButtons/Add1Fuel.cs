namespace Darodo.Developer;

/// <summary>A tester's button that adds a unit of fuel.</summary>
public sealed class Add1Fuel : Component
{
    protected override void OnClicked() => Fuel2.RefillTank(1);
}
