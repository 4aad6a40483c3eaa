/*
 * Runs a physics step as a fixed sequence: bodies follow their nodes, changed colliders catch up,
 * bodies begin the step and get their mesh contacts, the library solves, then results are gathered
 * and announced. Convex colliders live in the library's tree, while fixed meshes stay outside it
 * in Meshes, each with a shapeless core, and get their contacts from MeshContacts. Changed
 * colliders wait in a queue until CatchUp, which Step runs before and after solving and
 * PhysicsQueries runs before it searches.
 */
using Jitter2;
using Jitter2.Collision;
using Jitter2.Dynamics;
using Jitter2.LinearMath;
using CoreBody = Jitter2.Dynamics.RigidBody;

namespace Darodo.Engine;

/// <summary>Owns the physics library's world, and steps it.</summary>
sealed class PhysicsSystem : WorldSystem
{
    // The library's default mode gives different results from process to process.
    readonly Jitter2.World world = new() { SolveMode = SolveMode.Deterministic, Gravity = JVector.Zero };
    readonly List<RigidBody> bodies = [];
    readonly List<Collider> changed = [];
    readonly TunnelGuard tunnelGuard;
    readonly MeshContacts meshContacts;
    int lastOrdinal;

    public PhysicsSystem()
    {
        Tree.Filter = CollisionRules.CanEverCollide;
        world.BroadPhaseFilter = Rules;
        world.NarrowPhaseFilter = new SurfaceRules(world);
        Contacts = new ContactTracker(world);
        // The trackers are given this very list, so Meshes must be changed in place, not replaced.
        Triggers = new TriggerTracker(Tree, Meshes, Rules);
        Queries = new PhysicsQueries(this);
        tunnelGuard = new TunnelGuard(Tree, Rules);
        meshContacts = new MeshContacts(world, Rules, Meshes);
    }

    public static PhysicsSystem Current => World.Current.Get<PhysicsSystem>();

    public Vector3 Gravity { get; set; } = new(0, -9.81f, 0);
    public long StepCount { get; private set; }

    /// <summary>Holds every solid collider but the fixed meshes.</summary>
    public DynamicTree Tree => world.DynamicTree;
    public List<FixedMesh> Meshes { get; } = [];
    public CollisionRules Rules { get; } = new();
    public ContactTracker Contacts { get; }
    public TriggerTracker Triggers { get; }
    public PhysicsQueries Queries { get; }

    public override void Step()
    {
        float step = Clock.StepLength;
        FollowNodes();
        CatchUp();
        // The library's world has zero gravity, so gravity is handed to the bodies here.
        foreach (var body in bodies)
            body.BeginStep(step, Gravity);
        foreach (var body in bodies)
        {
            // Mesh contacts must be registered before world.Step, which solves them along with its
            // own.
            tunnelGuard.Prepare(body, step);
            meshContacts.Find(body, step);
        }

        world.Step(step, multiThread: false);
        StepCount++;

        Contacts.Collect();
        foreach (var body in bodies)
            body.EndStep();
        CatchUp();
        Triggers.Collect();
        // Both Collect calls are done before component callbacks run, so what a callback moves or
        // removes cannot alter what was gathered.
        Triggers.Announce();
        Contacts.Announce();
    }

    // A body teleported from a contact callback must not be drawn on its way there.
    public override void AfterLateFrame() => FollowNodes();

    public override void Close() => world.Dispose();

    public int NextOrdinal() => ++lastOrdinal;

    public void Queue(Collider collider) => changed.Add(collider);

    /// <summary>Brings the library up to date with every collider that has changed.</summary>
    public void CatchUp()
    {
        // Goes by index, because a collider queued during the loop is then handled in the same
        // pass, while foreach would throw.
        for (int i = 0; i < changed.Count; i++)
            changed[i].CatchUp();
        changed.Clear();
    }

    public CoreBody Add(RigidBody body)
    {
        bodies.Add(body);
        return AddCore();
    }

    public CoreBody AddFixedCore(Pose pose)
    {
        var core = AddCore();
        core.MotionType = MotionType.Static;
        core.Position = pose.Position;
        core.Orientation = pose.Rotation;
        return core;
    }

    public void Remove(RigidBody body)
    {
        bodies.Remove(body);
        Remove(body.Core);
    }

    public void Remove(CoreBody core) => world.Remove(core);

    public FixedMesh AddMesh(Collider collider, TriangleTree triangles)
    {
        var mesh = new FixedMesh(collider, triangles, AddFixedCore(Pose.Origin));
        Meshes.Add(mesh);
        // ContactTracker looks ids up without a fallback, so each triangle needs its entry before
        // the next step: 12 triangles from id 100 take 100 to 111.
        Contacts.Watch(collider, mesh.FirstId, triangles.Triangles.Length);
        return mesh;
    }

    public void Remove(FixedMesh mesh)
    {
        Meshes.Remove(mesh);
        Contacts.Forget(mesh.FirstId, mesh.Triangles.Triangles.Length);
        Remove(mesh.Core);
    }

    public static void ForgetContacts(CoreBody core)
    {
        // Both sides are woken before the cache is cleared, since afterwards the list no longer
        // leads to the neighbours. One asleep against this core would otherwise not notice that
        // its support is gone.
        foreach (var arbiter in core.Contacts)
        {
            arbiter.Body1.SetActivationState(true);
            arbiter.Body2.SetActivationState(true);
        }
        core.ClearContactCache();
    }

    void FollowNodes()
    {
        foreach (var body in bodies)
            body.FollowNode();
    }

    CoreBody AddCore()
    {
        var core = world.CreateRigidBody();
        core.Damping = (0, 0);
        // SurfaceRules sets friction for each contact instead.
        core.Friction = 0;
        core.DeactivationThreshold = (0.05f, 0.05f); // the default would stop a body that drifts slowly
        return core;
    }
}
