namespace Darodo.Racing;

/// <summary>Loads paints and rims, and remembers them until the scene changes.</summary>
public sealed class CustomizationHandler
{
    static CustomizationHandler? instance;

    readonly Dictionary<CarIDs, CarCustomization?> loadedResources = [];
    readonly Dictionary<int, WheelSet> loadedWheels = [];

    public static CustomizationHandler Instance => instance ??= new();

    /// <summary>A Pro car shares its paints with the plain one.</summary>
    public static string PaintPath(CarIDs carID, bool garage)
    {
        var car = CarRoster.Find(carID) ?? CarRoster.Find(CarIDs.Car33)!;
        return $"{car.Paints}{(garage ? "_Menu" : "")}{(car.HasPro ? "_2015" : "")}/Customization";
    }

    /// <summary>The race's two meshes are at this path with "_LOD1" and "_LOD2" added.</summary>
    public static string WheelPath(int id, bool garage) =>
        $"BodyCustomization/Wheels/{(garage ? "Garage" : "Race")}/Wheel_{id}";

    public CarCustomization? GetCustomization(CarIDs carID, bool garage)
    {
        if (garage)
            return Load<CarCustomization>(PaintPath(carID, garage));
        carID = EnumHandler.GetNormalCarByCarID(carID);
        return loadedResources.TryGetValue(carID, out var paints)
            ? paints
            : loadedResources[carID] = Load<CarCustomization>(PaintPath(carID, garage));
    }

    /// <summary>Whichever version of a rim is asked for first is the one given until <see cref="Unload"/>.</summary>
    public WheelSet GetWheelBodyCustomization(int id, bool garage)
    {
        Mesh? MeshOf(string level) => Load<DrawnMesh>(WheelPath(id, garage) + (garage ? "" : level))?.Mesh;
        return loadedWheels.TryGetValue(id, out var set)
            ? set
            : loadedWheels[id] = new(id, MeshOf("_LOD1"), MeshOf("_LOD2"));
    }

    public void Unload()
    {
        loadedResources.Clear();
        loadedWheels.Clear();
    }

    static T? Load<T>(string path)
        where T : class => Assets.Load<Template>(path)?.Prototype.Get<T>();
}
