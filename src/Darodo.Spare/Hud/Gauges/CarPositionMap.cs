namespace Darodo.Spare;

/// <summary>Holds cars and their markers for a map.</summary>
public sealed class CarPositionMap : Component
{
    public static CarPositionMap? instance { get; private set; }

    public readonly List<Node> _arrCarsGUIPos = [];
    public readonly List<Node> _arrCarsInScene = [];
}
