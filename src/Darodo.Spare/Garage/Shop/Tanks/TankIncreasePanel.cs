namespace Darodo.Spare;

/// <summary>Shows what the fuel tank will hold once its pending enlargement is applied.</summary>
public sealed class TankIncreasePanel : Component
{
    public Label l_tankCapacity = null!;

    protected override void OnEnabled() =>
        l_tankCapacity.Text = $"{Fuel2.MaxAmount + GlobalClass.Instance.tankIncrease}";
}
