namespace Darodo.Spare;

/// <summary>Holds the parts of a results grid.</summary>
public sealed class GridResults : Component
{
    public Template? record;
    public Node? parent;
    public List<CarInfo> carInfoPool = [];
    public Vector3 initPosOffset;
    public float interHeight;
}
