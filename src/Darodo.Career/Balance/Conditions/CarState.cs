namespace Darodo.Career;

/// <summary>How one car stood at an elimination.</summary>
public sealed class CarState
{
    public bool isPlayer;
    public int position;
    public List<int> ammoLeft = []; // by weapon slot
    public List<int> shotsMade = [];
    public bool nitroWasFull;
    public bool nitroWasEmpty;
    public bool nitroWasUsed;
    public float speed;
    public bool wasMomentWithTurning;
    public bool wasMomentWithoutTurning;
}
