/*
 * Writes each blend of two scales to the node as the base tween advances.
 */
namespace Darodo.Engine;

/// <summary>Changes its node's local scale.</summary>
public sealed class ScaleTween : ValueTween<Vector3>
{
    /// <summary>
    /// A struct default of zero would collapse the node.
    /// </summary>
    public ScaleTween() => From = To = Vector3.One;

    public override Vector3 Value
    {
        get => Node.LocalScale;
        set => Node.LocalScale = value;
    }

    protected override Vector3 Blend(float factor) => Vector3.Lerp(From, To, factor);
}
