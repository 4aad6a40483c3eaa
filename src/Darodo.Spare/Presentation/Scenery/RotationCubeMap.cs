namespace Darodo.Spare;

/// <summary>Turns the surroundings that its material reflects.</summary>
public sealed class RotationCubeMap : Component
{
    public Vector3 _rot = Vector3.One; // degrees

    protected override void OnFrame() =>
        Node.Require<Renderer>()
            .Material.Set("_RotationCubemap", Matrix4x4.CreateFromQuaternion(Rotations.FromEuler(_rot)));
}
