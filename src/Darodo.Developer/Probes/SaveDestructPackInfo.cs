/*
 * Turns the tree below its node into a DestructsObjectsData: a child becomes a group, a grandchild
 * a prop with its position, rotation and kind. SaveDestructsInfo rebuilds the groups and then
 * calls OptimizeObjCountByViewDist, which counts from the record and not from the nodes, so the
 * groups must be baked first.
 */
using static Darodo.Racing.DestructsObjectsData;

namespace Darodo.Developer;

/// <summary>Bakes hand-placed props, its grandchildren, into the record that a race's prop pool reads.</summary>
public sealed class SaveDestructPackInfo : Component
{
    /// <summary>In the order of <see cref="DestructObjType"/>.</summary>
    static readonly string[] PropNames =
    [
        .. Numbered("Barrel_Burn_00", 4),
        .. Numbered("Barrel_Fuel_00", 2),
        .. Numbered("Barrel_Rusty_00", 8),
        .. Numbered("Barrel_Toxic_00", 2),
        .. Numbered("Bar_", 2),
        "BillBoard",
        .. Numbered("BillBoard", 2),
        .. Numbered("Cone_", 2),
        .. Numbered("Roadblock_", 2),
        .. Numbered("Roadblock_Short_", 2),
        "Tire",
        "Wooden_LargeBoard",
        .. Numbered("Wooden_LargeBoard ", 3),
        "Wooden_SmallBoard",
        .. Numbered("Wooden_SmallBoard ", 3),
        .. Numbered("Box_", 8),
        "Box_009",
        "Box_010",
    ];

    /// <summary>
    /// Measured between the positions of groups, so a group counts whole or not at all.
    /// </summary>
    public float viewDistance = 200;
    public DestructsObjectsData destructObjectData = new();

    public void SaveDestructsInfo()
    {
        destructObjectData = new()
        {
            destructGroups =
            [
                .. Node.Children.Select(group => new DestructGroup(
                    group.Name,
                    group.Position,
                    group.Rotation,
                    [.. group.Children.Select(Bake)]
                )),
            ],
        };
        OptimizeObjCountByViewDist();
    }

    /// <summary>Of each kind, the pool needs as many as are ever in view at once.</summary>
    public void OptimizeObjCountByViewDist()
    {
        var groups = destructObjectData.destructGroups;
        // With groups at 0, 150 and 300 on a line, holding 2, 3 and 4 cones, a distance of 200
        // gives 5, 9 and 7, so the pool gets 9.
        int InView(DestructGroup from, DestructObjType type) =>
            groups
                .Where(group => Vector3.Distance(group.position, from.position) <= viewDistance)
                .Sum(group => group.destructObjs.Count(prop => prop.type == type));

        // Without DefaultIfEmpty, Max would throw when there are no groups; with it the count is
        // 0.
        destructObjectData.destructTypeCount =
        [
            .. Enum.GetValues<DestructObjType>()
                .Select(type => new DestructTypeCount(
                    type,
                    groups.Select(group => InView(group, type)).DefaultIfEmpty().Max()
                )),
        ];
    }

    static IEnumerable<string> Numbered(string stem, int count) =>
        Enumerable.Range(1, count).Select(number => stem + number);

    /// <summary>
    /// The name must match one in PropNames exactly, and its index becomes the kind:
    /// Barrel_Fuel_001 gives 4. Other names are baked as Cone_1.
    /// </summary>
    static DestructObj Bake(Node prop) =>
        new(
            prop.Position,
            prop.Rotation,
            Array.IndexOf(PropNames, prop.Name) is >= 0 and var kind
                ? (DestructObjType)kind
                : DestructObjType.Cone_1
        );
}
