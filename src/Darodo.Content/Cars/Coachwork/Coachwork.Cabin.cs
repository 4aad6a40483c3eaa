/*
 * Builds the cabin's walls on the deck, cuts the window openings, furnishes the inside and lays on
 * glass and frames. Greenhouse drives it all and first stores the cabin and its uncut walls, which
 * the other steps read. Windows are figures in the cabin's u and v, which the wall vertices carry
 * in Uv, so cutting the walls along a figure yields a pane that already follows their curve.
 */
namespace Darodo.Content;

// The greenhouse and what is seen through its glass. Afar the panes are only laid on, and nothing is behind them.
sealed partial class Coachwork
{
    static readonly Trim Lining = Trim.Matt(0x1c1d21);
    static readonly Trim Upholstery = Trim.Matt(0x7c7f88);

    Shape greenhouse = new();
    Cabin? cabin;

    public void Greenhouse(Cabin design)
    {
        float Deck(float x, float z) => OnTop(x, z).Y;
        cabin = design;
        greenhouse = design.Build(Deck, fine);
        var walls = fine.Close ? WithoutPanes(greenhouse) : greenhouse;
        // Comes before the walls join the skin, because Furnish cuts out the upward faces within
        // the floor's outline and would take a painted roof along with the deck.
        if (fine.Close)
            Furnish(design.Build(Deck, Fineness.Of(fine.Finest ? CarDetail.Player : CarDetail.Far)));
        if (design.Shell == Trim.Glass)
            Fit(walls, Trim.Glass, always: true);
        else
            skin.Add(design.Shell.On(walls));
        // The solid gets the uncut walls, so the windows leave no holes in it.
        AddSolid(design.Shell.On(greenhouse));
        foreach (var pane in design.Panes())
            Glaze(pane);
    }

    void Glaze(Vector2[] pane)
    {
        float rounding = cabin!.Roundness == 0 || !fine.Finest ? 0 : 0.05f;
        var glass = Round(pane, rounding);
        Fit(OnGreenhouse(glass).Inflated(0.009f), Trim.Glass, always: true);
        if (fine.Rounding == 0)
            return;
        // Grown by 0.022 in u and v, the frame shows round the pane. Afar it is not cut out but
        // lies under the glass, at 0.006 against 0.009.
        var frame = OnGreenhouse(Round(Outline.Inset(pane, -0.022f), rounding * 1.3f));
        Fit((fine.Close ? Without(frame, glass) : frame).Inflated(0.006f), cabin.Frames);
    }

    /// <param name="roughCabin">Turned inside out, it lines the roof and the pillars.</param>
    void Furnish(Shape roughCabin)
    {
        var (floor, deck) = skin.Split([
            .. Outline.Limits(cabin!.Floor(), Aspect.Top.Flatten),
            v => v.Normal.Y - 0.12f,
        ]);
        skin = deck;
        Fit(floor, Lining, always: true);
        if (cabin.Shell != Trim.Glass)
            Fit(WithoutPanes(roughCabin).Inflated(-0.01f).InsideOut(), Lining, always: true);

        bool twoSeater = cabin.HalfWidth.Roof > 0.4f;
        // The place farther forward wins: under a roof from 0.4 to -0.8 that is -0.15, not -0.416,
        // while a roof shorter than about 0.81 uses the share.
        float z = MathF.Max(cabin.Roof.Front - 0.55f, float.Lerp(cabin.Roof.Front, cabin.Roof.Rear, 0.68f));
        var seat = OnTop(twoSeater ? cabin.HalfWidth.Roof * 0.5f : 0, z);
        // Only what stands above the belt is modelled, and it is sized to the headroom.
        float size = MathF.Min((cabin.Height.Front - seat.Y) / 0.38f, 1.15f);
        Shape AtSeat(Shape part) => part.Scaled(size).Moved(seat);
        void Both(Shape part, Trim trim) => FitOne(AtSeat(part), trim, always: true, mirrored: twoSeater);
        // The seat of a pair lies at positive x, so the flip puts the driver on the other side; a
        // single seat at x = 0 stays in the middle.
        void Drivers(Shape part, Trim trim) => FitOne(AtSeat(part).Scaled(-1, 1, 1), trim, always: true);
        Seat(Both);
        Controls(Drivers);
        if (!fine.Finest)
            Driver(Drivers);
        if (twoSeater)
            Hoop(seat + new Vector3(0, 0, -0.16f));
    }

    void Seat(Action<Shape, Trim> fit)
    {
        Shape Pad(float width, float height, float depth) =>
            (fine.Finest ? Block(width, height, depth) : Shapes.Box(width, height, depth)).Tapered(0.75f, 0.8f);
        fit(Pad(0.44f, 0.24f, 0.12f).Moved(0, 0.05f, -0.04f), Upholstery);
        fit(Pad(0.24f, 0.15f, 0.09f).Moved(0, 0.24f, -0.07f), Upholstery);
        // Slightly deeper than the backrest, 0.13 against 0.12, so that the two stripes stand out
        // from its surface.
        fit(Shapes.Box(0.05f, 0.24f, 0.13f).Moved(0.075f, 0.058f, -0.04f).Mirrored(), Trim.Matt(0xd8281c));
    }

    void Controls(Action<Shape, Trim> fit)
    {
        Shape Raked(Shape part) => part.Turned(pitch: -68).Moved(0, 0.02f, 0.48f);
        fit(Raked(Shapes.Torus(0.15f, 0.018f, fine.Sides(18), fine.Rounding + 1)), Upholstery);
        fit(
            Shapes.Quad(0.07f, 0.04f).Repeated(3, new(0.085f, 0, 0)).Moved(-0.085f, 0.04f, 0.6f),
            Trim.Lamp(0x48d8ff)
        );
    }

    static void Driver(Action<Shape, Trim> fit)
    {
        var helmet = Shapes.Sphere(0.12f, 8).Moved(0, 0.23f, 0.1f);
        // The visor is the part more than 0.02 ahead of the helmet's centre and less than 0.04
        // above it.
        var (visor, shell) = helmet.Split(v => v.Position.Z - 0.12f, v => 0.27f - v.Position.Y);
        fit(shell, Trim.White);
        fit(visor, Trim.Black);
        fit(Shapes.Box(0.46f, 0.2f, 0.2f).Tapered(0.7f, 0.7f).Moved(0, 0.03f, 0.1f), Trim.DarkPaint);
    }

    /// <summary>A roll hoop behind the seats, with a cross in it.</summary>
    void Hoop(Vector3 foot)
    {
        var top = new Vector3(cabin!.HalfWidth.Roof * 0.72f, cabin.Height.Rear - 0.07f, foot.Z);
        var side = OnTop(cabin.HalfWidth.Roof * 0.9f, foot.Z);
        // Left out where the roof no longer covers it: with the roof's rear at -0.4, a hoop at
        // -0.46 fails the limit of -0.45.
        if (foot.Z > cabin.Roof.Rear - 0.05f)
            Fit(Shapes.Tube([side, top, side with { X = -side.X }], 0.022f, fine.Sides(8)), Trim.White);
    }

    Shape OnGreenhouse(Vector2[] figure) => greenhouse.Split(Outline.Limits(figure, v => v.Uv)).Inside;

    Shape WithoutPanes(Shape walls) => cabin!.Panes().Aggregate(walls, Without);

    static Shape Without(Shape walls, Vector2[] figure) =>
        walls.Split(Outline.Limits(figure, v => v.Uv)).Outside;
}
