namespace Darodo.Engine;

/// <summary>Key-framed changes to a node and those below it. A path names a child ("Arm/Claw"); "" is the node itself.</summary>
public sealed class MotionClip(string name = "", ClipWrap wrap = ClipWrap.Once)
{
    readonly List<Track> tracks = [];

    public string Name => name;
    public ClipWrap Wrap => wrap;

    /// <summary>The time of the last key, in seconds.</summary>
    public float Length { get; private set; }

    public MotionClip Move(string path, params (float Time, Vector3 Position)[] keys) =>
        Add(
            new(
                path,
                Smoothed(keys),
                (node, value, weight) =>
                    node.LocalPosition = Maths.Lerp(node.LocalPosition, value.AsVector3(), weight)
            )
        );

    public MotionClip Scale(string path, params (float Time, Vector3 Scale)[] keys) =>
        Add(
            new(
                path,
                Smoothed(keys),
                (node, value, weight) =>
                    node.LocalScale = Maths.Lerp(node.LocalScale, value.AsVector3(), weight)
            )
        );

    /// <summary>By pitch, yaw and roll, so that two keys can be whole turns apart.</summary>
    public MotionClip Turn(string path, params (float Time, Vector3 Euler)[] keys) =>
        Add(
            new(
                path,
                Smoothed(keys),
                (node, value, weight) => Blend(node, Rotations.FromEuler(value.AsVector3()), weight)
            )
        );

    /// <summary>Drives anything else, such as a material's value. It is not blended in a cross-fade.</summary>
    public MotionClip Drive(string path, Curve curve, Action<Node, float> apply) =>
        Add(new(path, [curve], (node, value, _) => apply(node, value.X)));

    /// <summary>Poses the tree as at that time; a weight below 1 goes only part of the way from its present pose.</summary>
    public void Apply(Node root, float time, float weight = 1)
    {
        foreach (var track in tracks)
        {
            if ((track.Path == "" ? root : root.Child(track.Path)) is not { } node)
                continue;
            Vector4 value = default;
            for (int i = 0; i < track.Curves.Length; i++)
                value[i] = track.Curves[i].At(time);
            track.Apply(node, value, weight);
        }
    }

    static void Blend(Node node, Quaternion rotation, float weight) =>
        node.LocalRotation = Rotations.Lerp(node.LocalRotation, rotation, weight);

    static Curve[] Smoothed((float Time, Vector3 Value)[] keys) =>
        [
            .. Enumerable
                .Range(0, 3)
                .Select(axis => Curve.Smooth([.. keys.Select(key => (key.Time, key.Value[axis]))])),
        ];

    MotionClip Add(Track track)
    {
        tracks.Add(track);
        Length = track.Curves.SelectMany(curve => curve.Keys).Select(key => key.Time).Append(Length).Max();
        return this;
    }

    sealed record Track(string Path, Curve[] Curves, Action<Node, Vector4, float> Apply);
}
