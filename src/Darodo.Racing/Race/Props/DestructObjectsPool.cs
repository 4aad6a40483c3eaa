/*
 * Reuses a fixed stock of breakable props for a track that has more places for them than are
 * needed at once. OnStart creates an empty holder for each group and a pool for each prop type.
 * About once a second OnFrame compares each group's distance with the camera: SetGroup fills a
 * group that has come near, and RemoveGroup frees the props of one left behind. A prop's own
 * Active switch is the only record of whether it is in use.
 */
namespace Darodo.Racing;

/// <summary>Makes a race's breakable props once, and moves them to whichever groups are near the camera.</summary>
public sealed class DestructObjectsPool : Component
{
    public sealed record DestructObject(string resource, DestructObjType type);

    public const string HolderName = "Destructs";
    const float CheckInterval = 1;
    static readonly Vector3 Parking = new(0, 2500, 0);

    public static bool IsActive;

    public DestructsObjectsData sceneDestructObjData = null!;
    public float activityDistance = 200;
    public DestructObject[] destructsObjResource = [];

    /// <summary>Divides the size of every pool.</summary>
    public int perfCoef = 1;

    /// <summary>
    /// Runs parallel to destructGroups, so one index serves both.
    /// </summary>
    Node[] dsGroup = [];
    /// <summary>
    /// Indexed by the number of the prop type, which is why destructTypeCount must list every type
    /// in order.
    /// </summary>
    List<Node>[] doPool = [];
    float timer;
    Node? mainCamera;

    public string GetDesObjResPath(DestructObjType type) =>
        Array.Find(destructsObjResource, row => row.type == type)?.resource ?? "";

    /// <summary>A prop that stands nowhere; none when all are in use.</summary>
    public Node? GetObjectFromPool(int type)
    {
        foreach (var prop in doPool[type])
        {
            if (prop.IsDestroyed)
                break;
            // Its own switch: a group's holder is still off while the group is being filled.
            if (!prop.Active)
                return prop;
        }
        return null;
    }

    public void SetGroup(int index)
    {
        foreach (var (position, rotation, type) in sceneDestructObjData.destructGroups[index].destructObjs)
        {
            // An exhausted pool leaves this place empty; the rest of the group is still set up.
            if (GetObjectFromPool((int)type) is not { } prop)
                continue;
            prop.SetParent(dsGroup[index]);
            prop.SetPose(position, rotation);
            // A prop may have been knocked about at its last place, and would otherwise arrive
            // still moving and spinning.
            if (prop.Get<RigidBody>() is { } body)
                body.Velocity = body.AngularVelocity = Vector3.Zero;
            prop.Active = true;
        }
        dsGroup[index].Active = true;
    }

    public void RemoveGroup(int index)
    {
        var holder = dsGroup[index];
        // Switching off the holder alone would not do: the pool looks at each prop's own switch,
        // so they would all still count as taken. They stay children of this holder until another
        // group claims them.
        for (int i = 0; i < holder.Children.Count; i++)
            holder.Children[i].Active = false;
        holder.Active = false;
    }

    protected override void OnCreated() => IsActive = true;

    protected override void OnStart()
    {
        var root = new Node(HolderName);
        dsGroup = Array.ConvertAll(
            sceneDestructObjData.destructGroups,
            group => new Node(group.name, root) { Position = group.position, Active = false }
        );
        doPool = Array.ConvertAll(
            sceneDestructObjData.destructTypeCount,
            need => MakePool(need.type, need.count)
        );
    }

    protected override void OnFrame()
    {
        if (!IsActive)
            return;
        // A frame that has to find the camera does nothing else; the distance check waits for a
        // later one.
        if (!mainCamera.IsAlive())
            mainCamera = CameraControl.instance?.Node;
        else if (Clock.Now > timer)
        {
            FillAround(mainCamera.Position);
            timer = Clock.Now + CheckInterval;
        }
    }

    List<Node> MakePool(DestructObjType type, int count)
    {
        List<Node> pool = [];
        string path = GetDesObjResPath(type);
        // Divides the count but keeps at least one prop of a type that is needed: with a divisor
        // of 4, 10 becomes 2, 3 becomes 1 and 0 stays 0. A divisor of 0 also gives one.
        int size = Math.Max(perfCoef == 0 ? 0 : count / perfCoef, Math.Sign(count));
        for (int i = 0; i < size; i++)
        {
            // A type without a resource is logged for each prop it lacks and ends up with an empty
            // pool.
            if (path == "")
                TqDebug.Log(TqDebug.Category.IMPORTANT, $"Resource path returned nothing for type: {type}");
            else if (Assets.Load<Template>(path)?.Instantiate(Parking, Quaternion.Identity, Node) is { } prop)
            {
                prop.Active = false;
                pool.Add(prop);
            }
        }
        return pool;
    }

    /// <summary>
    /// Acts only when a group crosses the limit, so a group that is already out is not refilled
    /// while it stays near.
    /// </summary>
    void FillAround(Vector3 eye)
    {
        for (int i = 0; i < dsGroup.Length; i++)
        {
            bool isNear =
                Vector3.Distance(sceneDestructObjData.destructGroups[i].position, eye) < activityDistance;
            if (isNear && !dsGroup[i].Active)
                SetGroup(i);
            else if (!isNear && dsGroup[i].Active)
                RemoveGroup(i);
        }
    }
}
