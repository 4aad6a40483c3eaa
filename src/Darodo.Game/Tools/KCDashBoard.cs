namespace Darodo.Game;

/// <summary>Dials and warning lights for tuning a car.</summary>
public sealed class KCDashBoard : Component
{
    public KCCarController? carController; // TODO
}
