/*
 * Accepts the tuning window's three calls and does nothing in any of them.
 */
namespace Darodo.Game;

/// <summary>The developers' tuning window.</summary>
public sealed class CarModification : Component
{
    // TODO(devtools)
    public void f_btnCancel() { }

    public void ResetNewCar(string car) { }

    public void loadCarDataSavedProprietes() { }
}
