namespace Darodo.Spare;

/// <summary>The shared steering record, under the name of the touch buttons.</summary>
public abstract class ButtonsData : CarControlData;
