/*
 * Prepares a hidden, shattered copy of a mesh at start and shows it for a few seconds on demand.
 * StartEffect enables the renderer and notes the time; OnFrame then passes the elapsed time to the
 * shader, and disables the renderer when the time is up. The code here moves no triangle itself:
 * Shatter only packs into each vertex what describes its whole triangle.
 */
namespace Darodo.Developer;

/// <summary>A copy of the shield's mesh whose triangles fly apart.</summary>
public sealed class CarShieldBoom : Component
{
    const float Seconds = 3;

    static readonly Color[] CornerColors = [Color.Red, Color.Green, Color.Blue];

    public Mesh? _mesh;
    public Shader _shader = null!;
    public bool _debugStart;

    DrawnMesh? _renderer;
    float _startTime;

    /// <summary>
    /// Calling it during a burst starts the time again from zero. Without a renderer, as before
    /// OnStart or with no usable mesh, nothing is shown.
    /// </summary>
    public void StartEffect()
    {
        _renderer?.Enabled = true;
        _startTime = Clock.Now;
    }

    protected override void OnStart()
    {
        if (_mesh is null)
            return;
        // Shatter looks up normals with the same indices as positions, so the two arrays must be
        // equally long.
        if (_mesh.Normals.Length != _mesh.Positions.Length)
        {
            TqDebug.LogError("CarShieldBoom::InitMesh -> mesh is not readable");
            return;
        }
        var burst = Node.AddChild("ShieldBOOM");
        burst.LocalEuler = new(-90, 90, 0);
        _renderer = burst.Add(
            new DrawnMesh(Shatter(_mesh), new Material(_shader) { Color = Color.White }) { Enabled = false }
        );
    }

    protected override void OnFrame()
    {
        if (_debugStart)
            StartEffect();
        _debugStart = false;
        if (_renderer is not { Enabled: true })
            return;
        _renderer.SharedMaterial!.Set("_fxTime", Clock.Now - _startTime);
        _renderer.Enabled = Clock.Now - _startTime <= Seconds;
    }

    /// <summary>Gives each triangle corners of its own. Each carries the other two in its tangent and texture coordinates.</summary>
    static Mesh Shatter(Mesh source)
    {
        // One vertex per index, so triangles no longer share corners and can part. Every three
        // entries in a row form a triangle.
        var corners = Array.ConvertAll(source.Indices, index => source.Positions[index]);
        var colors = new Color[corners.Length];
        var tangents = new Vector4[corners.Length];
        var uvs = new Vector2[corners.Length];
        for (int first = 0; first < corners.Length; first += 3)
        {
            // Drawn once per triangle, so that its three corners agree.
            float alpha = Rng.Int(127, 255) / 255f;
            for (int corner = 0; corner < 3; corner++)
            {
                // Picks the two remaining corners in rising order: corner 0 gets 1 and 2, corner 1
                // gets 0 and 2, corner 2 gets 0 and 1.
                Vector3 one = corners[first + (corner == 0 ? 1 : 0)],
                    other = corners[first + (corner == 2 ? 1 : 2)];
                colors[first + corner] = CornerColors[corner].WithAlpha(alpha);
                // Six numbers are packed into two channels: the tangent takes the first corner and
                // the X of the second, the texture coordinates its Y and Z. A shader reading them
                // must unpack in this order.
                tangents[first + corner] = new(one, other.X);
                uvs[first + corner] = new(other.Y, other.Z);
            }
        }
        return new Mesh("Shield burst")
        {
            Positions = corners,
            Normals = Array.ConvertAll(source.Indices, index => source.Normals[index]),
            Colors = colors,
            Tangents = tangents,
            Uvs = uvs,
            Indices = [.. Enumerable.Range(0, corners.Length)],
        };
    }
}
