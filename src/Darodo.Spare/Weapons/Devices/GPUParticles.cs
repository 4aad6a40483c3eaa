/*
 * Builds a mesh whose vertex data carries each particle's random start values, then leaves the
 * movement to the shader, which gets only constants and a clock. InitMesh fills the mesh,
 * SetShaderConstants sends the settings, and OnFrame advances _myTime. StartParticles and
 * StopParticles work by changing _startTime and _endTime, so each must send the constants again.
 * The request flags let other code ask for the same steps through fields.
 */
namespace Darodo.Spare;

/// <summary>A burst of particles that its shader moves. The mesh holds one quad for each, and is built once.</summary>
public sealed class GPUParticles : Component
{
    // End times that no burst reaches.
    const float EndlessUnbuilt = 99990;
    const float EndlessBuilt = 9999;
    const float Endless = 99999;
    static readonly Vector2[] Corners =
    [
        new(-0.5f, -0.5f),
        new(-0.5f, 0.5f),
        new(0.5f, 0.5f),
        new(0.5f, -0.5f),
    ];
    /// <summary>
    /// Offsets into a particle's four vertices, forming two triangles. Particle 3 owns vertices 12
    /// to 15 and gets the indices 12, 14, 13, 12, 15, 14.
    /// </summary>
    static readonly int[] QuadCorners = [0, 2, 1, 0, 3, 2];

    /// <summary>A walk over all twelve edges of a box; a corner's three bits tell its side on each axis.</summary>
    static readonly int[] BoxWalk = [0, 1, 3, 2, 0, 4, 5, 1, 5, 7, 3, 7, 6, 2, 6, 4];

    public Shader _shader = null!;
    public Texture? _texture;
    public Vector2 _patricleTime; // the shortest life and the longest
    public float _delayTime;
    public float _patricleDelayScale; // seconds over which the particles set out
    public int _countParticles;
    public Vector3 _dir;
    public float _dirAngle;
    public float _force;
    public Vector3 _gravity;
    public float _offsetMixColors;
    public Vector2 _sizeStart;
    public Vector2 _sizeEnd;
    public Vector2 _fadeInOut;
    public Color _startColor;
    public Color _endColor;
    public bool _pseudoBound;
    public bool _autoStart;

    // Requests, which the next frame carries out.
    public bool _refresh;
    public bool _start;
    public bool _stop;
    public bool _debug;

    readonly Mesh _mesh = new("Particles");
    float _endTime = EndlessUnbuilt;
    float _startTime;

    /// <summary>
    /// The material is made on first use and then kept, so a later change to _shader or _texture
    /// does not reach it.
    /// </summary>
    Material Look => field ??= new(_shader) { Color = Color.White, Texture = _texture };

    public bool isMeshInitialized() => _mesh.VertexCount > 0;

    public void RefreshMesh() => InitMesh(_countParticles);

    /// <summary>A position is (corner, delay), a normal the velocity, a tangent (first size, last size, life, share of the longest life).</summary>
    public void InitMesh(int numParticles)
    {
        // A count of zero or less leaves the present mesh and _endTime as they are.
        if (numParticles <= 0)
            return;
        var positions = new Vector3[4 * numParticles];
        var normals = new Vector3[4 * numParticles];
        var tangents = new Vector4[4 * numParticles];
        for (int k = 0; k < numParticles; k++)
        {
            // Each axis turns by up to half of _dirAngle either way, so 60 gives a range from -30
            // to 30.
            var turn = new Vector3(Rng.Float(-1, 1), Rng.Float(-1, 1), Rng.Float(-1, 1)) * _dirAngle / 2;
            float first = Draw(_sizeStart);
            float last = Draw(_sizeEnd);
            float life = Draw(_patricleTime);
            normals.AsSpan(4 * k, 4).Fill(Rotations.FromEuler(turn).Apply(_dir.Unit()) * _force);
            tangents.AsSpan(4 * k, 4).Fill(new(first, last, life, life / _patricleTime.Y));
            // All four corners share one delay. With 4 particles and a _patricleDelayScale of 2,
            // the delays are 0, 0.5, 1 and 1.5 seconds.
            for (int corner = 0; corner < 4; corner++)
                positions[4 * k + corner] = new(Corners[corner], k * _patricleDelayScale / numParticles);
        }
        _mesh.Positions = positions;
        _mesh.Normals = normals;
        _mesh.Tangents = tangents;
        _mesh.Indices =
        [
            .. Enumerable.Range(0, numParticles).SelectMany(k => QuadCorners.Select(corner => 4 * k + corner)),
        ];
        // CalcBoundReal reads the mesh's normals, so the bounds must come after they are assigned.
        _mesh.Bounds = CalcBound(_pseudoBound);
        _endTime = EndlessBuilt;
    }

