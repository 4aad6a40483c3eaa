namespace Darodo.Engine;

/// <summary>The fixed settings of a draw.</summary>
/// <param name="OnSurface">Pulls the triangles towards the eye, for marks that lie on another surface.</param>
public readonly record struct DrawState(
    BlendMode Blend,
    CullFaces Cull,
    bool TestDepth,
    bool WriteDepth,
    bool OnSurface = false
);
