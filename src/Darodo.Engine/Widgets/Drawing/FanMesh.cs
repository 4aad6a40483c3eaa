/*
 * Collects polygons as triangles in one mesh. Clear starts a new round and keeps the arrays, Add
 * appends, and Finish returns the same mesh object each time, so the next round overwrites it.
 */
namespace Darodo.Engine;

/// <summary>The polygons of a <see cref="QuadBatch"/>, in buffers that are reused from frame to frame.</summary>
sealed class FanMesh
{
    const int LeastVertices = 256;

    readonly Mesh mesh = new("Widgets");
    int vertexCount;

    public int IndexCount { get; private set; }

    public void Clear()
    {
        vertexCount = 0;
        IndexCount = 0;
    }

    public void Add(ReadOnlySpan<QuadBatch.Vertex> corners)
    {
        if (vertexCount + corners.Length > mesh.Positions.Length)
            Grow(Math.Max(LeastVertices, 2 * mesh.Positions.Length));
        // The triangles share the first corner: five corners give three triangles, or nine
        // indices, and fewer than three give none.
        for (int i = 2; i < corners.Length; i++)
        {
            mesh.Indices[IndexCount++] = vertexCount;
            mesh.Indices[IndexCount++] = vertexCount + i - 1;
            mesh.Indices[IndexCount++] = vertexCount + i;
        }
        foreach (var corner in corners)
        {
            (mesh.Positions[vertexCount], mesh.Uvs[vertexCount], mesh.Colors[vertexCount]) = corner;
            vertexCount++;
        }
    }

    public Mesh Finish()
    {
        mesh.Use(vertexCount, IndexCount);
        return mesh;
    }

    void Grow(int vertices)
    {
        mesh.Positions = Resized(mesh.Positions, vertices);
        mesh.Uvs = Resized(mesh.Uvs, vertices);
        mesh.Colors = Resized(mesh.Colors, vertices);
        mesh.Indices = Resized(mesh.Indices, 3 * vertices);
    }

    static T[] Resized<T>(T[] array, int length)
    {
        // Resize copies into a new array and sets only the parameter, so the caller must assign
        // the result.
        Array.Resize(ref array, length);
        return array;
    }
}
