/*
 * Walks the roots in order; single lookups give the first match or null, lists may be empty.
 */
namespace Darodo.Engine;

/// <summary>Searches the whole world, active nodes only. It walks every tree, so keep the answer.</summary>
public static class Find
{
    /// <summary>
    /// GetBelow and GetAllBelow accept an inactive starting node, so inactive roots are dropped
    /// here.
    /// </summary>
    static IEnumerable<Node> ActiveRoots => World.Current.Roots.Where(root => root.Active);
    /// <summary>
    /// Tree includes inactive nodes, so each is tested again.
    /// </summary>
    static IEnumerable<Node> ActiveNodes =>
        ActiveRoots.SelectMany(root => root.Tree()).Where(node => node.ActiveInTree);

    public static Node? Named(string name) => ActiveNodes.FirstOrDefault(node => node.Name == name);

    public static Node? Tagged(string tag) => ActiveNodes.FirstOrDefault(node => node.Tag == tag);

    public static List<Node> AllTagged(string tag) => [.. ActiveNodes.Where(node => node.Tag == tag)];

    /// <summary>
    /// Later roots are not searched once one has a match.
    /// </summary>
    public static T? First<T>()
        where T : class =>
        ActiveRoots.Select(root => root.GetBelow<T>()).FirstOrDefault(found => found is not null);

    public static List<T> All<T>()
        where T : class => [.. ActiveRoots.SelectMany(root => root.GetAllBelow<T>())];
}
