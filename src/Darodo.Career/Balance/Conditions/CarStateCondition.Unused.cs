namespace Darodo.Career;

/// <summary>What state a car has to be in at an elimination.</summary>
public sealed class CarStateCondition
{
    public Condition<bool> isPlayer = new();
    public Condition<bool> nitroWasEmpty = new();
    public Condition<bool> nitroWasFull = new();
    public Condition<bool> nitroWasUsed = new();
    public Condition<bool> wasMomentWithoutTurning = new();
    public Condition<bool> wasMomentWithTurning = new();
    public Condition<int> position = new();
    public Condition<float> speed = new();
    public Condition<int> totalAmmoLeft = new();
    public Condition<int> totalShotsMade = new();
    public List<Condition<int>>? ammoLeft; // by weapon slot
    public List<Condition<int>>? shotsMade;
}
