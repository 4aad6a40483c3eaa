/*
 * Drives the immediate-mode GUI with simulated pointer, wheel and keys. Show puts a Tool in the
 * world whose callback draws the controls anew each frame, and a test keeps their values in
 * captured variables. PointOf finds a control by its caption among those drawn, so a frame must
 * have run before it is called. Pointer heights count from the bottom of the screen, while GUI
 * rectangles count from the top.
 */
namespace Darodo.Engine.Tests;

public sealed class GuiTests : EngineTest
{
    [Fact]
    public void A_click_goes_to_the_topmost_window_through_the_matrix()
    {
        List<string> clicked = [];
        Show(() =>
        {
            Gui.Matrix = Matrix3x2.CreateScale(2);
            foreach (string name in (string[])["under", "over"])
                Gui.Window(
                    new(100, 100, 200, 100),
                    name,
                    () =>
                    {
                        if (Gui.Button(new(10, 30, 80, 20), "OK"))
                            clicked.Add(name);
                    }
                );
        });

        // The middle of the button is at (100 + 50, 100 + 40) = (150, 140), which the matrix
        // doubles to (300, 280). Both windows lie there, and the one drawn later is on top.
        ClickAt(new(300, Screen.Height - 280));

        Assert.Equal(["over"], clicked);
    }

    [Fact]
    public void Dragging_a_slider_moves_it_and_not_its_window()
    {
        var window = new Rect(100, 100, 300, 100);
        float value = 0;
        Show(() =>
            window = Gui.Window(
                window,
                "Tuning",
                () => value = Gui.Slider(new(10, 30, 110, 20), value, 0, 10, "grip"),
                draggable: true
            )
        );

        Drag("grip", new(30, 40));
        // The press in the middle sets about 5, and 30 of the 110 units of width add nearly 3,
        // which rounds to 8.
        Assert.Equal((8, 100), (Maths.Round(value), window.X));

        Drag("Tuning", new(30, 40));
        // The pointer moves up by 40, so the window's top goes from 100 to 60.
        Assert.Equal((8, new Vector2(130, 60)), (Maths.Round(value), window.Min));
    }

    [Fact]
    public void A_number_can_be_typed_although_it_is_reformatted_every_frame()
    {
        float number = 1;
        Show(() =>
            _ = float.TryParse(
                Gui.TextField(new(10, 10, 100, 20), $"{number}", maxLength: 3, "mass"),
                out number
            )
        );

        ClickAt(PointOf("mass"));
        // After the point the text "1." parses as 1 and is passed in again as "1", yet the point
        // must survive for the 5 to follow it. The 7 is refused because "1.5" already fills the
        // three characters.
        foreach (char typed in ".57")
        {
            InputFeed.Type($"{typed}");
            World.RunFrame();
        }

        Assert.Equal(1.5f, number);
    }

    [Fact]
    public void What_is_scrolled_out_of_view_is_neither_drawn_nor_clicked()
    {
        float offset = 0;
        bool on = false;
        Show(() =>
            offset = Gui.ScrollView(
                new(0, 0, 300, 300),
                offset,
                600,
                () =>
                {
                    Gui.Fill(new(0, 0, 300, 600), Color.Red);
                    on = Gui.Toggle(new(0, 400, 100, 20), on, "ABS");
                }
            )
        );

        ClickAt(PointOf("ABS"));
        Assert.False(on);
        var picture = Snapshot.OfWorld(192, 108);
        // Rows count from the bottom. Row 98 lies inside the view; row 58 lies below it, where the
        // fill, 600 high, would show if it were not cut off at 300.
        Assert.Equal((Color.Red, Color.Black), (picture.GetPixel(10, 98), picture.GetPixel(10, 58)));

        // The pointer must be over the view for the wheel to scroll it. The frame after it updates
        // the place at which PointOf finds the toggle.
        InputFeed.MovePointer(new(50, Screen.Height - 50));
        InputFeed.TurnWheel(-5);
        World.RunFrame();
        ClickAt(PointOf("ABS"));
        Assert.True(on);
    }

    static Vector2 PointOf(string caption) => Gui.Controls.First(control => control.Caption == caption).Point;

    void Show(Action draw)
    {
        new Node("Tool").Add(new Tool(draw));
        World.RunFrame();
    }

    void ClickAt(Vector2 point)
    {
        InputFeed.MovePointer(point);
        InputFeed.Tap(Key.MouseLeft);
        World.RunFrame();
    }

    /// <summary>
    /// Press, move and release get a frame each, so that the GUI sees the press at the starting
    /// point before the pointer moves away.
    /// </summary>
    void Drag(string caption, Vector2 by)
    {
        var from = PointOf(caption);
        InputFeed.MovePointer(from);
        InputFeed.Press(Key.MouseLeft);
        World.RunFrame();
        InputFeed.MovePointer(from + by);
        World.RunFrame();
        InputFeed.Release(Key.MouseLeft);
        World.RunFrame();
    }

    sealed class Tool(Action draw) : Component
    {
        protected override void OnDebugGui() => draw();
    }
}
