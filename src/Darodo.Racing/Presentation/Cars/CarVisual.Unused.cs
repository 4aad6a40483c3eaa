/*
 * Sets isActive as given, so true lets OnFrame work and false stops it.
 */
namespace Darodo.Racing;

public sealed partial class CarVisual
{
    public void PauseCar(bool running) => isActive = running;
}
