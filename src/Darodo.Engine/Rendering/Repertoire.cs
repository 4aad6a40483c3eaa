using System.Reflection;

namespace Darodo.Engine;

/// <summary>
/// Lists what some trees may come to draw: their renderers' looks, and those that any component there holds in a public
/// field, as a material to change into or as a template to throw.
/// </summary>
sealed class Repertoire
{
    static readonly Dictionary<Type, FieldInfo[]> FieldsByType = [];

    readonly HashSet<(Mesh, Material)> looks = [];
    readonly HashSet<Template> templates = [];

    /// <summary>Each look once, with a mesh that it may be drawn on.</summary>
    public IEnumerable<(Mesh Mesh, Material Material)> Of(Node tree)
    {
        foreach (var component in tree.GetAllBelow<Component>(includeInactive: true))
        {
            if (component is Renderer renderer)
                foreach (var look in renderer.Samples())
                    if (looks.Add(look))
                        yield return look;
            foreach (var field in FieldsOf(component.GetType()))
            {
                object? held = field.GetValue(component);
                foreach (var template in AllIn<Template>(held).Where(templates.Add))
                foreach (var look in Of(template.Prototype))
                    yield return look;
                foreach (var material in AllIn<Material>(held))
                foreach (var mesh in MeshesBelow(component.Node))
                    if (looks.Add((mesh, material)))
                        yield return (mesh, material);
            }
        }
    }

    static IEnumerable<Mesh> MeshesBelow(Node node) =>
        node.GetAllBelow<Renderer>(includeInactive: true)
            .SelectMany(renderer => renderer.Samples())
            .Select(look => look.Mesh)
            .DefaultIfEmpty(ScratchMesh.Sample)
            .Distinct();

    static IEnumerable<T> AllIn<T>(object? held) => held is T one ? [one] : held as IEnumerable<T> ?? [];

    static FieldInfo[] FieldsOf(Type type)
    {
        if (!FieldsByType.TryGetValue(type, out var fields))
            fields = FieldsByType[type] = Array.FindAll(
                type.GetFields(BindingFlags.Instance | BindingFlags.Public),
                static field => Holds<Template>(field.FieldType) || Holds<Material>(field.FieldType)
            );
        return fields;
    }

    static bool Holds<T>(Type type) => type == typeof(T) || type.IsAssignableTo(typeof(IEnumerable<T>));
}
