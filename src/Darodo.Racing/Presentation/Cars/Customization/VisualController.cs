/*
 * Sorts a car's materials by part once, then writes chosen paints into them and swaps the wheel
 * meshes. OnStart collects the parts before it applies anything, because the setters find nothing
 * to change in empty lists. Opponents take their look from their race entry, other cars from the
 * saved settings or the base preset. Paints and rims come through CustomizationHandler.
 */
namespace Darodo.Racing;

/// <summary>Gives a race or garage car its paint and rims.</summary>
public sealed class VisualController : Component
{
    public CarIDs carID;
    public Node carCase = null!;
    public Node wheels = null!;

    /// <summary>In the garage, the parent of "WheelFL" and "WheelFR".</summary>
    public Node? wheel_colliders;
    public bool isGarageCar;

    readonly List<(CustomParts Part, Material Material)> materialsHeap = [];
    List<DrawnMesh> filtersHeap = [];

    /// <summary>
    /// Asked for anew on each use; the handler remembers race paints but loads garage paints every
    /// time.
    /// </summary>
    CarCustomization? Paints => CustomizationHandler.Instance.GetCustomization(carID, isGarageCar);

    public void SetCustomization(CustomParts part, int packID, ColorPreset preset)
    {
        // Unrecognised materials are filed under None, so that part is refused rather than
        // painted.
        if (part == CustomParts.None || Paints?.GetCustomUnit(part, packID, preset) is not { } unit)
            return;
        foreach (var entry in materialsHeap)
            if (entry.Part == part)
                unit.ReadComponents(entry.Material);
    }

    /// <summary>Fits a rim model.</summary>
    public void SetBodyCustomization(int packID, CustomParts part)
    {
        if (part != CustomParts.Wheel || filtersHeap.Count == 0)
            return;
        var set = CustomizationHandler.Instance.GetWheelBodyCustomization(packID, isGarageCar);
        foreach (var wheel in filtersHeap)
        {
            string name = wheel.Node.Name;
            // Race wheels carry their level in the node's name: "Pack1" takes lod1 and "Pack2"
            // lod2. Any other name, or a mesh that failed to load, leaves the wheel as it is.
            wheel.Mesh =
                (
                    isGarageCar || name.Contains("Pack1") ? set.lod1
                    : name.Contains("Pack2") ? set.lod2
                    : null
                ) ?? wheel.Mesh;
        }
    }

    public List<BaseCustomizationUnit>? GetMaterialsByPart(CustomParts part, ColorPreset colorPreset) =>
        Paints?.GetUnits(part, colorPreset);

    /// <summary>
    /// Rims are numbered by the car that they belong to, hence the cast; those without a first mesh
    /// are left out.
    /// </summary>
    public List<WheelSet> GetRimsList() =>
        [
            .. CarRoster
                .Sold.Order()
                .Select(car => CustomizationHandler.Instance.GetWheelBodyCustomization((int)car, garage: true))
                .Where(set => set.lod1 != null),
        ];

    protected override void OnStart()
    {
        CollectParts();
        // A car without CarInfo does not match this pattern and is treated like the player's.
        if (Node.Get<CarInfo>() is { IsPlayer: false } opponent)
        {
            if (SceneManager.Instance?.EnemyOf(opponent.carInfoIndex) is { } entry)
                Apply(entry.customization);
            return;
        }
        var preset =
            UserSettings.Instance.GetCarInfoByID(carID)?.customization
            ?? PresetSettings.GetBasePresetForCar(carID);
        Apply(preset);
        // Windows are painted only here, so opponents keep the glass they were built with.
        SetCustomization(CustomParts.Window, preset.id_window, ColorPreset.None);
    }

    void CollectParts()
    {
        // Names are lowered first because PartNamed compares in lower case.
        foreach (var renderer in carCase.GetAllBelow<Renderer>())
            if (renderer.Node.Layer == Layers.Default && renderer.SharedMaterial is { } material)
                materialsHeap.Add((PartNamed(renderer.Node.Name.ToLowerInvariant()), material));
        filtersHeap = wheels.GetAllBelow<DrawnMesh>();
        foreach (var wheel in filtersHeap)
            if (wheel.SharedMaterial is { } material)
                materialsHeap.Add((CustomParts.Wheel, material));
    }

    void Apply(PresetSettings preset)
    {
        SetCustomization(CustomParts.Case, preset.id_case, preset.casePreset);
        SetCustomization(CustomParts.Wheel, preset.id_wheel_color, ColorPreset.None);
        SetBodyCustomization(preset.id_wheel_model, CustomParts.Wheel);
    }

    /// <summary>
    /// The order decides: "window_lod1" is a window, not body. "&amp;&amp;" binds tighter than
    /// "||", so "pro" rules out only "lod" names: "base_pro" is body, "lod1_pro" is None.
    /// </summary>
    static CustomParts PartNamed(string name) =>
        name.Contains("win") ? CustomParts.Window
        : name.Contains("base") || name.Contains("lod") && !name.Contains("pro") ? CustomParts.Case
        : CustomParts.None;
}
