namespace Darodo.Game;

/// <summary>The scene's one mesh of tyre marks.</summary>
public sealed class KCSkidmarks : Component
{
    public float markWidth = 0.275f;

    public int AddSkidMark(Vector3 pos, Vector3 normal, float intensity, int lastIndex) => -1; // TODO
}
