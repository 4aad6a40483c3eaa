namespace Darodo.Racing;

/// <summary>Where a track's breakable props stand.</summary>
public sealed class DestructsObjectsData
{
    /// <summary>How many props of one type are needed at once, at most.</summary>
    public sealed record DestructTypeCount(DestructObjType type, int count);

    /// <summary>Props that come and go together, by the camera's distance from the group's centre.</summary>
    public sealed record DestructGroup(
        string name,
        Vector3 position,
        Quaternion rotation,
        DestructObj[] destructObjs
    );

    public sealed record DestructObj(Vector3 position, Quaternion rotation, DestructObjType type);

    /// <summary>One entry for every type, in the order of the types.</summary>
    public DestructTypeCount[] destructTypeCount = [];
    public DestructGroup[] destructGroups = [];

    /// <summary>How many props the pool holds.</summary>
    public int allObjectsCount => destructTypeCount.Sum(entry => entry.count);
}
