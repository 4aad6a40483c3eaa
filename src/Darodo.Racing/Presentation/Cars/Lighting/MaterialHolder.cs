namespace Darodo.Racing;

/// <summary>The materials of one car, lit by the track's atmosphere zones.</summary>
public sealed class MaterialHolder(int carId)
{
    readonly List<MaterialModifier> materilaSet = [];
    readonly SceneManager? sceneManager = SceneManager.Instance;

    /// <summary>The car's index in the race; 0 is the player.</summary>
    public int CarID => carId;

    public void AddMaterial(Material? material, bool fluentBrightness)
    {
        if (material is null)
            return;
        var modifier = new MaterialModifier(material);
        modifier.DynamicBrightness(fluentBrightness);
        materilaSet.Add(modifier);
    }

    public void AddMaterialRange(IEnumerable<Material?> materials, bool fluentBrightness)
    {
        foreach (var material in materials)
            AddMaterial(material, fluentBrightness);
    }

    /// <param name="lController">The light where the player is.</param>
    /// <param name="dumping">The share of the way to that light that is gone this frame.</param>
    public void ModifyAll(LightController lController, float dumping)
    {
        float squaredDistance =
            sceneManager?.cars is { } cars && CarID > 0 && CarID < cars.Count
                ? Vector3.DistanceSquared(cars[CarID].Node.Position, cars[0].Node.Position)
                : 0;
        foreach (var modifier in materilaSet)
            modifier.ModifyAIMaterial(lController, squaredDistance, dumping);
    }
}
