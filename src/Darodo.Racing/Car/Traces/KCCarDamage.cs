namespace Darodo.Racing;

/// <summary>Dents a car's body around the points of a collision, and springs it back on request.</summary>
public sealed class KCCarDamage : Component
{
    /// <summary>When left empty: every mesh under <see cref="body"/> that carries no collider.</summary>
    public DrawnMesh[] meshFilters = [];

    /// <summary>Where to look for meshes; the whole car when unset.</summary>
    public Node? body;
    public CollisionMesh? meshCollider;
    public float deformRadius = 0.5f;
    public float deformNoise = 0.005f;
    public float maxDeform = 0.5f; // metres; 0 or less for no bound
    public float minForce = 5; // m/s into the obstacle
    public float multiplier = 0.1f;

    /// <summary>At 1, a blow along the car's up axis leaves no mark.</summary>
    public float YforceDamp = 1;
    public float bounceBackSpeed = 2;
    public float bounceBackSleepCap = 0.002f;
    public bool repair;

    /// <summary>For a body modelled back to front: -1, or 0 to take it from the body's yaw.</summary>
    public float sign = 1;

    Quaternion rot = Quaternion.Identity;
    bool sleep = true;
    permaVertsColl[] originalMeshData = [];
    permaVertsColl? colliderVerts;

    /// <summary>Takes the meshes' present shapes as the undamaged ones.</summary>
    public void LoadoriginalMeshData() =>
        originalMeshData = [.. meshFilters.Select(part => new permaVertsColl(part.Mesh!.Clone()))];

    protected override void OnStart()
    {
        if (meshFilters.Length == 0)
            meshFilters =
            [
                .. (body ?? Node)
                    .GetAllBelow<DrawnMesh>()
                    .Where(part => part.Mesh != null && part.Node.Get<Collider>() == null),
            ];
        colliderVerts = meshCollider?.Mesh is { } hull ? new permaVertsColl(hull) : null;
        LoadoriginalMeshData();
        AlignWithBody();
        // Copying a body takes long enough to be felt, so it is not left to the first crash.
        foreach (var part in meshFilters.Where(part => part.Node.Layer != Layers.Wheel))
            _ = part.OwnMesh;
    }

    protected override void OnContactBegan(Contact contact)
    {
        if (contact.PointCount == 0 || originalMeshData.Length != meshFilters.Length)
            return;
        var blow =
            contact.RelativeVelocity * (1 - YforceDamp * MathF.Abs(Vector3.Dot(Node.Up, contact.Normal)));
        float cos = MathF.Abs(Vector3.Dot(contact.Normal, blow.Unit()));
        if (blow.Length() * cos < minForce)
            return;

        sleep = false;
        var vec = Node.DirectionToLocal(blow) * (multiplier * 0.1f * cos);
        for (int i = 0; i < meshFilters.Length; i++)
        {
            if (meshFilters[i].Node.Layer != Layers.Wheel)
                DeformMesh(
                    meshFilters[i].OwnMesh,
                    originalMeshData[i],
                    contact,
                    meshFilters[i].Node,
                    rot.Apply(vec) * sign
                );
        }
        if (meshCollider?.Mesh?.Clone() is not { } hull)
            return;
        DeformMesh(hull, colliderVerts!, contact, meshCollider.Node, vec);
        meshCollider.Mesh = hull;
    }

    protected override void OnFrame()
    {
        if (sleep || !repair || bounceBackSpeed <= 0)
            return;
        sleep = true;
        for (int i = 0; i < meshFilters.Length; i++)
            sleep &= SpringBack(meshFilters[i].OwnMesh, originalMeshData[i]);
        meshCollider?.Mesh = colliderVerts?.permaVerts;
        repair = !sleep;
    }

    void AlignWithBody()
    {
        if (MathF.Abs(sign) > 1)
            sign = 1;
        if (
            Node.Children.LastOrDefault(child => child.Tag == "Body" || child.Name is "Body" or "body")
            is not { } shell
        )
            return;
        if (sign == 0)
            sign = MathF.Cos(shell.LocalEuler.Y * Maths.DegreesToRadians);
        rot = Rotations.About(Direction.Right, 3 * shell.LocalEuler.X);
    }

    /// <param name="vec">The displacement at a contact point; it tapers to nothing at the radius.</param>
    void DeformMesh(Mesh mesh, permaVertsColl shape, in Contact contact, Node frame, Vector3 vec)
    {
        var vertices = mesh.Positions;
        var rest = shape.permaVerts.Positions;
        for (int point = 0; point < contact.PointCount; point++)
        {
            var centre = frame.PointToLocal(contact[point].Position);
            for (int k = 0; k < vertices.Length; k++)
            {
                float depth = 1 - Vector3.Distance(centre, vertices[k]) / deformRadius;
                if (depth <= 0)
                    continue;
                var moved = vertices[k] + vec * depth + shape.Unevenness(k) * deformNoise - rest[k];
                vertices[k] = rest[k] + (maxDeform > 0 ? moved.Limited(maxDeform) : moved);
            }
        }
        shape.Reshape(mesh, vertices);
    }

    /// <returns>Whether the mesh is back in shape.</returns>
    bool SpringBack(Mesh mesh, permaVertsColl shape)
    {
        var vertices = mesh.Positions;
        var rest = shape.permaVerts.Positions;
        bool isDone = true;
        for (int k = 0; k < vertices.Length; k++)
        {
            vertices[k] = Maths.Lerp(vertices[k], rest[k], Clock.Delta * bounceBackSpeed);
            isDone &= Vector3.Distance(vertices[k], rest[k]) < bounceBackSleepCap;
        }
        shape.Reshape(mesh, vertices);
        return isDone;
    }

    sealed class permaVertsColl(Mesh undamaged)
    {
        public Mesh permaVerts { get; } = undamaged;

        readonly Vector3[] unevenness = new Vector3[undamaged.Positions.Length];

        /// <summary>How the modelled normals differ from those that the triangles give.</summary>
        Vector3[] Smoothing { get; } = FindSmoothing(undamaged);

        /// <summary>By place rather than by chance: vertices that meet at a crease must move as one, or the panel tears.</summary>
        public Vector3 Unevenness(int vertex)
        {
            ref var known = ref unevenness[vertex];
            if (known == Vector3.Zero)
                known = Noise.Offset(permaVerts.Positions[vertex] * 7).Unit();
            return known;
        }

        /// <summary>Leaves the shading of undamaged panels exactly as it was modelled.</summary>
        public void Reshape(Mesh mesh, Vector3[] vertices)
        {
            mesh.Positions = vertices;
            mesh.DeriveNormals();
            for (int k = 0; k < Smoothing.Length; k++)
                mesh.Normals[k] = (mesh.Normals[k] + Smoothing[k]).Unit();
        }

        static Vector3[] FindSmoothing(Mesh undamaged)
        {
            var faceted = new Mesh { Positions = undamaged.Positions, Indices = undamaged.Indices };
            faceted.DeriveNormals();
            return [.. undamaged.Normals.Zip(faceted.Normals, Vector3.Subtract)];
        }
    }
}
