namespace Darodo.Racing;

/// <summary>The easing that the sights share.</summary>
public abstract class AimGUIBase : Component
{
    /// <param name="time">The share of the way that is covered in a second.</param>
    public void Translate(Vector3 from, Vector3 to, float time) => Node.LocalPosition = Eased(from, to, time);

    /// <inheritdoc cref="Translate"/>
    public void Resize(Vector3 from, Vector3 to, float time) => Node.LocalScale = Eased(from, to, time);

    static Vector3 Eased(Vector3 from, Vector3 to, float rate) =>
        Maths.Lerp(from, to, Clock.Delta * rate) with
        {
            Z = to.Z,
        };
}
