/*
 * Renders cars as still pictures without running a race: Shoot goes through the models four times,
 * and each pass changes one thing, be it the car, the finish, the missing paint or the fitted
 * weapons. Picture holds the shared size, backdrop and detail, so that pictures can be compared
 * with each other, and Stock supplies the preset that each pass starts from.
 */
namespace Darodo.Playtest;

/// <summary>Every car in its stock paint, every model in one grey, the four finishes, and the most laden cars armed.</summary>
public sealed class CarGallery : IGallerySet
{
    static readonly CarIDs[] Laden =
    [
        CarIDs.StephaniePro,
        CarIDs.MountainPro,
        CarIDs.VendravoodooPro,
        CarIDs.HackerPro,
    ];

    public GalleryKind Kind => GalleryKind.Cars;

    public void Shoot(Playtester game, Album album)
    {
        // The car's number is padded to two digits, so that names sort in the order of the ids: 2
        // gives car-02, ahead of car-10.
        foreach (var car in CarModel.All.Select(model => model.Id))
            album.Add($"car-{(int)car:00}-{car}", Picture(car, Stock(car)));
        // Car and id_case stay the same throughout, so only the finish differs between these
        // pictures.
        foreach (var finish in Enum.GetValues<ColorPreset>().Where(finish => finish != ColorPreset.None))
            album.Add(
                $"finish-{finish}",
                Picture(CarIDs.Panthera, Stock(CarIDs.Panthera) with { id_case = 5, casePreset = finish })
            );
        // No paint is on offer without a finish, which leaves the body in primer.
        foreach (var car in CarModel.All.Where(model => !model.IsPro).Select(model => model.Id))
            album.Add(
                $"primer-{(int)car:00}-{car}",
                Picture(car, Stock(car) with { casePreset = ColorPreset.None }, turn: 125)
            );
        foreach (var car in Laden)
            album.Add($"armed-{(int)car:00}-{car}", Picture(car, Stock(car), turn: 125, () => Weapons(car)));
    }

    static PresetSettings Stock(CarIDs car) => PresetSettings.GetBasePresetForCar(car);

    /// <summary>
    /// Turn is the angle the car is shown at, 42 unless a pass asks for another; fittings is a
    /// function that builds extra parts, and null adds none.
    /// </summary>
    static Texture Picture(CarIDs car, PresetSettings preset, float turn = 42, Func<Node>? fittings = null) =>
        CarPictures
            .Of(car, 1280, 720, preset, turn, CarDetail.Showroom, Color.Hex(0x4c5462), fittings)
            .Finish();

    /// <summary>
    /// Hangs a rocket launcher and an oil weapon at the roof and tail seats of the car's own model,
    /// so the same code fits cars of different shapes.
    /// </summary>
    static Node Weapons(CarIDs car)
    {
        var weapons = new Node("Weapons");
        var seats = CarModel.Of(car).Seats;
        weapons.AddChild("Roof", seats.Roof).With(WeaponModels.Showpiece(WeaponType.RocketLauncher));
        weapons.AddChild("Tail", seats.Tail).With(WeaponModels.Showpiece(WeaponType.Oil));
        return weapons;
    }
}
