namespace Darodo.Game;

// The cars' shop pictures.
public sealed partial class CarsPanel
{
    public const string CarAtlasPath = "Atlases/Cars";

    public readonly record struct CarSprite(Atlas? atlas, string spriteName);

    /// <summary>One atlas serves the big and the small pictures: each is drawn at the size at which it is shown.</summary>
    public static CarSprite GetCarSprite(CarIDs car, bool big) =>
        new(
            Assets.Load<Atlas>(CarAtlasPath),
            CarRoster.Find(car)?.Picture + (EnumHandler.IsProCar(car) ? "_pro" : "")
        );
}
