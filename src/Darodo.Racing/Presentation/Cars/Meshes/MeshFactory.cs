namespace Darodo.Racing;

/// <summary>Has the layout of each car model in a race combined once, at the levels of detail that the race needs.</summary>
public sealed class MeshFactory : Component
{
    public static MeshFactory? Instance { get; private set; }

    /// <summary>By car id.</summary>
    public string[] layoutPath = [];

    readonly List<int> layoutIDHeap = [];

    public void GenerateAllCOMBs(int playerID, List<int> enemyIDs)
    {
        GenerateSingleCOMB(playerID, isPlayer: true, isEnemy: enemyIDs.Contains(playerID));
        foreach (int id in enemyIDs)
            GenerateSingleCOMB(id, isPlayer: false, isEnemy: true);
    }

    public void GenerateSingleCOMB(int id, bool isPlayer, bool isEnemy)
    {
        if (
            layoutIDHeap.Contains(id)
            || layoutPath.ElementAtOrDefault(id) is not { } path
            || Assets.Instantiate(path)?.Get<CarMeshCombiner>() is not { } combiner
        )
            return;
        combiner.generatePlayer = isPlayer;
        combiner.generateEnemy = isEnemy;
        combiner.CombineLayout();
        layoutIDHeap.Add(id);
    }

    public void CleanUp() => Node.Destroy();

    protected override void OnCreated() => Instance = this;

    protected override void OnDestroyed() => Instance = null;
}
