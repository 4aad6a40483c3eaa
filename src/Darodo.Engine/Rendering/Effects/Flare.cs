namespace Darodo.Engine;

/// <summary>The glare around a lamp: a glow that faces the camera.</summary>
public sealed class Flare : Renderer
{
    readonly ScratchMesh mesh = new();

    public Flare() => SharedMaterial = EffectMaterials.Glow;

    /// <summary>Width and height in metres.</summary>
    public Vector2 Size { get; set; } = Vector2.One;
    public Color Color { get; set; } = Color.White;
    public float Brightness { get; set; } = 1;

    /// <summary>Shines along the node's forward axis only, like a headlight.</summary>
    public bool Aimed { get; set; }

    internal override Bounds BoundsAt(in Matrix4x4 localToWorld) =>
        Bounds.Around(localToWorld.Translation, new(Size.Length()));

    internal override void Submit(DrawList list, in Matrix4x4 localToWorld, float distance)
    {
        ref readonly var view = ref list.View;
        var towardsEye = (view.Position - localToWorld.Translation).Unit();
        float strength =
            Brightness * (Aimed ? Maths.Ease(0, 1, Vector3.Dot(towardsEye, Node.Forward) * 1.5f) : 1);
        if (strength <= 0)
            return;
        // Lifted towards the eye, or the lamp's own housing would cut the glow in half.
        var centre = localToWorld.Translation + towardsEye * MathF.Min(Size.Y / 2, distance / 2);
        mesh.Begin(1);
        mesh.Quad(
            centre,
            view.Right * Size.X / 2,
            view.Up * Size.Y / 2,
            Color.Shaded(strength),
            new Rect(0, 0, 1, 1)
        );
        mesh.Submit(list, SharedMaterial!, distance);
    }
}
