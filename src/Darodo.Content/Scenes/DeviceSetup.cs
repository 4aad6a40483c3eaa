namespace Darodo.Content;

/// <summary>Fits the picture's quality to the machine. Its node is inactive: wake it once the data files are installed.</summary>
public static class DeviceSetup
{
    /// <param name="uiRoot">Activated once the quality is set.</param>
    public static Node Node(Node? uiRoot = null)
    {
        var node = new Node("Device setup") { Active = false }.With(
            new PerformanceAnalyzer
            {
                shaderList = [Shader.Lit, Shader.Cutout, Shader.Glass, .. CarMaterials.Detailed],
            }
        );
        return uiRoot is null
            ? node
            : node.With(new AtlasInitializer { usedAtlases = [Theme.Art], uiRoot = uiRoot });
    }
}
