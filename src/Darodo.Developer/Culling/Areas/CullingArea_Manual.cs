namespace Darodo.Developer;

/// <summary>An area that names the groups seen from inside it.</summary>
public sealed class CullingArea_Manual : CullingBox
{
    public List<CullingAreaGroupSettings> groupsList = [];
}
