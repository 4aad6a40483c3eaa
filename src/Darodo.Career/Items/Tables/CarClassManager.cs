/*
 * Keeps the class records that Items.ReadCarClasses feeds in, in an array indexed by the car's
 * number, so that a lookup needs no search. A second row for the same car replaces the first.
 */
namespace Darodo.Career;

/// <summary>The class record of every car; all zero for a car that the table does not list.</summary>
public sealed class CarClassManager
{
    public readonly CarClassInfo[] carClassData = new CarClassInfo[Enum.GetValues<CarIDs>().Length];

    public void AddCarClassInformation(
        int carId,
        int carClass,
        int subClass,
        int baseLevelOffset,
        int maxLevel,
        int materialsPreset,
        int expTablePreset
    )
    {
        // Adding rejects an id outside the array, whereas GetCarClassInfo answers one with an
        // all-zero record.
        if (carId < 0 || carId >= carClassData.Length)
            throw new InvalidDataException($"A class row names car {carId}, which does not exist");
        carClassData[carId] = new(
            (CarIDs)carId,
            carClass,
            subClass,
            baseLevelOffset,
            maxLevel,
            materialsPreset,
            expTablePreset
        );
    }

    public CarClassInfo GetCarClassInfo(CarIDs car) => carClassData.ElementAtOrDefault((int)car);
}
