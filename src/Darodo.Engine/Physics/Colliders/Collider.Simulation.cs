using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;
using CoreBody = Jitter2.Dynamics.RigidBody;

namespace Darodo.Engine;

// A solid collider is "fitted" into the library as shapes on its body's core, or on a fixed core of its own.
// Triggers stay out of the library altogether. Changes wait in a queue until the next step or query.
public abstract partial class Collider
{
    PhysicsSystem? system;
    RigidBodyShape? form;
    Vector3 formScale;

    bool isFitted;
    bool needsRefit;
    bool isQueued;
    RigidBody? owner;
    ConvexPiece? piece;
    CoreBody? fixedCore;
    FixedMesh? mesh;
    Pose fittedPose; // relative to the body, or to the world without one
    Vector3 fittedScale;
    long placedInStep;

    /// <summary>Rises with every enabling; events are sent in this order.</summary>
    internal int Ordinal { get; private set; }

    internal int Layer { get; private set; }
    internal bool IsLive => system != null;
    internal RigidBody? Owner => owner;

    /// <summary>What stands for it in the library; none for a trigger or a fixed mesh.</summary>
    internal ConvexPiece? Piece => piece;

    /// <summary>It has a body, or has been moved by its pose since it was placed.</summary>
    internal bool IsMobile { get; private set; }

    /// <summary>Where the last step saw it; none until one has.</summary>
    internal Vector3? LastPosition { get; set; }

    protected override void OnEnabled()
    {
        system = PhysicsSystem.Current;
        Ordinal = system.NextOrdinal();
        LastPosition = null;
        IsMobile = false;
        placedInStep = system.StepCount;
        Node.Moved += NodeChanged;
        Refit();
    }

    protected override void OnDisabled()
    {
        Node.Moved -= NodeChanged;
        Unfit();
        system = null;
    }

    internal override void OnPlaceChanged() => NodeChanged();

    internal void Refit()
    {
        needsRefit = true;
        NodeChanged();
    }

    /// <summary>The node's pose, scale, parent or layer may have changed.</summary>
    void NodeChanged()
    {
        if (system == null || isQueued)
            return;
        isQueued = true;
        system.Queue(this);
    }

    internal void CatchUp()
    {
        isQueued = false;
        if (system == null)
            return;
        var body = FindBody();
        body?.FollowNode();
        var pose = body == null ? WorldPose : Pose.Of(body.Node).ToLocal(WorldPose);
        bool isSameShape =
            isFitted && !needsRefit && body == owner && !IsOtherScale(Node.WorldScale, fittedScale);
        if (!isSameShape)
            Fit(body, pose);
        else if (!pose.IsNear(fittedPose))
            Move(pose);
        if (Layer != Node.Layer)
            ForgetContacts();
        Layer = Node.Layer;
    }

    internal void Unfit()
    {
        if (!isFitted)
            return;
        system!.Triggers.Forget(this);
        if (piece != null)
            system.Contacts.Forget(piece.ShapeId);
        if (mesh != null)
            system.Remove(mesh);
        else if (fixedCore != null)
            system.Remove(fixedCore);
        else if (piece != null)
        {
            owner!.Core.RemoveShape(piece, MassInertiaUpdateMode.Preserve);
            owner.ShapeChanged();
        }
        owner?.Solids.Remove(this);
        isFitted = false;
        owner = null;
        piece = null;
        fixedCore = null;
        mesh = null;
    }

    /// <summary>Moves the shapes within their body, whose centre of mass has moved the other way.</summary>
    internal void Shift(Vector3 shift) => piece!.Translation += (JVector)shift;

    internal void ForgetContacts()
    {
        if ((piece?.RigidBody ?? mesh?.Core) is { } core)
            PhysicsSystem.ForgetContacts(core);
    }

    /// <summary>The triangles that the collider consists of, in world space, when it has no body; none if it is convex.</summary>
    private protected virtual TriangleTree? FixedTriangles() => null;

    void Fit(RigidBody? body, Pose pose)
    {
        Unfit();
        isFitted = true;
        needsRefit = false;
        owner = body;
        fittedPose = pose;
        fittedScale = Node.WorldScale;
        IsMobile |= body != null;
        if (!IsTrigger)
            FitSolid(pose);
        system!.Triggers.Watch(this);
    }

    void FitSolid(Pose pose)
    {
        if (owner != null)
        {
            piece = new ConvexPiece(this, pose.Position - owner.AppliedCentre, pose.Rotation);
            owner.Solids.Add(this);
            owner.ShapeChanged();
        }
        else if (FixedTriangles() is { } triangles)
        {
            mesh = system!.AddMesh(this, triangles);
            return;
        }
        else
        {
            piece = new ConvexPiece(this, Vector3.Zero, Quaternion.Identity);
            fixedCore = system!.AddFixedCore(pose);
        }
        (fixedCore ?? owner!.Core).AddShape(piece, MassInertiaUpdateMode.Preserve);
        system!.Contacts.Watch(this, piece.ShapeId);
    }

    void Move(Pose pose)
    {
        fittedPose = pose;
        if (mesh != null)
            Fit(null, pose);
        else if (fixedCore != null)
        {
            fixedCore.Position = pose.Position;
            fixedCore.Orientation = pose.Rotation;
        }
        else if (piece != null)
        {
            piece.Translation = pose.Position - owner!.AppliedCentre;
            piece.Transformation = JMatrix.CreateFromQuaternion(pose.Rotation);
            system!.Tree.Update(piece);
            owner.Wake();
        }
        if (IsMobile)
            return;
        IsMobile = placedInStep != system!.StepCount;
        system.Triggers.Watch(this);
    }
}
