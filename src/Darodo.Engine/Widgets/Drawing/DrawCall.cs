/*
 * Turns polygons into one triangle mesh and pairs it with a material for their shared texture.
 * Begin comes first and resets the counts but keeps the arrays, AddFan appends polygons, and
 * Finish passes the counts to the mesh.
 */
namespace Darodo.Engine;

/// <summary>A run of a <see cref="QuadBatch"/> that shares one texture, with buffers that are reused from frame to frame.</summary>
public sealed class DrawCall
{
    readonly Mesh mesh = new("Widgets");
    readonly Material material = new(WidgetShader.Shader);
    int vertexCount;
    int indexCount;

    public Texture Texture { get; private set; } = null!;

    /// <summary>The finished mesh, and the material that draws it in a queue.</summary>
    public (Mesh Mesh, Material Material) Finish(int queue)
    {
        mesh.Use(vertexCount, indexCount);
        material.Set(WidgetShader.EdgeSoftness, WidgetShader.FontMaterial.GetFloat(WidgetShader.EdgeSoftness));
        material.Set(WidgetShader.GlyphWeight, WidgetShader.FontMaterial.GetFloat(WidgetShader.GlyphWeight));
        (material.Texture, material.Queue) = (Texture, queue);
        return (mesh, material);
    }

    internal void Begin(Texture texture) => (Texture, vertexCount, indexCount) = (texture, 0, 0);

    internal void AddFan(ReadOnlySpan<QuadBatch.Vertex> corners)
    {
        // One growth is enough for a fan of up to 256 corners: with 254 of 256 places used, 4 more
        // make 258 and the arrays go to 512.
        if (vertexCount + corners.Length > mesh.Positions.Length)
            Grow(Math.Max(256, 2 * mesh.Positions.Length));
        // Runs before the corners are copied, while vertexCount is still the index of the first:
        // four corners from 8 give 8, 9, 10 and 8, 10, 11.
        for (int i = 2; i < corners.Length; i++)
        {
            mesh.Indices[indexCount++] = vertexCount;
            mesh.Indices[indexCount++] = vertexCount + i - 1;
            mesh.Indices[indexCount++] = vertexCount + i;
        }
        foreach (QuadBatch.Vertex corner in corners)
        {
            (mesh.Positions[vertexCount], mesh.Uvs[vertexCount], mesh.Colors[vertexCount]) = corner;
            vertexCount++;
        }
    }

    void Grow(int vertices)
    {
        mesh.Positions = Resized(mesh.Positions, vertices);
        mesh.Uvs = Resized(mesh.Uvs, vertices);
        mesh.Colors = Resized(mesh.Colors, vertices);
        // A fan of n corners takes 3(n - 2) indices, so this length needs no check of its own.
        mesh.Indices = Resized(mesh.Indices, 3 * vertices);
    }

    static T[] Resized<T>(T[] array, int length)
    {
        Array.Resize(ref array, length);
        return array;
    }
}