    public void SetShaderConstants() =>
        Look.Set("_startColor", _startColor)
            .Set("_endColor", _endColor)
            .Set("_mixColorsOffset", _offsetMixColors)
            .Set("_fadeInOut", new Vector4(_fadeInOut, 0, 0))
            .Set("_gravity", new Vector4(_gravity, 0))
            .Set("_endTime", _endTime);

    public void StartParticles()
    {
        (_endTime, _startTime) = (Endless, Clock.Now + _delayTime);
        // Building the mesh here replaces Endless with EndlessBuilt, so the constants are sent
        // only afterwards.
        if (!isMeshInitialized())
            RefreshMesh();
        SetShaderConstants();
    }

    public void StopParticles()
    {
        // _startTime already includes the delay, so adding _delayTime gives the seconds since
        // StartParticles was called, provided the delay has not changed. A start at 10 with a
        // delay of 2, stopped at 15, gives 5.
        _endTime = Clock.Now - _startTime + _delayTime;
        SetShaderConstants();
    }

    /// <summary>Goes back to the pool once the last particle has died.</summary>
    public void ShutParticle() => StartRoutine(ShutAfter(_patricleTime.Y));

    public Bounds CalcBound(bool pseudoBound) => pseudoBound ? CalcBoundPseudo() : CalcBoundReal();

    /// <summary>
    /// Needs no mesh data. A force of 3 and a gravity of length 1 give 2 * (3 + 1) = 8 on each
    /// axis, provided _dir is not zero.
    /// </summary>
    public Bounds CalcBoundPseudo() =>
        Bounds.Around(default, new(2 * (_dir.Unit().Length() * MathF.Abs(_force) + _gravity.Length())));

    /// <summary>
    /// Samples each velocity's path 30 times per second of the longest life, with gravity growing
    /// by the cube of the elapsed share. A life of 2 seconds and 100 particles mean 60 steps over
    /// 400 normals, so a rebuild is costly for large bursts.
    /// </summary>
    public Bounds CalcBoundReal()
    {
        var box = new Bounds(default, default);
        int steps = Math.Max(1, Maths.Ceiling(30 * MathF.Max(_patricleTime.X, _patricleTime.Y)));
        for (float step = 1; step <= steps; step++)
            foreach (var velocity in _mesh.Normals)
                box = box.Including(velocity * step / steps + _gravity * MathF.Pow(step / steps, 3));
        // The path follows particle centres, so half the largest size is added for the quads'
        // edges.
        var largest = Vector2.Max(_sizeStart, _sizeEnd);
        return box.Grown(MathF.Max(largest.X, largest.Y) / 2);
    }

    /// <summary>Shows a wire box for a second.</summary>
    public void DrawCube(Vector3 pos, Vector3 size) =>
        new Node("Debug box")
            .With(
                new LineStrip
                {
                    Points =
                    [
                        .. BoxWalk.Select(corner =>
                            pos
                            + size * (new Vector3(corner & 1, corner >> 1 & 1, corner >> 2) - new Vector3(0.5f))
                        ),
                    ],
                    StartColor = Color.Grey,
                    EndColor = Color.Grey,
                }
            )
            .Destroy(1);

    protected override void OnStart()
    {
        // Requests made before this point are dropped.
        _refresh = _start = _stop = _debug = false;
        if (_autoStart)
            RefreshMesh();
        Node.AddChild("root").Add(new DrawnMesh(_mesh, Look));
        SetShaderConstants();
    }

    protected override void OnFrame()
    {
        // The order matters when several requests fall in one frame: the mesh is rebuilt first,
        // and a stop comes last, so its _endTime is the one that stays.
        if (_refresh)
        {
            RefreshMesh();
            SetShaderConstants();
        }
        if (_start)
            StartParticles();
        if (_stop)
            StopParticles();
        if (_debug)
            DrawCube(Node.Position + _mesh.Bounds.Centre, _mesh.Bounds.Size);
        _refresh = _start = _stop = _debug = false;
        // The shader's clock stays at 0 during the delay. After a start at 10 with a delay of 2,
        // it reads 0 until 12 and 3 at 15.
        Look.Set("_myTime", MathF.Max(0, Clock.Now - _startTime));
    }

    IEnumerable<Wait> ShutAfter(float waitTime)
    {
        yield return Wait.Seconds(waitTime);
        // Without an InstanceResource instance, the node stays where it is.
        InstanceResource.instance?.DestroyInstanceResource(Node);
    }

    static float Draw(Vector2 range) => Rng.Float(range.X, range.Y);
}
