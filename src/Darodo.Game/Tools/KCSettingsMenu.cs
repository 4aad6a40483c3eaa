namespace Darodo.Game;

/// <summary>The vehicle tuning window.</summary>
public sealed class KCSettingsMenu : Component
{
    // TODO(devtools): everything but what the race hub needs.
    public Node? selectedCar;
}
