/*
 * Builds a small mesh and drapes it over the road by casting a ray down for each of its points
 * every frame. OnFrame first lets Resize choose the size and opacity from the car's tilt, then
 * rewrites the positions and colours in place. Reset and Resize share resetResize, which records
 * that the size has left its default. The plane lives on a node beside the car, so this component
 * also has to destroy it.
 */
namespace Darodo.Developer;

/// <summary>A blob shadow: six points laid onto the ground under the car, fading as the car leaves it.</summary>
public sealed class CarShadow : Component
{
    const string Opacity = "_opacity";
    const float RayHeight = 2;
    const float _shadowOffDistance = 2;
    const float _clampWidth = 0.4f;
    const float _scaleCastPoints = 0.6f;
    const float SmallestSize = 3;
    const int _layerCollide = Layers.Road;
    const int Points = 6;

    public Material mainMaterial = null!;
    public float _shadowSize = 6;
    public bool canResize = true;

    /// <summary>
    /// Three rows of two points make four triangles. UnitPoint spans -0.3 to 0.3 across and -0.5 to
    /// 0.5 along, so the texture coordinates run from 0.2 to 0.8 and from 0 to 1.
    /// </summary>
    readonly Mesh _mesh = new("Car shadow")
    {
        Positions = new Vector3[Points],
        Colors = new Color[Points],
        Uvs = [.. Enumerable.Range(0, Points).Select(i => UnitPoint(i) + new Vector2(0.5f))],
        Indices = [0, 2, 1, 1, 2, 3, 3, 2, 4, 3, 4, 5],
    };
    bool resetResize;

    public DrawnMesh MainRenderer { get; private set; } = null!;
    public float lengthSize { get; private set; }
    public float widthSize { get; private set; }

    KCCarDynamics carDynamics => field ??= Node.Require<KCCarDynamics>();

    /// <summary>
    /// Reset comes first because it may set the opacity to 0, which would undo the value set here.
    /// Clearing canResize then keeps Resize from overwriting it on the next frame.
    /// </summary>
    public void UseAdditionalMaterial(bool flag)
    {
        Reset();
        SetOpacity(flag ? 0.5f : 0);
        canResize = !flag;
    }

    /// <summary>
    /// Acts only after Resize has changed the size, so calling it each frame on the ground costs
    /// nothing.
    /// </summary>
    public void Reset()
    {
        if (!resetResize)
            return;
        lengthSize = _shadowSize;
        widthSize = _shadowSize;
        resetResize = false;
        SetOpacity(0);
    }

    public void Resize()
    {
        if (!canResize)
            return;
        if (carDynamics.AllWheelsOnGround())
        {
            Reset();
            return;
        }
        // The factor turns degrees into radians. A roll of 60 degrees gives across = 0.5, so a
        // size of 6 becomes a width of 3, and the opacity becomes (1 - 0.5) * 0.2 = 0.1.
        float across = MathF.Abs(MathF.Cos(Node.Euler.Z * 0.0174f)),
            along = MathF.Abs(MathF.Cos(Node.Euler.X * 0.0174f));
        widthSize = Maths.Clamp(_shadowSize * across, SmallestSize, _shadowSize);
        lengthSize = Maths.Clamp(_shadowSize * along, SmallestSize, _shadowSize);
        SetOpacity((1 - MathF.Min(across, along)) * 0.2f);
        resetResize = true;
    }

    protected override void OnCreated() =>
        MainRenderer = new Node("ShadowPlane_!!")
            .With(new MaterialDestroyer())
            .Add(new DrawnMesh(_mesh, mainMaterial));

    protected override void OnStart()
    {
        lengthSize = widthSize = _shadowSize;
        MainRenderer.Node.SetParent(Node.Parent);
    }

    protected override void OnFrame()
    {
        Resize();
        var heading = Rotations.About(Direction.Up, Node.LocalEuler.Y);
        for (int i = 0; i < Points; i++)
        {
            var unit = UnitPoint(i);
            // Only 0.6 of the sideways distance is applied before the cast; the other 0.4 is added
            // to the hit along the car's own right. At width 6 an outer point is cast 1.08 from
            // the middle and then moved 0.72 further on level ground.
            var start =
                Node.Position
                + heading.Apply(new(unit.X * widthSize * _scaleCastPoints, RayHeight, unit.Y * lengthSize));
            var point = Physics.CastRay(start, -Direction.Up, out var hit, 20, Layers.Mask(_layerCollide))
                ? hit.Point + Node.Right * unit.X * widthSize * (1 - _scaleCastPoints) + Direction.Up * 0.06f
                : Node.PointToWorld(Direction.Up * 0.1f);
            _mesh.Positions[i] = point;
            // Taking RayHeight off leaves the car's height over the point: 1 gives an alpha of
            // 0.5, and 2 or more gives 0.
            _mesh.Colors[i] = Color.White.WithAlpha(
                1 - Maths.Saturate(MathF.Abs(start.Y - point.Y - RayHeight) / _shadowOffDistance)
            );
        }
        _mesh.MarkChanged();
        _mesh.ForgetBounds();
    }

    /// <summary>
    /// The plane is a sibling of the car and may already be gone with their parent, hence the
    /// check.
    /// </summary>
    protected override void OnDestroyed() => MainRenderer.IfAlive()?.Node.Destroy();

    /// <summary>Across and along the car, from -0.5 to 0.5.</summary>
    static Vector2 UnitPoint(int index) => new((index % 2 - 0.5f) * (1 - _clampWidth), (index / 2 - 1) / 2f);

    void SetOpacity(float opacity)
    {
        if (mainMaterial.Has(Opacity))
            MainRenderer.Material!.Set(Opacity, opacity);
    }
}
