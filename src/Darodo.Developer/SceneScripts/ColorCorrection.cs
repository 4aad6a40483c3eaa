namespace Darodo.Developer;

/// <summary>Dims a flat glow as it is seen more edge-on.</summary>
public sealed class ColorCorrection : Component
{
    const string Tint = "_TintColor";

    protected override void OnFrame()
    {
        if (Camera.Main is not { } camera)
            return;
        float facing = MathF.Abs(Vector3.Dot((Node.Position - camera.Node.Position).Unit(), Node.Up));
        var material = Node.Require<Renderer>().Material;
        material.Set(Tint, new Color(facing, facing, facing, material.GetColor(Tint).A));
    }
}
