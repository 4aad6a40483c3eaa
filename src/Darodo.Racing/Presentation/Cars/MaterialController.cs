namespace Darodo.Racing;

/// <summary>Numbers distinct materials, so that they can be put back later.</summary>
public sealed class MaterialController
{
    readonly List<Material> materialSet = [];

    public int AddMaterial(Material material)
    {
        if (!materialSet.Contains(material))
            materialSet.Add(material);
        return materialSet.IndexOf(material);
    }

    public Material? GetMaterial(int index) => materialSet.ElementAtOrDefault(index);

    public List<Material> GetMaterials() => materialSet;
}
