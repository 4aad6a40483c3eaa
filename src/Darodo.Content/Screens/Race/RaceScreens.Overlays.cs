namespace Darodo.Content;

// What the race screen hangs into the 3D scene.
public static partial class RaceScreens
{
    static readonly Mesh Square = Shapes.Quad(1, 1).ToMesh();
    static readonly Mesh SquareFromLeft = Shapes.Quad(1, 1).Moved(0.5f, 0, 0).ToMesh();

    // Beside the car, so that its bars can be read while it is hit.
    static readonly Template DamageNumbers = new(() =>
    {
        var marker = new Node("Damage");
        marker.AddChild("Numbers", new(130, 0, 0)).Add(new FloatingText { FontSize = 72, Outline = 5 });
        return marker;
    });

    /// <summary>The manager of the bars over the opponents.</summary>
    public static Template CarStats { get; } =
        new(() =>
            new Node("Car stats").With(new CarStatsManager { prefabStats = new(CarBars), heightOffset = 2.3f })
        );

    /// <summary>Shows the player's hits on a car as numbers over it.</summary>
    public static void AddHitDisplay(Node car) =>
        car.Add(
            new HitDisplay { prefab = DamageNumbers, target = car.AddChild("Hit numbers", new(0, 1.6f, 0)) }
        );

    /// <summary>Gives a camera its flashes.</summary>
    public static CamFakeOverlay AddFlash(Node camera)
    {
        var material = new Material(Shader.AlphaBlended) { Queue = 3900 }.Set("_Fog", 0);
        material.State = material.State with { TestDepth = false };
        material.Texture = FlashTexture;
        var plane = camera.AddChild("Flash").With(new DrawnMesh(Square, material)).Hidden();
        return camera.Add(new CamFakeOverlay { hitScreenPlane = plane });
    }

    /// <summary>Strong at the edges and faint in the middle, where the road is.</summary>
    static Texture FlashTexture =>
        field ??= Texture.Paint(
            64,
            64,
            (u, v) =>
                Color.White.WithAlpha(Maths.Ease(0, 0.55f, new Vector2(u - 0.5f, v - 0.5f).Length() * 1.4f))
        );

    static Node CarBars()
    {
        var root = new Node("Bars") { LocalScale = new(0.2f) };
        root.Add(
            new EnemyCarStats
            {
                scaleFactor = 0.08f,
                statsBckgd = Strip("Back", 0, 1.08f, 0.25f, Palette.Ink.WithAlpha(0.8f), 0),
                healthBar = Strip("Health", -0.035f, 1, 0.11f, Palette.Red, 1),
                shieldBar = Strip("Shield", 0.068f, 1, 0.05f, Palette.Cyan, 1),
            }
        );
        root.SetLayerInTree(Layers.Readouts);
        return root;

        Node Strip(string name, float y, float width, float height, Color color, int order)
        {
            var material = new Material(Shader.AlphaBlended)
            {
                Color = color,
                Queue = DrawQueue.Transparent + 50 + order,
            };
            var strip = root.AddChild(name, new(-width / 2, y, 0))
                .With(new DrawnMesh(SquareFromLeft, material));
            strip.LocalScale = new(width, height, 1);
            return strip;
        }
    }
}
