namespace Darodo.Racing;

/// <summary>Merges a car layout's parts into one mesh per group and level, as a hidden source for the race's cars.</summary>
public sealed class CarMeshCombiner : Component
{
    public const string lodName = "LOD ";
    public const int lodCount = 4;
    public const string parentNameSuffix = "_COMB";

    public static readonly string[] carPartSuffix = ["_Base", "_Pro", "_Win"];
    public static readonly string[] carrierName = ["_Base COMB", "_Pro COMB", "_Window COMB"];

    public CarIDs carID;

    /// <summary>Level 0.</summary>
    public bool generatePlayer;

    /// <summary>Levels 1 to 3.</summary>
    public bool generateEnemy;

    public static string CombinedName(CarIDs car) => EnumHandler.GetCarNamePartByID(car) + parentNameSuffix;

    public void CombineLayout()
    {
        var combined = new Node(CombinedName(carID));
        for (int level = 0; level < lodCount; level++)
            if ((level == 0 ? generatePlayer : generateEnemy) && Node.Child(lodName + level) is { } layout)
                CombineLevel(layout, combined.AddChild(layout.Name));
        // Destruction waits for the end of the frame, and until then the layout would stand at the origin in plain view.
        Node.Active = false;
        Node.Destroy();
    }

    static void CombineLevel(Node layout, Node target)
    {
        foreach (var (suffix, name) in carPartSuffix.Zip(carrierName))
        {
            List<DrawnMesh> parts =
            [
                .. layout
                    .Children.Where(child => child.Name.EndsWith(suffix))
                    .Select(child => child.Require<DrawnMesh>()),
            ];
            if (parts.Count == 0)
                continue;
            var combiner = new MeshCombiner();
            foreach (var part in parts)
                combiner.Add(part.Mesh!, part.Node.WorldMatrix, subMesh: 0);
            target
                .AddChild(name)
                .Add(
                    new DrawnMesh(combiner.Build(name))
                    {
                        SharedMaterial = parts.Find(part => part.SharedMaterial != null)?.SharedMaterial,
                        Enabled = false,
                    }
                );
        }
    }
}
