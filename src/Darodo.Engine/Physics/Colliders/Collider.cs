using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Darodo.Engine;

/// <summary>A shape that bodies bump into and rays hit or, as a trigger, that notices what enters it.</summary>
/// <remarks>It belongs to the nearest <see cref="RigidBody"/> at or above its node, and is fixed without one.</remarks>
public abstract partial class Collider : Component
{
    public bool IsTrigger
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>In the node's own units.</summary>
    public Vector3 Centre
    {
        get;
        set => Change(ref field, value);
    }

    public SurfaceMaterial? Surface { get; set; }

    public RigidBody? Body => isFitted && !needsRefit ? owner : FindBody();

    /// <summary>The box around it along the world's axes.</summary>
    public Bounds Bounds
    {
        get
        {
            var box = BoxIn(new Pose(Vector3.Zero, Quaternion.Identity));
            return new Bounds(box.Min, box.Max);
        }
    }

    internal Pose WorldPose => new(Node.PointToWorld(Centre), Node.Rotation);

    /// <summary>The convex shape about <see cref="WorldPose"/>, at the node's present scale.</summary>
    internal RigidBodyShape Form
    {
        get
        {
            var scale = Node.WorldScale;
            if (form == null || IsOtherScale(scale, formScale))
                form = MakeForm(formScale = scale);
            return form;
        }
    }

    /// <summary>The point itself when it lies inside. A mesh answers for its convex hull.</summary>
    public Vector3 NearestPoint(Vector3 point)
    {
        var pose = WorldPose;
        bool isOutside = NarrowPhase.Distance(
            Form,
            SupportPrimitives.CreatePoint(),
            JQuaternion.Identity,
            pose.ToLocal(point),
            out var nearest,
            out _,
            out _,
            out _
        );
        return isOutside ? pose.ToWorld(nearest) : point;
    }

    /// <summary>Casts a ray against this collider alone. A mesh answers for its convex hull.</summary>
    public bool CastRay(
        Vector3 origin,
        Vector3 direction,
        out RayHit hit,
        float distance = float.PositiveInfinity
    )
    {
        var pose = WorldPose;
        direction = direction.Unit();
        var localDirection = Vector3.Transform(direction, Quaternion.Conjugate(pose.Rotation));
        bool found =
            Form.LocalRayCast(pose.ToLocal(origin), localDirection, out var normal, out float reach)
            && reach > 0
            && reach <= distance;
        hit = found
            ? new RayHit(this, origin + direction * reach, Vector3.Transform(normal, pose.Rotation), reach)
            : default;
        return found;
    }

    internal JBoundingBox BoxIn(Pose frame)
    {
        var pose = frame.ToLocal(WorldPose);
        Form.CalculateBoundingBox(pose.Rotation, pose.Position, out var box);
        return box;
    }

    private protected abstract RigidBodyShape MakeForm(Vector3 scale);

    /// <summary>The library refuses shapes without thickness.</summary>
    private protected static float Thick(float length) => MathF.Max(MathF.Abs(length), 1e-3f);

    private protected void Change<T>(ref T property, T value)
    {
        if (EqualityComparer<T>.Default.Equals(property, value))
            return;
        property = value;
        form = null;
        Refit();
    }

    static bool IsOtherScale(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) > 1e-8f * b.LengthSquared();

    RigidBody? FindBody()
    {
        for (var node = Node; node != null; node = node.Parent)
            if (node.Get<RigidBody>() is { } body && (body.IsSimulated || !node.ActiveInTree))
                return body;
        return null;
    }
}
