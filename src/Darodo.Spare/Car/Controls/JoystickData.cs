namespace Darodo.Spare;

/// <summary>The shared steering record, under the name of the touch stick.</summary>
public abstract class JoystickData : CarControlData;
