namespace Darodo.Engine;

/// <summary>What a camera wipes from its viewport before it draws.</summary>
public enum CameraClear
{
    ColorAndDepth,

    /// <summary>Draws over the cameras before it.</summary>
    Depth,
    Nothing,
}
