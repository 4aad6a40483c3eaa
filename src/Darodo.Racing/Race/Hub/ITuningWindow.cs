namespace Darodo.Racing;

/// <summary>A window on the race's hub that changes the player's car while it is driven.</summary>
public interface ITuningWindow
{
    Node? selectedCar { set; }
}
