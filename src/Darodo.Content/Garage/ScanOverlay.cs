namespace Darodo.Content;

/// <summary>Draws a car's second skin only while the scanner sweeps it.</summary>
sealed class ScanOverlay : Component
{
    public static readonly Shader Shader = ShaderFiles.Define("Car scan", "car-scan");

    protected override void OnLateFrame() =>
        Node.Require<Renderer>().Enabled = ProjectorHandler.Instance is { isMoving: true };
}
