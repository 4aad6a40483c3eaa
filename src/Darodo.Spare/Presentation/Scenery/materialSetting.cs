namespace Darodo.Spare;

/// <summary>Holds a fine and a plain set of materials.</summary>
public sealed class materialSetting : Component
{
    public List<Material> Material_HD = [];
    public List<Material> Material_low = [];
}
