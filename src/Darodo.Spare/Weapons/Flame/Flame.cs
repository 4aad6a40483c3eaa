namespace Darodo.Spare;

/// <summary>A harmless flame: its effects show while the trigger is held.</summary>
public sealed class Flame : WeaponClass
{
    public Node[] _effectFlame = [];

    public override bool Fire(bool b)
    {
        foreach (var effect in _effectFlame)
            effect.Active = b;
        return false;
    }
}
