namespace Darodo.Game;

/// <summary>Loads paints and rims, and remembers them until the scene changes.</summary>
public sealed class CustomizationHandler
{
    static readonly string[] Models =
    [
        "Necrolancer",
        "Stephanie",
        "Rusty",
        "Motorheart",
        "Beaver",
        "Inspector",
        "Lightning",
        "MountainD",
        "Oscar",
        "Space",
        "Panthera",
        "Prickly",
        "Armorman",
        "Voodoo",
        "Hacker",
        "Phantom",
    ];

    // The plain cars by id, then the entry that the extra cars share.
    static readonly string[] raceCustomPath = PaintPaths("");
    static readonly string[] garageCustomPath = PaintPaths("_Menu");

    static CustomizationHandler? instance;

    readonly Dictionary<CarIDs, CarCustomization?> loadedResources = [];
    readonly Dictionary<int, WheelSet> loadedWheels = [];

    public static CustomizationHandler Instance => instance ??= new();

    /// <summary>A Pro car shares its paints with the plain one, and the three extra cars share theirs.</summary>
    public static string PaintPath(CarIDs carID, bool garage)
    {
        var paths = garage ? garageCustomPath : raceCustomPath;
        return paths.ElementAtOrDefault((int)EnumHandler.GetNormalCarByCarID(carID)) ?? paths[^1];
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

    static string[] PaintPaths(string variant) =>
        [.. Models.Select(model => $"{model}{variant}_2015/Customization"), $"Car_33{variant}/Customization"];

    static T? Load<T>(string path)
        where T : class => Assets.Load<Template>(path)?.Prototype.Get<T>();
}
