namespace Darodo.Spare;

/// <summary>The shared steering record, under the name of the touch wheel.</summary>
public abstract class SteerWheelData : CarControlData;
