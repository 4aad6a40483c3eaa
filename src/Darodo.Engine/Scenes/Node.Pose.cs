namespace Darodo.Engine;

public sealed partial class Node
{
    Vector3 localPosition;
    Quaternion localRotation = Quaternion.Identity;
    Vector3 localScale = Vector3.One;

    // The world pose is worked out on demand. A stale node has only stale nodes below it.
    bool stale = true;
    Matrix4x4 worldMatrix;
    Quaternion worldRotation;

    bool interpolated;
    (Vector3 Position, Quaternion Rotation)? poseBeforeStep;

    /// <summary>The world pose is about to differ from its last reading. Listeners must not read it yet.</summary>
    internal event Action? Moved;

    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            localPosition = value;
            PoseChanged();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            localRotation = value.LengthSquared() > 1e-10f ? Quaternion.Normalize(value) : Quaternion.Identity;
            PoseChanged();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            localScale = value;
            PoseChanged();
        }
    }

    /// <summary>Pitch, yaw and roll in degrees; read back in 0..360.</summary>
    public Vector3 LocalEuler
    {
        get => localRotation.ToEuler();
        set => LocalRotation = Rotations.FromEuler(value);
    }

    public Vector3 Position
    {
        get => WorldMatrix.Translation;
        set => LocalPosition = Parent?.PointToLocal(value) ?? value;
    }

    public Quaternion Rotation
    {
        get
        {
            Refresh();
            return worldRotation;
        }
        set => LocalRotation = Parent is null ? value : Parent.Rotation.Inverted() * value;
    }

    /// <inheritdoc cref="LocalEuler"/>
    public Vector3 Euler
    {
        get => Rotation.ToEuler();
        set => Rotation = Rotations.FromEuler(value);
    }

    /// <summary>Exact unless a turned node lies under an unevenly scaled one.</summary>
    public Vector3 WorldScale => Parent is null ? localScale : Parent.WorldScale * localScale;

    public Vector3 Forward => Rotation.Apply(Direction.Forward);
    public Vector3 Right => Rotation.Apply(Direction.Right);
    public Vector3 Up => Rotation.Apply(Direction.Up);

    public Matrix4x4 LocalMatrix => Compose(localPosition, localRotation, localScale);

    public ref readonly Matrix4x4 WorldMatrix
    {
        get
        {
            Refresh();
            return ref worldMatrix;
        }
    }

    /// <summary>For a node that moves in physics steps: it is drawn between its last two poses.</summary>
    public bool Interpolated
    {
        get => interpolated;
        set
        {
            if (interpolated == value)
                return;
            interpolated = value;
            poseBeforeStep = null;
            if (value)
                World.Current.InterpolatedNodes.Add(this);
            else
                World.Current.InterpolatedNodes.Remove(this);
        }
    }

    /// <summary>Where the node is seen in this frame. Whatever follows a car outside the physics step must use it, or it shakes.</summary>
    public Matrix4x4 DrawMatrix
    {
        get
        {
            if (!IsBetweenPoses)
                return WorldMatrix;
            var local = poseBeforeStep is var (position, rotation)
                ? Compose(
                    Maths.Lerp(position, localPosition, Clock.StepFraction),
                    Rotations.Lerp(rotation, localRotation, Clock.StepFraction),
                    localScale
                )
                : LocalMatrix;
            return Parent is null ? local : local * Parent.DrawMatrix;
        }
    }

    /// <inheritdoc cref="DrawMatrix"/>
    public Vector3 DrawPosition => DrawMatrix.Translation;

    /// <inheritdoc cref="DrawMatrix"/>
    public Quaternion DrawRotation =>
        (Parent?.DrawRotation ?? Quaternion.Identity)
        * (
            poseBeforeStep is var (_, rotation)
                ? Rotations.Lerp(rotation, localRotation, Clock.StepFraction)
                : localRotation
        );

    bool IsBetweenPoses => poseBeforeStep is not null || Parent?.IsBetweenPoses == true;

    public void SetPose(Vector3 position, Quaternion rotation) => (Position, Rotation) = (position, rotation);

    /// <summary>After a jump inside a physics step: draw the node where it is, not on its way there.</summary>
    public void SkipInterpolation() => poseBeforeStep = null;

    public Vector3 PointToWorld(Vector3 local) => Vector3.Transform(local, WorldMatrix);

    public Vector3 PointToLocal(Vector3 world) =>
        Divide(
            localRotation.Inverted().Apply((Parent?.PointToLocal(world) ?? world) - localPosition),
            localScale
        );

    /// <summary>Ignores scale.</summary>
    public Vector3 DirectionToWorld(Vector3 local) => Rotation.Apply(local);

    /// <summary>Ignores scale.</summary>
    public Vector3 DirectionToLocal(Vector3 world) => Rotation.Inverted().Apply(world);

    /// <summary>Moves along the node's own axes.</summary>
    public void Move(Vector3 offset) => Position += DirectionToWorld(offset);

    /// <summary>Turns about one of the node's own axes.</summary>
    public void Turn(Vector3 axis, float degrees) => LocalRotation *= Rotations.About(axis, degrees);

    /// <summary>Turns by pitch, yaw and roll about the node's own axes.</summary>
    public void Turn(Vector3 euler) => LocalRotation *= Rotations.FromEuler(euler);

    /// <summary>Swings the node about a line in the world.</summary>
    public void Orbit(Vector3 centre, Vector3 axis, float degrees)
    {
        var turn = Rotations.About(axis, degrees);
        SetPose(centre + turn.Apply(Position - centre), turn * Rotation);
    }

    /// <summary>Points the forward axis at a place in the world; does nothing when already there.</summary>
    public void Face(Vector3 target, Vector3? up = null)
    {
        if ((target - Position).Unit() != default)
            Rotation = Rotations.Facing(target - Position, up ?? Direction.Up);
    }

    internal void RememberPose() => poseBeforeStep = ActiveInTree ? (localPosition, localRotation) : null;

    void PoseChanged()
    {
        if (interpolated && !Clock.InStep)
            SkipInterpolation();
        MarkStale();
    }

    void MarkStale()
    {
        if (stale)
            return;
        stale = true;
        Moved?.Invoke();
        foreach (var child in children)
            child.MarkStale();
    }

    void Refresh()
    {
        if (!stale)
            return;
        stale = false;
        worldMatrix = Parent is null ? LocalMatrix : LocalMatrix * Parent.WorldMatrix;
        worldRotation = Parent is null ? localRotation : Parent.worldRotation * localRotation;
    }

    static Matrix4x4 Compose(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        var matrix = Matrix4x4.CreateFromQuaternion(rotation);
        matrix.X *= scale.X;
        matrix.Y *= scale.Y;
        matrix.Z *= scale.Z;
        matrix.Translation = position;
        return matrix;
    }

    // Widgets are often scaled to nothing, and that must not spread NaN through the tree.
    static Vector3 Divide(Vector3 a, Vector3 b) =>
        new(b.X == 0 ? 0 : a.X / b.X, b.Y == 0 ? 0 : a.Y / b.Y, b.Z == 0 ? 0 : a.Z / b.Z);
}
