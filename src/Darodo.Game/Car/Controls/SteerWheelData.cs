namespace Darodo.Game;

/// <summary>The shared steering record, under the name of the touch wheel.</summary>
public abstract class SteerWheelData : CarControlData;
