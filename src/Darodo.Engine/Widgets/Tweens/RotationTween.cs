namespace Darodo.Engine;

/// <summary>Turns its node between two sets of local Euler angles, which may be more than a turn apart.</summary>
public sealed class RotationTween : ValueTween<Vector3>
{
    public override Vector3 Value
    {
        get => Node.LocalEuler;
        set => Node.LocalEuler = value;
    }

    protected override Vector3 Blend(float factor) => Vector3.Lerp(From, To, factor);
}
