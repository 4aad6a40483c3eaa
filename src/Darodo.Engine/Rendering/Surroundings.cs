namespace Darodo.Engine;

/// <summary>Cube maps, kept as ordinary textures: six squares in a row. Shaders read them with surroundings.glsl.</summary>
public static class Surroundings
{
    static readonly Quaternion[] Faces =
    [
        Rotations.Facing(Direction.Right),
        Rotations.Facing(Direction.Left),
        Rotations.Facing(Direction.Up, Direction.Forward),
        Rotations.Facing(Direction.Down, Direction.Forward),
        Rotations.Facing(Direction.Forward),
        Rotations.Facing(Direction.Back),
    ];

    public static Texture Blank(int side) => Texture.RenderTarget(side * Faces.Length, side);

    /// <summary>Makes a cube map from the colour seen in each direction.</summary>
    public static Texture Paint(int side, Func<Vector3, Color> colorTowards)
    {
        var texture = Blank(side);
        for (int y = 0; y < side; y++)
        for (int x = 0; x < texture.Width; x++)
        {
            var onFace = new Vector2(x % side + 0.5f, y + 0.5f) * 2 / side - Vector2.One;
            texture.SetPixel(x, y, colorTowards(Faces[x / side].Apply(new Vector3(onFace, 1)).Unit()));
        }
        return texture;
    }

    /// <summary>Draws what lies all around the camera into a cube map, now.</summary>
    public static void Capture(Camera camera, Texture cubeMap)
    {
        using var loan = SdlWindow.Borrow();
        var lens = camera.Lens with { Orthographic = false, FieldOfView = 90 };
        int side = cubeMap.Height;
        var list = new DrawList();
        for (int face = 0; face < Faces.Length; face++)
        {
            var view = new CameraView(camera, Faces[face], lens.Projection(aspect: 1));
            RenderWorld.Current.Collect(list, camera, view, new Rect(face * side, 0, side, side));
            loan.Device.Draw(list, cubeMap);
        }
    }
}
