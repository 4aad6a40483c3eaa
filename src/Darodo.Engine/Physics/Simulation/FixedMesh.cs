using CoreBody = Jitter2.Dynamics.RigidBody;

namespace Darodo.Engine;

/// <summary>A mesh collider without a body. The library knows none of its triangles, only what touches them.</summary>
/// <param name="core">Has no shape: it merely stands in for the mesh in the library's contacts.</param>
sealed class FixedMesh(Collider collider, TriangleTree triangles, CoreBody core)
{
    public Collider Collider => collider;
    public TriangleTree Triangles => triangles;
    public CoreBody Core => core;

    /// <summary>Those of the triangles, facing out.</summary>
    public Plane[] Planes { get; } =
    [
        .. Enumerable
            .Range(0, triangles.Triangles.Length)
            .Select(index => triangles.Triangles[index])
            .Select(triangle => new Plane(triangle.Normal, -Vector3.Dot(triangle.Normal, triangle.A))),
    ];

    public Face Face(int index) => new(triangles.Triangles[index]);

    /// <summary>That of the first triangle. The library tells contacts apart by such numbers.</summary>
    public ulong FirstId { get; } = Jitter2.World.RequestId(Math.Max(1, triangles.Triangles.Length)).min;
}
