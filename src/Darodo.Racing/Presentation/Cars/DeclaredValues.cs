/*
 * Asks the material for a name before touching it, so one paint can be used on materials with
 * different shaders. A write to a missing value does nothing, and a read returns the caller's
 * fallback.
 */
namespace Darodo.Racing;

/// <summary>Reads and writes only those values of a material that its shader has.</summary>
public static class DeclaredValues
{
    public static void SetIfDeclared(this Material material, string name, float value)
    {
        if (material.Has(name))
            material.Set(name, value);
    }

    public static void SetIfDeclared(this Material material, string name, Color value)
    {
        if (material.Has(name))
            material.Set(name, value);
    }

    public static float DeclaredOr(this Material material, string name, float fallback) =>
        material.Has(name) ? material.GetFloat(name) : fallback;

    public static Color DeclaredOr(this Material material, string name, Color fallback) =>
        material.Has(name) ? material.GetColor(name) : fallback;
}
