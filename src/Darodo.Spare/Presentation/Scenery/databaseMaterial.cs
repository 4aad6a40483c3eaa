namespace Darodo.Spare;

/// <summary>Holds the material of far props.</summary>
public sealed class databaseMaterial : Component
{
    public Material? _materialPropsFar;
}
