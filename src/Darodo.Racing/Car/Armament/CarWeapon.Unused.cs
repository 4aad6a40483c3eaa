/*
 * Changes both slots' aim lists, by adding one car or by choosing cars by index; a null index list
 * leaves no targets.
 */
namespace Darodo.Racing;

public sealed partial class CarWeapon
{
    public bool showAimForPlayer = true;

    public void EnlargeAimList(CarInfo car)
    {
        FrontWeapon.AddCarToAimList(car);
        BackWeapon.AddCarToAimList(car);
    }

    /// <summary>Aims only at the cars with these indices.</summary>
    public void ResetAimStackByActuals(IReadOnlyList<int>? actuals) =>
        AimAt(OtherCars.Where(car => actuals?.Contains(car.carInfoIndex) == true));
}
