/*
 * Waits in OnFrame until the race has cars and a first waypoint, then lets Init measure the lap,
 * hand its outline to drawLap and make the markers. From then on each frame places marker i from
 * car i through OnMap, the same projection that the outline went through, so the two line up.
 */
namespace Darodo.Racing;

/// <summary>The minimap: the whole lap, fitted into a circle, with a marker for each car.</summary>
public sealed class Map : Component
{
    const int MaxWaypoints = 5000;

    public Template carMarker = null!;
    public Template playerMarker = null!;
    public float radius = 160;

    /// <summary>Is given the lap, from its start, in the map's own space.</summary>
    public Action<Vector2[]> drawLap = null!;

    Node[] cars = [];
    Node[] carMarkers = [];
    Vector3 centre;
    float scale;

    protected override void OnFrame()
    {
        if (cars.Length == 0 && SceneManager.Instance is { cars.Count: > 0, FirstWaypoint: not null } race)
            Init(race);
        for (int i = 0; i < cars.Length; i++)
        {
            carMarkers[i].Active = cars[i].IsAlive() && cars[i].Active;
            // A car far off the lap stays at the rim, at most a tenth beyond the radius.
            carMarkers[i].LocalPosition = new Vector3(OnMap(cars[i].Position), 0).Limited(radius * 1.1f);
            carMarkers[i].LocalEuler = new(0, 0, -cars[i].Euler.Y);
        }
    }

    void Init(SceneManager race)
    {
        var lap = Lap(race.FirstWaypoint!);
        centre = (lap.Aggregate(Vector3.Min) + lap.Aggregate(Vector3.Max)) / 2;
        // The lap point farthest from the centre lands on the radius: with a radius of 160 and a
        // farthest point at 400, the scale is 0.4. The floor of 1 avoids a division by zero.
        scale = radius / MathF.Max(lap.Max(point => (point - centre).Flat().Length()), 1);
        drawLap([.. lap.Select(OnMap)]);
        cars = [.. race.cars.Select(car => car.Node)];
        carMarkers = [.. cars.Select((_, i) => (i == 0 ? playerMarker : carMarker).Instantiate(Node))];
    }

    static List<Vector3> Lap(WaypointClass first)
    {
        List<Vector3> points = [first.Node.Position];
        // Ends at an open end or back at the first waypoint. The limit also stops a chain that
        // loops without passing the first one again.
        for (var at = first.next; at is not null && at != first && points.Count < MaxWaypoints; at = at.next)
            points.Add(at.Node.Position);
        return points;
    }

    Vector2 OnMap(Vector3 position) => new Vector2(position.X - centre.X, position.Z - centre.Z) * scale;
}
