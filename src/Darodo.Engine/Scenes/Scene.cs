namespace Darodo.Engine;

/// <summary>A function that fills the world. Every root node that it makes belongs to the scene.</summary>
/// <param name="BakeLooks">Fills caches with what the scene needs only if it is drawn. It runs on a worker thread.</param>
/// <param name="Cast">After that, builds examples of what the scene will show, one by one.</param>
public sealed record Scene(
    int Index,
    string Name,
    Action Build,
    Action? BakeLooks = null,
    Func<IEnumerable<Node>>? Cast = null
)
{
    static readonly Dictionary<int, Scene> Known = [];

    /// <summary>None before the first scene is loaded.</summary>
    public static Scene? Current => World.Current.Scenes.Current;

    public static int CurrentIndex => Current?.Index ?? -1;

    /// <summary>A scene has been asked for, and will replace this one when the next frame begins.</summary>
    public static bool IsLoading => World.Current.Scenes.Next is not null;

    public static IEnumerable<Scene> All => Known.Values;

    public static void Register(
        int index,
        string name,
        Action build,
        Action? bakeLooks = null,
        Func<IEnumerable<Node>>? cast = null
    ) => Known[index] = new(index, name, build, bakeLooks, cast);

    /// <summary>
    /// Works on a scene that is soon to be loaded, while a screen that waits anyway moves on: first on spare processors,
    /// then in short steps. A game that is not drawn has nothing to do.
    /// </summary>
    public static IEnumerable<Wait> Prepare(int index)
    {
        if (RenderWorld.Current.Device is null || Known.GetValueOrDefault(index) is not { } scene)
            yield break;
        var baking = Task.Run(() => scene.BakeLooks?.Invoke());
        while (!baking.IsCompleted)
            yield return Wait.Frame;
        ProcessMemory.Release(); // what the baking has left behind
        foreach (var step in RenderWorld.Current.Rehearse(scene.Cast?.Invoke() ?? []))
            yield return step;
    }

    public static void Load(int index) => Load(Known.GetValueOrDefault(index), index);

    public static void Load(string name) => Load(All.FirstOrDefault(scene => scene.Name == name), name);

    /// <summary>Loads a scene that need not be registered, such as a test's.</summary>
    public static void Load(Scene scene) => World.Current.Scenes.Next = scene;

    /// <summary>Builds the scene's roots without waking them.</summary>
    public List<Node> BuildDormant()
    {
        List<Node> made = [];
        try
        {
            Dormancy.Run(
                made,
                () =>
                {
                    Build();
                    return made;
                }
            );
        }
        catch (Exception exception)
        {
            Log.Error(exception, $"Scene {Name}");
        }
        return made.FindAll(node => node.Parent is null && node.IsAlive());
    }

    static void Load(Scene? scene, object askedFor)
    {
        if (scene is null)
            Log.Error($"There is no scene {askedFor}.");
        else
            Load(scene);
    }
}
