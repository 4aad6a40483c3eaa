/*
 * Registers a template for each type of prop and a pool for each track. PathOf names a prop both
 * when it is registered and when a pool lists it, so that the two agree. Models and plans are made
 * inside the factories, not while Register runs.
 */
namespace Darodo.Content;

/// <summary>The templates of the breakable props, and of each track's pool of them.</summary>
public static class Props
{
    const string Folder = "Destructables/";

    public static string PathOf(DestructObjType type) => Folder + type;

    public static void Register()
    {
        foreach (var type in Enum.GetValues<DestructObjType>())
            Assets.Register(PathOf(type), () => new Template(PropModels.Of(type).Build));
        foreach (var track in Track.All)
            RegisterPool(track.Code, track, isArmed: true);
        // A pool without barrels that explode, under a name of its own. The track has to exist, as
        // its plan is read from it.
        RegisterPool("Tut", Track.Find(RaceScene.TutorialTrack)!, isArmed: false);
    }

    static void RegisterPool(string code, Track track, bool isArmed) =>
        Assets.RegisterTemplate(
            $"{Folder}{code}_DestructObjectsPool",
            () =>
                new Node("Props").With(
                    new DestructObjectsPool
                    {
                        sceneDestructObjData = PropPlan.For(track, isArmed),
                        destructsObjResource =
                        [
                            .. Enum.GetValues<DestructObjType>()
                                .Select(type => new DestructObjectsPool.DestructObject(PathOf(type), type)),
                        ],
                    }
                )
        );
}
