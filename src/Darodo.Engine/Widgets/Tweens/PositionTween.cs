namespace Darodo.Engine;

/// <summary>Moves its node between two local positions.</summary>
public sealed class PositionTween : ValueTween<Vector3>
{
    public override Vector3 Value
    {
        get => Node.LocalPosition;
        set => Node.LocalPosition = value;
    }

    protected override Vector3 Blend(float factor) => Vector3.Lerp(From, To, factor);
}
