namespace Darodo.Racing;

/// <summary>Builds a race car's body from its combined meshes: in full for the player, in three levels for an opponent.</summary>
public sealed class CarRaceResourceController : Component
{
    public CarIDs carID;
    public Node caseObject = null!;

    /// <summary>A level-of-detail group with a child for each of levels 1 to 3.</summary>
    public Template lodSystemPrefab = null!;

    /// <summary>The wheels' fine and coarse packs. An opponent draws the coarse one however near it is.</summary>
    public DetailLevels? wheelLevels;

    Node? resourceCar;

    public void Init()
    {
        if (
            Node.Tag is not (Tags.Player or Tags.Enemy)
            || (resourceCar = Find.Named(CarMeshCombiner.CombinedName(carID))) is null
        )
            return;
        if (Node.Tag == Tags.Player)
            BuildPlayer(resourceCar);
        else
            BuildOpponent(resourceCar);
    }

    protected override void OnDestroyed() => resourceCar.IfAlive()?.Destroy();

    void BuildPlayer(Node combined)
    {
        var level =
            combined.Child(CarMeshCombiner.lodName + 0)
            ?? throw new InvalidOperationException($"{combined.Name} was not combined for the player.");
        foreach (var part in level.Children)
            Copy(part, caseObject.AddChild(part.Name + Template.CopySuffix).Add<DrawnMesh>());
    }

    void BuildOpponent(Node combined)
    {
        wheelLevels?.ForcedLevel = 1;
        var levels = lodSystemPrefab.Instantiate(caseObject);
        for (int level = 1; level < CarMeshCombiner.lodCount; level++)
            if (combined.Child(CarMeshCombiner.lodName + level)?.Children is [var first, ..])
                Copy(first, levels.Children[level - 1].Require<DrawnMesh>());
    }

    /// <summary>Each car gets its own material, so that its paint and light stay its own.</summary>
    static void Copy(Node part, DrawnMesh target)
    {
        var source = part.Require<DrawnMesh>();
        target.Mesh = source.Mesh;
        target.SharedMaterial = source.SharedMaterial?.Clone();
    }
}
