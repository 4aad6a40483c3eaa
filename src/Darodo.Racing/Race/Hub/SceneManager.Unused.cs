/*
 * Answers small questions about the race; the distance queries measure from the player and give 0
 * for an index that is no car.
 */
namespace Darodo.Racing;

public sealed partial class SceneManager
{
    public int ActiveCars => activeCars;

    public CarHandler GetCarControl() => playerCarHandler;

    public void SetActiveScript(bool b) => IsActive = b;

    public float GetRelativeUniformDistance(int id) =>
        IsCar(id) ? GetCarUniformDistance(id) - GetCarUniformDistance(0) : 0;

    public float SqrDistanceFromPLayer(int id) =>
        IsCar(id) ? Vector3.DistanceSquared(carsInScene[id].Position, PlayerCar.Position) : 0;
}
