/*
 * Groups the race's cars by distance for display. MakeGroups gives each car a list in groups, then
 * merges the two lists with the nearest centres until no pair is closer than groupingRadius.
 * Merging empties a list but keeps its slot, so the index that DrawGuides uses to pick a colour
 * does not shift.
 */
namespace Darodo.Game;

/// <summary>Clusters the race's cars by merging the two nearest groups again and again, and shows each group in a colour.</summary>
public sealed class CarsGrouper : Component, IDrawsGuides
{
    static readonly Color[] Colors =
    [
        Color.Yellow,
        Color.Cyan,
        Color.Green,
        Color.Magenta,
        Color.Red,
        Color.White,
        Color.Blue,
        Color.Grey,
    ];

    public float groupingRadius = 50;

    /// <summary>One for each car; those merged into others are empty.</summary>
    public List<Node>[] groups = [];

    public void MakeGroups()
    {
        if (SceneManager.Instance.IfAlive() is not { } hub)
        {
            Enabled = false;
            return;
        }
        groups = [.. hub.carsInScene.Select(car => new List<Node> { car })];
        // With cars at 0, 30 and 90 on a line and a radius of 50, the first two merge at centre
        // 15, the third is 75 away and the loop ends. With fewer than two groups left the distance
        // is infinite, which also ends it.
        while (FindNearestGroups() is var (i, j, distance) && distance < groupingRadius)
            MergeGroups(i, j);
    }

    public (int I, int J, float Distance) FindNearestGroups()
    {
        var nearest = (I: -1, J: -1, Distance: float.PositiveInfinity);
        for (int i = 0; i < groups.Length; i++)
        for (int j = i + 1; j < groups.Length; j++)
            if (
                groups[i].Count > 0
                && groups[j].Count > 0
                && Vector3.Distance(Centre(groups[i]), Centre(groups[j])) is var distance
                && distance < nearest.Distance
            )
                nearest = (i, j, distance);
        return nearest;
    }

    /// <summary>
    /// The indexes must differ: merging a group with itself would empty it.
    /// </summary>
    public void MergeGroups(int indexI, int indexJ)
    {
        groups[indexI].AddRange(groups[indexJ]);
        groups[indexJ].Clear();
    }

    public void DrawGuides()
    {
        // Groups from index 7 on share the last colour.
        for (int i = 0; i < groups.Length; i++)
            foreach (var car in groups[i])
                if (car.IsAlive())
                    Guides.Ball(car.Position + Direction.Up * 4, 5, Colors[Math.Min(i, Colors.Length - 1)]);
    }

    /// <summary>
    /// Needs a group with cars in it, since it divides by the count; FindNearestGroups checks that
    /// first.
    /// </summary>
    static Vector3 Centre(List<Node> group) =>
        group.Aggregate(Vector3.Zero, (sum, car) => sum + car.Position) / group.Count;
}
