namespace Darodo.Spare;

/// <summary>Puts a copy of a bar at each car tagged "Enemy".</summary>
public sealed class GUICarStatsManager : Component
{
    public Template carStatsPrefab = null!;

    protected override void OnStart()
    {
        foreach (var car in Find.AllTagged(Tags.Enemy))
            carStatsPrefab.Instantiate(car.Position, car.Rotation, Node).Active = true;
    }
}
