namespace Darodo.Racing;

/// <summary>One paint on offer, kept as a whole material.</summary>
public partial class BaseCustomizationUnit : Component
{
    public int unitID;
    public ColorPreset preset;
    public Material? presetMaterial;

    /// <summary>Writes this paint into the material.</summary>
    public virtual void ReadComponents(Material? material)
    {
        if (presetMaterial != null)
            material?.CopyValuesFrom(presetMaterial);
    }
}
