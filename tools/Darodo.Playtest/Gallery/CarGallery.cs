namespace Darodo.Playtest;

/// <summary>Every car in its stock paint, every model in one grey, and the four finishes.</summary>
public sealed class CarGallery : IGallerySet
{
    public GalleryKind Kind => GalleryKind.Cars;

    public void Shoot(Playtester game, Album album)
    {
        foreach (var car in CarModel.All.Select(model => model.Id))
            album.Add($"car-{(int)car:00}-{car}", Picture(car, Stock(car)));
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
    }

    static PresetSettings Stock(CarIDs car) => CustomizePanel.GetBasePresetForCar(car);

    static Texture Picture(CarIDs car, PresetSettings preset, float turn = 42) =>
        CarPictures.Of(car, 1280, 720, preset, turn, CarDetail.Showroom, Color.Hex(0x4c5462));
}
