/*
 * Builds the race HUD and registers it as the template under HudPath. Hud first creates the
 * guicontrollers and the HudParts around it, then calls the builders for corners, markers, touch
 * controls and lessons, which fill the fields of those objects and return nodes. The nodes are
 * hung on the root, and AddTo and the sway component come last, when the fields are set. The rest
 * are small helpers for widgets, tweens and key caps; the tweens they make start switched off.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The race screen and what goes with it. One template serves every mode.</summary>
public static partial class RaceScreens
{
    public const string HudPath = "Hud/RaceScreen";

    const int Edge = 56;
    const int HalfWidth = WidgetRoot.DesignWidth / 2;
    const int HalfHeight = WidgetRoot.DesignHeight / 2;
    const int WallLayer = 10;
    const int MessageLayer = 20;

    /// <summary>Gauges, markers and the icons of the nine track weapons.</summary>
    public static Atlas HudArt { get; } = Atlas.FromSvgFiles("Race screen", ContentFiles.All, "Art/Hud");

    /// <summary>
    /// Passes the builder and not a tree, and must run before HudPath is asked for.
    /// </summary>
    public static void Register() => Assets.RegisterTemplate(HudPath, Hud);

    static Node Hud()
    {
        var root = Root("Race screen", fieldOfView: 30);
        var hud = new guicontrollers { guiCam = root.Require<WidgetRoot>().Camera };
        var parts = new HudParts(hud);
        var sway = new UIMove
        {
            zoomOffsetCoef = 0.03f,
            angleMax = 2,
            offsetMax = 0.015f,
        };
        Node[] corners =
        [
            sway.bottomUI = Corner(Pivot.Bottom, RespawnButton(hud), Brake(parts)),
            sway.bottomLeftUI = Corner(Pivot.BottomLeft, Minimap(parts), LifeBars(parts), PopUps(parts)),
            sway.bottomRightUI = Corner(
                Pivot.BottomRight,
                Speedometer(parts),
                WeaponSlots(parts),
                WeaponSigns(hud),
                Signature(hud)
            ),
            sway.topUI = Corner(Pivot.Top, SurvivalClock(parts), TrialClock(parts), WrongWay(hud)),
            sway.topLeftUI = Corner(Pivot.TopLeft, Standing(parts)),
            sway.topRightUI = Corner(Pivot.TopRight, Buttons(), RaceClock(parts), Chart(parts)),
        ];
        Node markers = Markers(parts),
            touch = TouchControls(parts),
            lessons = Lessons(parts);
        hud.objectsToHide = [.. corners, markers, touch, Sight(parts), lessons];
        // Y is measured up from the centre, so this picks the three top corners; the bottom ones
        // lie at the negative height.
        hud.objectsToResize = [.. corners.Where(corner => corner.LocalPosition.Y > 0)];
        root.With(new Node("Damage numbers").With(new FloatingTextRoot()), markers)
            .With(corners)
            .With(
                touch,
                lessons,
                IntroCard(parts),
                Countdown(),
                BlackWall().Into(out hud.sBlackWall),
                CentreMessages(hud),
                Boosters(hud)
            );
        // Comes after the builders, since they fill the parts that it adds.
        parts.AddTo(root);
        return root.With(sway);
    }

    /// <summary>A group whose origin is on a side or corner of the screen, inside the margin.</summary>
    static Node Corner(Pivot side, params IEnumerable<Node> pieces)
    {
        // A share runs from 0 to 1, so doubling it and taking 1 away gives -1 to 1: the bottom
        // left, at (0, 0), lands at (-1, -1) times the half screen less the margin.
        var place = (side.Share() * 2 - Vector2.One) * new Vector2(HalfWidth - Edge, HalfHeight - Edge);
        var corner = Box(0, 0, pieces).Named(side.ToString());
        // The "or" belongs to the pattern, so the device is checked for both corners. They shrink
        // and move inwards, which frees the outer edge where the touch nitro button sits.
        bool underThumb =
            side is Pivot.BottomLeft or Pivot.BottomRight && GlobalClass.Instance.DeviceIsMobile();
        return underThumb
            ? corner.Scaled(0.72f).Offset(place.X * 0.68f, place.Y)
            : corner.Offset(place.X, place.Y);
    }

    static Node BlackWall() =>
        Group(Shape("solid", WidgetRoot.DesignWidth + 8, WidgetRoot.DesignHeight + 8).Tinted(Color.Black))
            .Faded(0)
            .With(Fade(0, 1, 0.5f))
            .OnLayer(WallLayer)
            .Named("Black wall")
            .Hidden();

    static Node Gauge(string sprite, int width, int height) =>
        Image(HudArt, sprite, width, height)
            .Named(sprite)
            .Set<Sprite>(picture => picture.Mode = SpriteMode.Stretched);

    /// <summary>
    /// The second Set wins: Gauge has just made the sprite stretched.
    /// </summary>
    static Node Sliced(string sprite, int width, int height) =>
        Gauge(sprite, width, height).Set<Sprite>(picture => picture.Mode = SpriteMode.Sliced);

    static Node Strip(int width, int height) => Sliced("strip", width, height);

    /// <summary>
    /// A size of 320 gets an outline of about 17.8; from 54 downwards the outline stays at 3.
    /// </summary>
    static TextStyle Heavy(int size, Color? color = null) =>
        TextStyle.Digits with
        {
            Size = size,
            Color = color ?? Palette.White,
            Outline = MathF.Max(3, size / 18f),
        };

    static Node Digits(string text, int size, Color? color = null) => Value(text, Heavy(size, color));

    static Node Word(string key, int size, Color? color = null) => Text(key, Heavy(size, color));

    /// <summary>Switches a widget off, for an overlay to switch on.</summary>
    static Node Off(this Node node) => node.Set<Widget>(widget => widget.Enabled = false);

    /// <summary>
    /// The component writes the node's Alpha in each late frame, so a Faded or a fade tween on the
    /// same node would not last.
    /// </summary>
    static Node ShownWith(this Node node, Widget leader) => node.With(new ShownWith { leader = leader });

    static AlphaTween Fade(float from, float to, float seconds) =>
        new()
        {
            From = from,
            To = to,
            Duration = seconds,
            Enabled = false,
        };

    static ScaleTween Zoom(float from, float to, float seconds) =>
        new()
        {
            From = new(from),
            To = new(to),
            Duration = seconds,
            Curve = Curve.EaseOut,
            Enabled = false,
        };

    /// <summary>Swells and vanishes each time its tweens are played.</summary>
    static Node Bursting(this Node node, float scale, float seconds) =>
        node.With(Fade(0.9f, 0, seconds), Zoom(1, scale, seconds)).Faded(0);

    /// <summary>Comes in, holds and goes, in game time, and then calls back.</summary>
    static AlphaTween Glimpse(float seconds, Action finished)
    {
        var tween = Fade(0, 1, seconds);
        // The curve itself falls back to 0, so the tween ends unseen although To is 1. A glimpse
        // of 1.6 seconds is opaque from about 0.11 to 1.2.
        tween.Curve = Curve.Lines((0, 0), (0.07f, 1), (0.75f, 1), (1, 0));
        tween.UsesGameTime = true;
        tween.Finished.Add(finished);
        return tween;
    }

    static Node KeyCap(GameKeys action, int size = 56) =>
        KeyCap(Value().With(new KeyPrompt { action = action }), size);

    static Node KeyCap(Key key, int size) => KeyCap(Value().With(new KeyPrompt { fixedKey = key }), size);

    /// <summary>
    /// The other two overloads end here, with a label that carries a KeyPrompt. Sizes follow the
    /// cap: 96 gives a font of 48 and a text limit of 288. The cap covers the row, so a longer key
    /// name widens it.
    /// </summary>
    static Node KeyCap(Node label, int size) =>
        Row(
                Sliced("key_cap", size, size).Cover(),
                label
                    .Tinted(Palette.Ink)
                    .Set<Label>(text => text.Font = Font.Bold)
                    .FontSize(size / 2)
                    .Limited(size * 3)
            )
            .Padded(new Edges(size * 0.3f, size * 0.14f, size * 0.3f, 0))
            .Tall(size)
            .Named("Key");
}
