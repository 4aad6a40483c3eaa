namespace Darodo.Racing;

/// <summary>Switches several parts of the race screen at once.</summary>
static class ActiveSets
{
    public static void SetActive(this Node?[] nodes, bool active)
    {
        foreach (var node in nodes)
            node?.Active = active;
    }
}
