namespace Darodo.Career;

/// <summary>What a kill has to be like to count towards a special condition.</summary>
public sealed class KillCondition
{
    public Condition<int> numberOfAppearances = new();
    public Condition<bool> isBoss = new();
    public Condition<int> weaponID = new();
    public Condition<bool> specialWeaponUsage = new();
    public Condition<int> lapNumber = new();
    public Condition<int> combo = new();
    public Condition<bool> revenge = new();
    public Condition<bool> duringElimination = new();
    public Condition<float> time = new();
}
