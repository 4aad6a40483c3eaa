/*
 * Holds the points of each car and ranks them anew after each change. Rank writes every car's
 * place into its racePosition and refills the few labels with the places round the player, who is
 * car 0. The cars must be in the SceneManager, with their carAchievementStats set, before a chart
 * is made, because the constructor fixes the entries and ranks them.
 */
namespace Darodo.Racing;

/// <summary>The deathmatch ranking, of which the lines round the player are shown.</summary>
public sealed class PointsChart
{
    public const int LineHeight = 32;

    readonly List<CarInfo> cars = SceneManager.Instance!.carsInfo;
    readonly ChartData[] vData;
    readonly ChartLabel[] vLabels;
    readonly Color playerColor;

    public PointsChart(Node container, Template line, int chartLinesToShow, Color playerColor)
    {
        this.playerColor = playerColor;
        // The index here is the carId and the index in cars. PointsChanged relies on that, so this
        // array is never sorted itself; SortData returns a sorted copy.
        vData = [.. cars.Select((car, i) => new ChartData(i, 0, car.OwnerName))];
        vLabels = new ChartLabel[Math.Min(cars.Count, chartLinesToShow)];
        for (int i = 0; i < vLabels.Length; i++)
        {
            var row = line.Instantiate(container);
            row.LocalPosition = new(0, -LineHeight * i, 0);
            vLabels[i] = new(
                row.Child("l_pos")!.Require<Label>(),
                row.Child("l_name")!.Require<Label>(),
                row.Child("l_points")!.Require<Label>()
            );
        }
        Rank();
    }

    /// <summary>
    /// The points are the new total, not an addition.
    /// </summary>
    public void PointsChanged(int carinfoId, int points)
    {
        vData[carinfoId] = vData[carinfoId] with { points = points };
        Rank();
    }

    /// <summary>Most points first; equal points keep the order of the cars.</summary>
    public ChartData[] SortData() => [.. vData.OrderByDescending(data => data.points)];

    public int getPlayerPos() => Array.FindIndex(SortData(), data => data.carId == 0);

    void Rank()
    {
        var sorted = SortData();
        for (int place = 0; place < sorted.Length; place++)
            cars[sorted[place].carId].carAchievementStats!.racePosition = place;
        // Starts one place above the player, or at the top if the player leads. A player at index
        // 4 gives 3, so three lines show places 4, 5 and 6.
        int first = Math.Max(getPlayerPos() - 1, 0);
        for (int i = 0; i < vLabels.Length; i++)
        {
            var (l_pos, l_name, l_points) = vLabels[i];
            // With 5 cars and the player last, first is 3 and the third line reaches index 5, past
            // the end, so it is blanked.
            if (first + i == sorted.Length) // the player is last
            {
                l_pos.Text = l_name.Text = l_points.Text = "";
                continue;
            }
            var data = sorted[first + i];
            l_pos.Text = $"{first + i + 1}";
            l_name.Text = data.carname;
            l_points.Text = $"{data.points}";
            l_pos.Color = l_name.Color = l_points.Color = data.carId == 0 ? playerColor : Color.White;
        }
    }

    public readonly record struct ChartData(int carId, int points, string carname);

    readonly record struct ChartLabel(Label l_pos, Label l_name, Label l_points);
}
