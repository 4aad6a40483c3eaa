namespace Darodo.Engine;

/// <summary>Replaces a world's scene between two frames.</summary>
sealed class SceneSwitcher
{
    public Scene? Current { get; private set; }
    public Scene? Next { get; set; }

    public void SwitchIfAsked()
    {
        if (Next is not { } scene)
            return;
        Next = null;

        var world = World.Current;
        // What a dying component spawns belongs to the old scene too.
        while (world.RootList.FindAll(root => !root.SurvivesSceneChange) is { Count: > 0 } doomed)
            doomed.ForEach(root => root.DestroyNow());
        world.EachSystem(static system => system.SceneUnloaded());
        world.Dispatcher.DropDestroyed();

        Current = scene;
        Node.Wake([.. scene.BuildDormant()]);
        world.Broadcast(Notice.SceneLoaded);
    }
}
