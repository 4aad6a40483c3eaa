namespace Darodo.Engine;

/// <summary>A rectangle of the interface. A plain widget draws nothing: it groups, fades and gives anchors a target.</summary>
public class Widget : Component
{
    int width = 100;
    int height = 100;

    public int Width
    {
        get
        {
            Measure();
            return width;
        }
        set => width = Math.Max(value, MinWidth);
    }

    public int Height
    {
        get
        {
            Measure();
            return height;
        }
        set => height = Math.Max(value, MinHeight);
    }

    public Vector2 Size
    {
        get => new(Width, Height);
        set => (Width, Height) = (Maths.Round(value.X), Maths.Round(value.Y));
    }

    public virtual int MinWidth => 0;
    public virtual int MinHeight => 0;

    /// <summary>Lets the content set the width: a label's text, or the children of a <see cref="Flow"/>.</summary>
    public bool HugsWidth { get; set; }
    public bool HugsHeight { get; set; }

    /// <summary>The point of the rectangle that lies at the node's position.</summary>
    public Pivot Pivot { get; set; } = Pivot.Centre;

    /// <summary>Added to the depths above it; higher is in front. At equal depth, later in the tree is in front.</summary>
    public int Depth { get; set; }

    /// <summary>The tint; with <see cref="Gradient"/>, that of the top left corner. Its alpha also fades the children.</summary>
    public Color Color
    {
        get;
        set => field = value.Clamped();
    } = Color.White;
    public Color TopRightColor
    {
        get;
        set => field = value.Clamped();
    } = Color.White;
    public Color BottomLeftColor
    {
        get;
        set => field = value.Clamped();
    } = Color.White;
    public Color BottomRightColor
    {
        get;
        set => field = value.Clamped();
    } = Color.White;

    /// <summary>Blends the four corner colours. All corners take the alpha of <see cref="Color"/>.</summary>
    public bool Gradient { get; set; }

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>The alpha multiplied by that of every widget above.</summary>
    public float FinalAlpha => Alpha * (Node.Parent?.GetAbove<Widget>()?.FinalAlpha ?? 1);

    /// <summary>The rectangle in the node's own space.</summary>
    public virtual Edges Area => Edges.Between(-Size * Pivot.Share(), Size * (Vector2.One - Pivot.Share()));

    /// <summary>The render queue it was last drawn in; none before that. The next queue up is free for a model.</summary>
    public int? RenderQueue
    {
        get;
        internal set
        {
            field = value;
            Queued?.Invoke();
        }
    }

    /// <summary>Raised in each drawn frame, when <see cref="RenderQueue"/> is known and before models are gathered.</summary>
    public event Action? Queued;

    /// <summary>Ends a draw call after this widget, so that a model can be drawn right above it.</summary>
    public bool EndsDrawCall { get; set; }

    /// <summary>Corners 0 to 3 are bottom left, top left, top right and bottom right.</summary>
    public Vector3 WorldCorner(int index) => Node.PointToWorld(new(Area.Corner(index), 0));

    public Vector3 WorldCentre => Node.PointToWorld(new(Area.Centre, 0));

    /// <summary>The smallest rectangle in another node's space that holds this one.</summary>
    public Edges AreaIn(Node space) => space == Node ? Area : WidgetBounds.Convert(Area, Node, space);

    /// <summary>Turns the gradient on, from one colour at the top to another at the bottom.</summary>
    public void SetGradient(Color top, Color bottom)
    {
        Gradient = true;
        Color = top;
        TopRightColor = top;
        BottomLeftColor = bottom;
        BottomRightColor = bottom;
    }

    /// <summary>Gives the widget a size along one axis that its content no longer changes.</summary>
    public void Fix(Axis axis, float length)
    {
        if (axis == Axis.Horizontal)
        {
            HugsWidth = false;
            Width = Maths.Round(length);
        }
        else
        {
            HugsHeight = false;
            Height = Maths.Round(length);
        }
    }

    /// <summary>Moves the node so that a point of the rectangle (as a share of it) lies at a point of the parent's space.</summary>
    public void Place(Vector2 share, Vector2 point) =>
        Node.LocalPosition = new(point - Area.At(share) * Node.LocalScale.AsVector2(), Node.LocalPosition.Z);

    /// <summary>Adds the widget's quads, in its node's space. The batch applies pose, clip and final alpha.</summary>
    protected internal virtual void Draw(QuadBatch batch) { }

    /// <summary>Brings the size up to date before it is read.</summary>
    private protected virtual void Measure() { }

    private protected Vector2 StoredSize => new(width, height);

    private protected Tint TintOver(Edges area) =>
        Gradient
            ? new Tint(
                area,
                BottomLeftColor.WithAlpha(1),
                Color.WithAlpha(1),
                TopRightColor.WithAlpha(1),
                BottomRightColor.WithAlpha(1)
            )
            : Color.WithAlpha(1);
}
