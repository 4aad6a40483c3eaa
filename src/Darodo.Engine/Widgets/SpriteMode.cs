namespace Darodo.Engine;

/// <summary>How a sprite covers its rectangle.</summary>
public enum SpriteMode
{
    Stretched,

    /// <summary>As large as fits, in the picture's own proportions.</summary>
    Fitted,

    /// <summary>The picture's border keeps its size. A fill amount shortens the whole shape.</summary>
    Sliced,

    /// <summary>The fill amount uncovers the picture from the left.</summary>
    FillHorizontal,

    /// <summary>The fill amount uncovers the picture from the bottom.</summary>
    FillVertical,

    /// <summary>The fill amount uncovers the picture clockwise from the top.</summary>
    FillRadial,
}
