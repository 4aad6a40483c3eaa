namespace Darodo.Developer;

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

    /// <summary>One for each car at first.</summary>
    public Groups[] groups = [];

    public void MakeGroups()
    {
        if (!Initialize())
            return;
        while (FindNearestGroups() is var (i, j, nearestDist) && nearestDist < groupingRadius)
            MergeGroups(i, j);
    }

    /// <summary>Gives each car a group of its own. Outside a race it disables the component and fails.</summary>
    public bool Initialize()
    {
        var cars = SceneManager.Instance.IfAlive()?.carsInScene;
        groups = [.. cars?.Select(car => new Groups { cars = [car] }) ?? []];
        UpdateGroups();
        Enabled &= cars != null;
        return cars != null;
    }

    public void UpdateGroups()
    {
        foreach (var group in groups.Where(group => group.canCount))
            group.centerPos =
                group.cars.Aggregate(Vector3.Zero, (sum, car) => sum + car.Position) / group.cars.Count;
    }

    public (int I, int J, float Distance) FindNearestGroups()
    {
        var nearest = (I: -1, J: -1, Distance: float.PositiveInfinity);
        for (int i = 0; i < groups.Length; i++)
        for (int j = i + 1; j < groups.Length; j++)
        {
            float distance = Vector3.Distance(groups[i].centerPos, groups[j].centerPos);
            if (groups[i].canCount && groups[j].canCount && distance < nearest.Distance)
                nearest = (i, j, distance);
        }
        return nearest;
    }

    public void MergeGroups(int indexI, int indexJ)
    {
        groups[indexI].cars.AddRange(groups[indexJ].cars);
        groups[indexJ].cars.Clear();
        UpdateGroups();
    }

    public void DrawGuides()
    {
        var color = Colors[0];
        for (int i = 0; i < groups.Length; i++)
        {
            if (groups[i].canCount && i < Colors.Length)
                color = Colors[i];
            foreach (var car in groups[i].cars)
                if (car.IsAlive())
                    Guides.Ball(car.Position + Direction.Up * 4, 5, color);
        }
    }

    public sealed class Groups
    {
        public List<Node> cars = [];
        public Vector3 centerPos;

        /// <summary>False once it has been merged into another.</summary>
        public bool canCount => cars.Count > 0;
    }
}
