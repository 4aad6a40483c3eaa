/*
 * Draws a car's health as three layered pictures: background, bar and frame. OnCreated needs a
 * CarInfo on the same node, and OnStart finds the camera, makes the materials and shrinks the
 * sizes for cars other than the player's. Draw hangs on the overlay event only while the component
 * is enabled, and works out the place of those cars' bars anew each time.
 */
namespace Darodo.Spare;

/// <summary>A plain health bar drawn over the picture: in a corner for the player, above the car for the others.</summary>
public sealed class HealthBarScript : Component
{
    const float NominalHealth = 100; // fills the bar; more overflows it

    /// <summary>
    /// Its corner, not its centre, lies at the origin, so scaling it in DrawBox makes it grow right
    /// and down from leftTop.
    /// </summary>
    static readonly Mesh Square = Shapes.Quad(1, 1).Moved(0.5f, -0.5f, 0).Scaled(1, -1, 1).ToMesh("Health bar");

    public Texture backgroundTexture = null!;
    public Texture foregroundTexture = null!;
    public Texture frameTexture = null!;

    // Pixels, from the screen's top left.
    public int healthWidth = 210;
    public int healthHeight = 26;
    public int frameWidth = 266;
    public int frameHeight = 65;
    public Vector2 frameLeftTop;
    public Vector2 healthOffset = new(31, 28);
    public int healthBarXOffset = -10;

    public float sizeCoef = 0.25f; // of the other cars' bars
    public float healthBarYOffset = 3; // metres

    CarInfo? carInfo;
    Camera? cam;
    Material background = null!;
    Material foreground = null!;
    Material frame = null!;

    protected override void OnCreated()
    {
        if ((carInfo = Node.Get<CarInfo>()) is null)
            Destroy();
    }

    protected override void OnEnabled() => RenderWorld.Current.Overlay += Draw;

    protected override void OnDisabled() => RenderWorld.Current.Overlay -= Draw;

    protected override void OnStart()
    {
        if ((cam = Camera.Main) is null)
            Destroy();
        background = MaterialOf(backgroundTexture);
        foreground = MaterialOf(foregroundTexture);
        frame = MaterialOf(frameTexture);
        // The player's bar keeps its full size. With 0.25 the others' 210 by 26 becomes 52 by 6,
        // as the casts drop the fractions.
        if (carInfo is not { IsPlayer: false })
            return;
        (healthWidth, healthHeight) = ((int)(healthWidth * sizeCoef), (int)(healthHeight * sizeCoef));
        (frameWidth, frameHeight) = ((int)(frameWidth * sizeCoef), (int)(frameHeight * sizeCoef));
        healthOffset *= sizeCoef;
    }

    void Draw(DrawList list)
    {
        // The camera is null until OnStart, which makes the materials too, so this check also
        // keeps Draw from using them too early.
        if (carInfo is null || !cam.IsAlive())
            return;
        if (!carInfo.IsPlayer)
        {
            var screenPos = cam.WorldToScreen(Node.DrawPosition + Node.Up * healthBarYOffset);
            // A negative depth means that the point is behind the camera, where the bar would show
            // up mirrored.
            if (screenPos.Z < 0)
                return;
            frameLeftTop = new(screenPos.X + healthBarXOffset, Screen.Height - screenPos.Y);
        }

        float healthCoef = carInfo.health / NominalHealth;
        // Crops the picture instead of squeezing it: 40 health shows 0.4 of it on 84 of 210
        // pixels. Above 100 the whole picture is stretched.
        foreground.TextureScale = new(MathF.Min(healthCoef, 1), 1);
        DrawInFrame(list, background, backgroundTexture);
        DrawBox(list, foreground, frameLeftTop + healthOffset, new(healthCoef * healthWidth, healthHeight));
        DrawInFrame(list, frame, frameTexture);
    }

    /// <summary>As large as fits without being stretched.</summary>
    void DrawInFrame(DrawList list, Material material, Texture picture)
    {
        var room = new Vector2(frameWidth, frameHeight);
        // A 512 by 128 picture in a room of 266 by 65 is limited by the height: it becomes 260 by
        // 65, with 3 pixels free on each side.
        var size =
            new Vector2(picture.Width, picture.Height)
            * MathF.Min(room.X / picture.Width, room.Y / picture.Height);
        DrawBox(list, material, frameLeftTop + (room - size) / 2, size);
    }

    static void DrawBox(DrawList list, Material material, Vector2 leftTop, Vector2 size) =>
        list.Add(
            Square,
            material,
            Matrix4x4.CreateScale(size.X, size.Y, 1) * Matrix4x4.CreateTranslation(leftTop.X, leftTop.Y, 0)
        );

    static Material MaterialOf(Texture picture) => new(Shader.Interface) { Texture = picture };
}
