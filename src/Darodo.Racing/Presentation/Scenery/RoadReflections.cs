/*
 * While enabled, places a mirror image on the road under each subject just before drawing. Follow
 * gathers subjects from the scene's cars, the prop groups and the children of the holders, and
 * hands each to LayUnder. That creates the subject's image on first sight, keeps it in a
 * dictionary, and afterwards moves it or switches it off. FindRoad supplies the road points by
 * casting rays down.
 */
namespace Darodo.Racing;

/// <summary>Lays a mirror on the road under each car, and under all else that moves or breaks there.</summary>
public sealed class RoadReflections : Component
{
    const float Reach = 120; // metres
    const float Arm = 2;
    const float RayLift = 1;
    const float HighestJump = 20;

    /// <summary>Their children are mirrored, each in the road below it.</summary>
    public Node[] holders = [];

    readonly Dictionary<Node, MirrorImage> images = [];
    Node? props;

    protected override void OnEnabled() => RenderWorld.Current.AboutToDraw += Follow;

    protected override void OnDisabled() => RenderWorld.Current.AboutToDraw -= Follow;

    void Follow()
    {
        if (
            !Quality.Current.Mirrors
            || SceneManager.Instance is not { } hub
            || CameraControl.instance?.Camera is not { } camera
        )
            return;
        // Looked up again on each call until it is found, then kept.
        props ??= Find.Named(DestructObjectsPool.HolderName);
        var eye = camera.Node.DrawPosition;
        foreach (var car in hub.carsInScene)
            LayUnder(car, eye);
        foreach (var group in props?.Children ?? [])
            LayUnder(group, eye);
        foreach (var holder in holders)
        foreach (var thing in holder.Children)
            LayUnder(thing, eye);
    }

    void LayUnder(Node subject, Vector3 eye)
    {
        if (!images.TryGetValue(subject, out var image))
            images[subject] = image = new Node("Mirror", Node) { Layer = Layers.Reflected }.Add(
                new MirrorImage { Subject = subject }
            );
        var place = subject.DrawPosition;
        var middle = Vector3.Zero;
        // The ray comes last, so it is cast just for subjects that are active and within reach.
        image.Enabled =
            subject.ActiveInTree && Vector3.Distance(place, eye) < Reach && FindRoad(place, out middle);
        if (!image.Enabled)
            return;
        // The road is made of flat pieces, and the image would jump from one to the next.
        var along = RoadNear(Direction.Forward) - RoadNear(Direction.Back);
        var across = RoadNear(Direction.Right) - RoadNear(Direction.Left);
        image.Node.SetPose(middle, Rotations.Between(Direction.Up, Vector3.Cross(along, across).Unit()));

        // An arm that finds no road falls back to the middle, which shortens a 4-metre span to 2
        // but keeps its slope.
        Vector3 RoadNear(Vector3 way) => FindRoad(place + way * Arm, out var found) ? found : middle;
    }

    static bool FindRoad(Vector3 place, out Vector3 road)
    {
        // Starting 1 metre up lets a subject whose origin lies at the surface, or slightly under
        // it, still hit the road. A ray of 20 metres then reaches 19 below the subject.
        bool found = Physics.CastRay(
            place + Direction.Up * RayLift,
            Direction.Down,
            out var hit,
            HighestJump,
            Layers.Mask(Layers.Road)
        );
        road = hit.Point;
        return found;
    }
}
