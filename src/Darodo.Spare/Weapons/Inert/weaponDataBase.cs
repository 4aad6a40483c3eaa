namespace Darodo.Spare;

/// <summary>A list of weapon templates.</summary>
public sealed class weaponDataBase : Component
{
    public Template[] _weaponsAll = [];
}
