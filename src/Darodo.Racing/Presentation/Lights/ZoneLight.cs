/*
 * Works out the light at a car from the zone's own light and the StrictLight regions below it. A
 * global region replaces the zone's light as the base; local regions around the car are then
 * averaged, the first of them blended with that base. Both results live in two reused controllers.
 */
namespace Darodo.Racing;

/// <summary>The light of an atmosphere zone, changed by the regions below it.</summary>
public sealed class ZoneLight : LightController
{
    public bool check2D = true;

    readonly LightController meanLightController = new();
    readonly LightController globalLightController = new();
    List<StrictLight> lightSet = [];

    /// <summary>The answer holds until the next question.</summary>
    public LightController GetLightController(Vector3 carPosition)
    {
        globalLightController.Clone(GlobalLightAt(carPosition), 0);
        bool localIntersected = false;
        foreach (var region in lightSet)
        {
            if (region.isGlobal || !region.IsInside(carPosition, out float distance, check2D))
                continue;
            if (localIntersected)
                meanLightController.AccumulateColor(region, distance);
            else
            {
                // Clone restarts the count and total weight, so it must come before Add and
                // AccumulateColor.
                meanLightController.Clone(region, distance);
                // In a circle of radius 20, a car 5 from the centre gets a quarter of the base
                // light; at the edge it gets only the base.
                meanLightController.Add(globalLightController, distance / region.GetRadius());
            }
            localIntersected = true;
        }
        if (!localIntersected)
            return globalLightController;
        // Clone copied the region's flag, but the base light decides this one.
        meanLightController.openAirGlobal = globalLightController.openAirGlobal;
        meanLightController.Lerp();
        return meanLightController;
    }

    protected override void OnCreated()
    {
        lightSet = Node.GetAllBelow<StrictLight>();
        ReDefine();
    }

    LightController GlobalLightAt(Vector3 position)
    {
        // The first match in list order wins.
        foreach (var region in lightSet)
            if (region.isGlobal && region.IsInside(position, out _, check2D))
                return region;
        return this;
    }
}
