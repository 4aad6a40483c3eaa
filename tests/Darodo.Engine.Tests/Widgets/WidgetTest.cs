/*
 * Gives widget tests a root, short ways to place nodes, and a simulated pointer. Buttons made by
 * PlaceButton add their name to Clicked, which is how a test learns what was hit. Click and Drag
 * feed the input and run the frames that handle it, whereas PointAt only moves the pointer and
 * needs a frame to follow.
 */
namespace Darodo.Engine.Tests;

/// <summary>A root to put widgets on, and a pointer that is aimed in root units.</summary>
public abstract class WidgetTest : EngineTest
{
    protected WidgetTest() => Root = WidgetRoot.Create("Root");

    protected WidgetRoot Root { get; }
    protected List<string> Clicked { get; } = [];

    protected Node Place(string name, Widget widget, float x = 0, float y = 0, Node? parent = null) =>
        (parent ?? Root.Node).AddChild(name, new(x, y, 0)).With(widget);

    protected Node PlaceButton(string name, float x = 0, float y = 0, Node? parent = null) =>
        Place(name, new Widget { Size = new(200) }, x, y, parent)
            .With(new HitBox(), new Button { Clicks = { () => Clicked.Add(name) } });

    protected void PointAt(float x, float y) => InputFeed.MovePointer(Root.ToScreen(new(x, y), Root.Node));

    /// <summary>Presses and releases within one frame, and returns the buttons that were clicked.</summary>
    protected string Click(float x, float y)
    {
        // Earlier clicks are dropped so that the result holds this one alone; Drag leaves the list
        // as it is.
        Clicked.Clear();
        PointAt(x, y);
        InputFeed.Tap(Key.MouseLeft);
        World.RunFrame();
        return string.Join(',', Clicked);
    }

    protected void Drag(Vector2 from, Vector2 to, float restBeforeRelease = 0.5f)
    {
        const int Steps = 10;
        for (int i = 0; i <= Steps; i++)
        {
            Vector2 point = Vector2.Lerp(from, to, i / (float)Steps);
            PointAt(point.X, point.Y);
            // Pressing again without a release keeps the button held and does not start a new
            // press.
            InputFeed.Press(Key.MouseLeft);
            World.RunFrame();
        }
        // The pointer stands still meanwhile, so its speed dies away; a rest of 0 makes the drag a
        // flick.
        World.Run(restBeforeRelease);
        InputFeed.Release(Key.MouseLeft);
        World.RunFrame();
    }
}
