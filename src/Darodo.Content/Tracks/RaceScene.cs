/*
 * Registers the race scenes and composes one when it is asked for. Register gives Scene three
 * callbacks per track: Compose, RaceCast.Bake and RaceCast.Examples. Compose runs the constructor,
 * which builds the bare track with its routes and starts, and then hands the result to the helpers
 * that add the race.
 */
namespace Darodo.Content;

/// <summary>Composes the scene of a race: the track itself first, then each of the things that a race needs on it.</summary>
public sealed class RaceScene
{
    /// <summary>
    /// Shares one range of scene indices with the track ids, so no track may use 15 as its Id.
    /// </summary>
    public const int TutorialIndex = 15;
    public const int TutorialTrack = 1;

    /// <summary>Builds the bare track, which can be driven on and looked at but runs no race.</summary>
    public RaceScene(Track track, bool isTutorial = false)
    {
        Track = track;
        IsTutorial = isTutorial;
        Root = new Node("Track " + track.Code);
        TrackColliders.Build(track, Root);
        Root.AddChild("Looks").Add(new TrackLooks(track));
        Sky = SkyDome.Build(track.Atmosphere);
        Sun = BuildSun(track.Atmosphere);
        BeautyShot = track.BeautyShot.Put(Root.AddChild("Beauty shot"));
        Lighting.Current = track.Atmosphere.ToLighting();

        var (direct, reverse) = (new Route(track, reversed: false), new Route(track, reversed: true));
        DirectObjects = BuildRoute(direct, "Direct");
        ReverseObjects = BuildRoute(reverse, "Reverse");
        AddStarts(direct, reverse);
    }

    public Track Track { get; }
    public bool IsTutorial { get; }
    public Node Root { get; }
    public Node Sky { get; }

    /// <summary>The node "Directional light".</summary>
    public Node Sun { get; }
    public Node BeautyShot { get; }

    /// <summary>"Waypoints", "Grid" and the shortcut's waypoints, all inactive until the direction is chosen.</summary>
    public List<Node> DirectObjects { get; }
    public List<Node> ReverseObjects { get; }

    /// <summary>
    /// The tutorial reuses an ordinary track under an index of its own, so a track with the id
    /// TutorialTrack has to exist.
    /// </summary>
    public static void Register()
    {
        SkyDome.Register();
        foreach (var track in Track.All)
            Register(track.Id, "Track " + track.Code, track, isTutorial: false);
        Register(TutorialIndex, "Tutorial", Track.Find(TutorialTrack)!, isTutorial: true);
    }

    static void Register(int index, string name, Track track, bool isTutorial) =>
        Scene.Register(
            index,
            name,
            () => Compose(track, isTutorial),
            () => RaceCast.Bake(track, isTutorial),
            () => RaceCast.Examples(track, isTutorial)
        );

    /// <summary>
    /// The scene with its Root, waypoints and starts must be complete first, since the steps after
    /// it add to it.
    /// </summary>
    static void Compose(Track track, bool isTutorial)
    {
        var scene = new RaceScene(track, isTutorial);

        RaceBootstrap.Build(scene);

        PickUps.AddTo(scene);
        scene.Root.AddChild("Projectile pool").Add<InstanceResource>();

        scene.Root.AddChild("Hover bikes").Add<YellowSubmarine>();
        TrackFeatures.AddTo(scene);

        CarContent.MeshFactoryNode();
    }

    static Node BuildSun(Atmosphere air)
    {
        // TowardsSun points from the ground to the sun, and the light shines the other way, hence
        // the minus.
        var sun = new Node("Directional light") { Rotation = Rotations.Facing(-air.TowardsSun) };
        return sun.With(new Light { Kind = LightKind.Sun, Color = air.Sun });
    }

    /// <summary>
    /// The shortcut node is made first because BuildWaypoints fills it while it lays the main ring.
    /// On a track without a shortcut it stays empty but is still listed. The three nodes are
    /// switched off once filled, and their parent stays active.
    /// </summary>
    List<Node> BuildRoute(Route route, string name)
    {
        var parent = Root.AddChild(name);
        var branches = parent.AddChild("Shortcuts");
        List<Node> objects = [route.BuildWaypoints(parent, branches), route.BuildGrid(parent), branches];
        objects.ForEach(node => node.Active = false);
        return objects;
    }

    /// <summary>
    /// Both gates stand on the lap line: reversed, a driven distance of 0 maps to the course's full
    /// length, which is the same place on a closed lap, facing the other way. The gate itself is
    /// passed as a function, so it is not built here.
    /// </summary>
    void AddStarts(Route direct, Route reverse)
    {
        var starts = Root.AddChild("Start positions");
        starts.Add(
            new StartPositionController
            {
                directPositions = direct.BuildSprintStarts(starts.AddChild("Direct")),
                reversePositions = reverse.BuildSprintStarts(starts.AddChild("Reverse")),
            }
        );
        var gates = Root.AddChild("Start gates");
        gates.Add(
            new StartGates
            {
                defaultWayGatePivot = direct.PoseAt(0).Put(gates.AddChild("Direct")),
                reverseWayGatePivot = reverse.PoseAt(0).Put(gates.AddChild("Reverse")),
                startGatesPrefab = new(() => StartGate.Build(Track)),
                startGateMaterials = StartGate.Materials(),
            }
        );
    }
}
