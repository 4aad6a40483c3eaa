namespace Darodo.Racing;

/// <summary>Changes scene by way of the loader, and remembers where it last led.</summary>
public sealed class LoadingManager
{
    public const int LoaderLevel = 12;
    public const int MenuLevel = 14;
    public const int TutorialLevel = 15;
    public const string LoaderScene = "SceneLoader";
    public const string LevelKey = "levelIndex";
    public const string PreviousLevelKey = "previousLevelIndex";

    static LoadingManager? instance;

    public bool IsLoaded { get; set; }
    public int CurrentLevel { get; set; }
    public int PreviousLevel { get; set; }

    public static LoadingManager getInstance() => instance ??= new();

    /// <summary>A race's scene index is its track's id.</summary>
    public static void LoadThroughLoader(int levelIndex)
    {
        SignedSettings.Set(LevelKey, levelIndex);
        SignedSettings.Set(PreviousLevelKey, Scene.CurrentIndex);
        GlobalClass.Instance.loadLevel(LoaderScene);
    }
}
