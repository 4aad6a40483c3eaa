/*
 * Init hangs one set of bars over each car in carsInfo but the first, and enemyCarStats keeps them
 * in that order, which the lookup by index relies on.
 */
namespace Darodo.Racing;

/// <summary>Gives each opponent its floating health and shield bars.</summary>
public sealed partial class CarStatsManager : Component
{
    public static CarStatsManager? instance { get; private set; }

    public Template prefabStats = null!;
    public float heightOffset = 3;
    public readonly List<EnemyCarStats> enemyCarStats = [];

    public void Init()
    {
        foreach (var car in SceneManager.Instance!.carsInfo.Skip(1))
        {
            var stats = prefabStats.Instantiate(car.Node).Require<EnemyCarStats>();
            stats.Node.Active = true;
            stats.Node.LocalPosition = Direction.Up * heightOffset;
            stats.carInfo = car;
            enemyCarStats.Add(stats);
        }
    }

    /// <summary>
    /// The list leaves out car 0, so car 3 is entry 2. Index 0, or one past the end, does nothing.
    /// </summary>
    public void SetVisible(bool b, int carInfoIndx) =>
        enemyCarStats.ElementAtOrDefault(carInfoIndx - 1)?.EnableVisual(b);

    protected override void OnCreated() => instance = this;

    protected override void OnDestroyed() => instance = null;
}
