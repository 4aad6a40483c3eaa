namespace Darodo.Engine;

/// <summary>Adds meshes of its own to what cameras draw. See <see cref="RenderWorld.Sources"/>.</summary>
public interface IDrawSource
{
    /// <summary>Called for each camera of a frame that is really drawn; the source checks the camera's layers itself.</summary>
    void Submit(Camera camera, DrawList list);
}
