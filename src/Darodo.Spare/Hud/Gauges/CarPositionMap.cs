namespace Darodo.Spare;

/// <summary>Holds cars and their markers for a map.</summary>
public sealed class CarPositionMap : Component
{
    public static CarPositionMap? instance;

    public readonly List<Node> _arrCarsGUIPos = [];
    public readonly List<Node> _arrCarsInScene = [];
}
